import { createContext } from 'react';

/** False inside any hidden subtree. */
export const VisibilityContext = createContext(true);
