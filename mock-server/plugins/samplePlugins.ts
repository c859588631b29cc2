import type {
  NormalisedPlugin,
  PluginConfiguration,
  PluginPayload,
  PluginRecord,
} from '#/plugins/types';
import type { Show } from '../content/shows';
import type { Video } from '../content/Video';
import { API_TOKEN, CLIENT_ID } from '../engagement/programs';
import type { Caller } from '../http/ServiceEnv';
import { translate } from '../labels/translate';
import { getMatchId, type Match } from './presentMatch';

export const VIDEOS_WITH_STATS = [900_021, 900_022];

function createPlugins({ language, origin }: Caller, match?: Match) {
  const page = (name: string) => `${origin}/plugin-pages/${name}?lang={{lang}}`;
  const prizes = {
    name: translate(language, 'pluginPrizes'),
    url: `${origin}/plugin-pages/prizes?lang=${language}`,
  };
  const rules = { name: translate(language, 'pluginRules'), url: `${origin}/plugin-pages/rules` };

  const engagement = (configuration: PluginConfiguration): NormalisedPlugin => ({
    id: 'fan-zone',
    name: translate(language, 'pluginFanZone'),
    type: 'livelike',
    subtype: 'sidebar',
    configuration,
    payload: {
      clientId: CLIENT_ID,
      apiAccessToken: API_TOKEN,
      displayMode: 'all',
      pluginRank: 1,
      popupPosition: 'bottomLeft',
      displayUsernames: 'true',
      theme: { primaryColour: '#1F2026', secondaryBackgroundColour: '#2D2F37' },
    },
  });
  const predictor = (displayMode: PluginPayload['displayMode']): PluginRecord => ({
    id: 'predictor',
    name: translate(language, 'pluginPredictor'),
    type: 'iframe',
    subtype: 'sidebar',
    payload: JSON.stringify({ pluginSource: page('predictor'), displayMode, pluginRank: '2' }),
  });
  const stats: PluginRecord = {
    id: 'stats',
    name: translate(language, 'pluginStats'),
    type: 'brelva',
    subtype: 'sidebar',
    payload: { displayMode: 'all', pluginRank: 3 },
    configuration: { brelvaMatchId: match && getMatchId(match) },
  };
  const overlay: PluginRecord = {
    id: 'badge',
    type: 'iframe',
    subtype: 'overlay',
    payload: { pluginSource: page('badge'), displayMode: 'all' },
  };
  const broken: PluginRecord = { id: 'broken', type: 'iframe', subtype: 'sidebar', payload: '{' };
  const fanZone = engagement({ customProgramId: 'main', addOns: [prizes] });
  const all = [stats, predictor('all'), fanZone, overlay];

  return {
    all,
    byId: new Map<string, PluginRecord>([
      ['fan-zone', fanZone],
      ['predictor', predictor('all')],
      ['no-programme', engagement({})],
      ['broken', broken],
    ]),
    byVideo: new Map<number, PluginRecord[]>([
      [900_021, all],
      [900_022, [stats]],
      [900_024, [predictor('landscape')]],
      [900_025, [predictor('all'), broken]],
      [900_026, [engagement({ customProgramId: 'unknown', addOns: [prizes, rules] })]],
      [900_027, [engagement({ customProgramId: 'unknown' })]],
      [900_028, [engagement({})]],
    ]),
  };
}

export const getPlugin = (caller: Caller, id: string) => createPlugins(caller).byId.get(id);
export function getVideoPlugins(caller: Caller, { fighters: [red, blue], id }: Video) {
  return createPlugins(caller, red && blue && { red, blue }).byVideo.get(id);
}
/** Such a video has no chapters, which would take the side panel from its plugins. */
export const hasPlugins = (id: number) =>
  createPlugins({ language: 'en', origin: '', realm: 'qor.vantor' }).byVideo.has(id);
/** The plugins of the tour, which always has a live event. */
export const getTourPlugins = (caller: Caller, { bouts }: Show) =>
  createPlugins(caller, bouts[0]).all;
