import { createContext, type ReactNode, useEffect, useState } from 'react';
import { DynamicModules } from './DynamicModules';

export type RemoteParameters = Record<string, unknown>;

export const RemoteConfigContext = createContext<RemoteParameters>({});

interface RemoteConfigModule {
  fetchAndActivate(): Promise<unknown>;
  getAll(): RemoteParameters;
}

const remoteConfig: RemoteConfigModule | undefined = DynamicModules.firebase().remoteConfig;

async function fetchParameters(module: RemoteConfigModule): Promise<RemoteParameters> {
  await module.fetchAndActivate();
  return module.getAll();
}

/**
 * Gives screens the parameters of the remote configuration. A module that is loaded after the first
 * screen was registered comes too late: screens then read an empty record for the whole run.
 */
export function RemoteConfigProvider({ children }: { children: ReactNode }) {
  const [parameters, setParameters] = useState<RemoteParameters>({});
  useEffect(() => {
    if (!remoteConfig) return;
    fetchParameters(remoteConfig).then(setParameters, () => {
      // The empty record stays.
    });
  }, []);
  return remoteConfig ? (
    <RemoteConfigContext value={parameters}>{children}</RemoteConfigContext>
  ) : (
    children
  );
}
