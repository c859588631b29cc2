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
 * Provides remote config parameters to screens. If the module loads after the first screen is
 * registered, screens get an empty object until the next launch.
 */
export function RemoteConfigProvider({ children }: { children: ReactNode }) {
  const [parameters, setParameters] = useState<RemoteParameters>({});
  useEffect(() => {
    if (!remoteConfig) return;
    fetchParameters(remoteConfig).then(setParameters, () => {
      // Keep the empty object.
    });
  }, []);
  return remoteConfig ? (
    <RemoteConfigContext value={parameters}>{children}</RemoteConfigContext>
  ) : (
    children
  );
}
