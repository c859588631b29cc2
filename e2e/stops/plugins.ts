import type { Step, Stop } from './types';

const play: Step = { link: 'video/900021' };
const fanZone: Step = { link: 'plugin/fan-zone' };
const sidePanel: Step[] = [
  { press: 'haldenFullscreenButton', isPhoneOnly: true },
  { press: 'haldenExternalOverlayButton' },
];

export const pluginStops: Stop[] = [
  {
    name: 'plugins-chat',
    isPhoneOnly: true,
    steps: [play, { fill: 'chatInput', text: 'Come on!' }, { press: 'chatSend' }],
    screens: ['videoOverlay'],
  },
  {
    name: 'plugins-page',
    isPhoneOnly: true,
    steps: [play, { press: 'PLUGIN_TAB_predictor' }],
    screens: ['videoOverlay'],
  },
  {
    name: 'plugins-statistics',
    isPhoneOnly: true,
    steps: [play, { press: 'PLUGIN_TAB_stats' }, { waitFor: 'matchStatistics' }],
    screens: ['videoOverlay'],
  },
  {
    name: 'plugins-unknown-programme',
    isPhoneOnly: true,
    steps: [{ link: 'video/900027' }, { waitFor: 'NO_RESULTS' }],
    screens: ['videoOverlay'],
  },
  { name: 'plugins-side-panel', steps: [play, ...sidePanel], screens: ['videoSidebar'] },
  {
    name: 'plugins-side-statistics',
    steps: [{ link: 'video/900022' }, ...sidePanel],
    screens: ['norvMessagingOverlay'],
  },
  {
    name: 'plugins-timeline',
    steps: [fanZone, { press: 'LIVE_LIKE_TIMELINE' }, { press: 'widgetOption-a' }],
    screens: ['plugin'],
    scrolls: 1,
  },
  {
    name: 'plugins-leaderboard',
    steps: [fanZone, { press: 'LIVE_LIKE_LEADERBOARD_season' }],
    screens: ['plugin'],
  },
  {
    name: 'plugins-broken',
    steps: [{ link: 'plugin/broken' }, { waitFor: 'NO_RESULTS' }],
    screens: ['plugin'],
  },
];
