import { createContext, useContext } from 'react';
import type { FlowId } from '#/session/vocabulary';

/** The flow of the surrounding sign-in screen. */
export const AuthenticationFlowContext = createContext<{ flowId?: FlowId }>({});

export const useAuthenticationFlow = () => useContext(AuthenticationFlowContext);
