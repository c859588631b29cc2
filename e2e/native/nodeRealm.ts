import type { request } from 'node:http';
import type { startService } from '../../mock-server/createService';
import type { getPresetBuildSettings } from '../../mock-server/presets/presets';

interface NodeRealm {
  startService: typeof startService;
  getPresetBuildSettings: typeof getPresetBuildSettings;
  request: typeof request;
  setImmediate(callback: () => void): void;
  /** The real clock. */
  now(): number;
}

/** What SmokeEnvironment.js provides from outside Jest's sandbox. */
export const { nodeRealm } = globalThis as unknown as { nodeRealm: NodeRealm };
