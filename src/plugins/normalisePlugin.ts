import { isRecord } from '#/lib/isRecord';
import { asRecords, createSanitizer } from '#/lib/untrusted';
import type { NormalisedPlugin, PluginRecord } from './types';

const sanitize = createSanitizer({
  record: ['configuration', 'payload', 'theme'],
  recordList: ['addOns'],
  text: [
    'apiAccessToken',
    'backgroundColour',
    'brelvaMatchId',
    'clientId',
    'correctAnswerColour',
    'customProgramId',
    'incorrectAnswerColour',
    'name',
    'pluginRank',
    'pluginSource',
    'popupPosition',
    'primaryColour',
    'secondaryBackgroundColour',
    'selectedColour',
    'textColour',
    'url',
  ],
});

/** Throws if there is no plugin, or if its payload is a string that isn't JSON. */
export function normalisePlugin(plugin: unknown): NormalisedPlugin {
  if (!isRecord(plugin)) throw new Error('The response holds no plugin');
  const { payload } = plugin;
  const parsed = {
    ...plugin,
    payload: typeof payload === 'string' ? JSON.parse(payload) : payload,
  };
  return sanitize(parsed as NormalisedPlugin);
}

/** One broken payload hides all plugins of the video. */
export function normalisePlugins(plugins?: PluginRecord[]): NormalisedPlugin[] {
  try {
    return asRecords(plugins).map(normalisePlugin);
  } catch {
    return [];
  }
}
