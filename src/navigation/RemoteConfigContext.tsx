import { createContext, type ReactNode } from 'react';

export type RemoteParameters = Record<string, unknown>;

export const RemoteConfigContext = createContext<RemoteParameters>({});

export function RemoteConfigProvider({ children }: { children: ReactNode }) {
  return children;
}
