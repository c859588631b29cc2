import { createContext, type ReactNode, useSyncExternalStore } from 'react';
import type { RemoteParameters } from '#/platform/firebase/types';
import { DynamicModules } from './DynamicModules';

let parameters: RemoteParameters = {};
const listeners = new Set<() => void>();

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

const getParameters = () => parameters;

export const RemoteConfigContext = createContext(parameters);

/** Runs once, after the SDKs have loaded; every screen shares the result. */
export async function fetchRemoteConfig(): Promise<void> {
  const { remoteConfig } = DynamicModules.firebase();
  if (!remoteConfig) return;
  try {
    await remoteConfig.fetchAndActivate();
    parameters = remoteConfig.getAll();
  } catch {
    // Offline or throttled: screens keep their defaults.
    return;
  }
  for (const listener of listeners) listener();
}

/** Provides the remote config parameters, which are empty until they have been fetched. */
export function RemoteConfigProvider({ children }: { children: ReactNode }) {
  const value = useSyncExternalStore(subscribe, getParameters);
  return <RemoteConfigContext value={value}>{children}</RemoteConfigContext>;
}
