import type { request } from 'node:http';
import type { startService } from '../../mock-server/createService';
import type { getPresetBuildSettings } from '../../mock-server/presets/presets';
import type { checkAccessibility } from './layout/checkAccessibility';
import type { checkKeyboard, checkLayout, describeLayout } from './layout/checkLayout';
import type { Device } from './layout/devices';
import type { drawScreen } from './layout/drawScreen';
import type { images } from './layout/ImageCache';
import type { listVisibleViews } from './layout/listVisibleViews';
import type { PhoneLayout } from './layout/PhoneLayout';

interface NodeRealm {
  startService: typeof startService;
  getPresetBuildSettings: typeof getPresetBuildSettings;
  request: typeof request;
  setImmediate(callback: () => void): void;
  /** The real clock. */
  now(): number;
  /** The device under test, or one like it with a further option. */
  getDevice(option?: string): Device;
  PhoneLayout: typeof PhoneLayout;
  checkAccessibility: typeof checkAccessibility;
  checkKeyboard: typeof checkKeyboard;
  checkLayout: typeof checkLayout;
  describeLayout: typeof describeLayout;
  drawScreen: typeof drawScreen;
  images: typeof images;
  listVisibleViews: typeof listVisibleViews;
  /** Saves a screenshot's file, if this run takes screenshots. */
  save?(name: string, data: string | Buffer): void;
}

/** What SmokeEnvironment.js provides from outside Jest's sandbox. */
export const { nodeRealm } = globalThis as unknown as { nodeRealm: NodeRealm };
