import type { Step, Stop } from './types';

const play: Step = { link: 'video/900021' };
const fanZone: Step = { link: 'plugin/fan-zone' };
const fullScreen: Step = { press: 'haldenFullscreenButton', isPhoneOnly: true };
const sidePanel: Step[] = [fullScreen, { press: 'haldenExternalOverlayButton' }];
const popUp = (kind: string): Step[] => [
  { server: ({ engagement }) => engagement.publishWidget('main', kind, 120) },
  { waitFor: `widget-${kind}` },
];

export const pluginStops: Stop[] = [
  // A tablet in landscape has no tabs under the player, so no stop may press one.
  { name: 'plugins-player', steps: [play], screens: ['videoOverlay'] },
  {
    name: 'plugins-chat',
    isPhoneOnly: true,
    steps: [fanZone, { fill: 'chatInput', text: 'Come on!' }, { press: 'chatSend' }],
    screens: ['plugin'],
  },
  {
    name: 'plugins-page',
    isPhoneOnly: true,
    steps: [{ link: 'plugin/predictor' }, { waitFor: 'pluginPage' }],
    screens: ['plugin'],
  },
  {
    name: 'plugins-unknown-programme',
    isPhoneOnly: true,
    steps: [{ link: 'plugin/no-programme' }, { waitFor: 'NO_RESULTS' }],
    screens: ['plugin'],
  },
  { name: 'plugins-side-panel', steps: [play, ...sidePanel], screens: ['videoSidebar'] },
  {
    name: 'plugins-popup',
    // One kind for each widget component. Each replaces the one before.
    steps: [
      play,
      fullScreen,
      { waitFor: 'pluginOverlayPage' },
      ...[
        'alert',
        'cheer-meter',
        'emoji-slider',
        'text-ask',
        'image-number-prediction',
        'text-number-prediction-follow-up',
        'image-prediction',
        'text-prediction-follow-up',
        'image-quiz',
        'text-poll',
      ].flatMap(popUp),
      { press: 'widgetOption-a' },
    ],
    screens: ['videoOverlay'],
  },
  {
    name: 'plugins-question',
    steps: [play, fullScreen, { waitFor: 'pluginOverlayPage' }, ...popUp('text-ask')],
    screens: ['videoOverlay'],
  },
  {
    name: 'plugins-betting',
    preset: 'betting',
    isPhoneOnly: true,
    steps: [{ link: 'live/900' }, { press: 'EMBET_TAB' }, { waitFor: 'bettingPage' }],
    screens: ['videoOverlay'],
  },
  {
    name: 'plugins-betting-overlay',
    preset: 'betting',
    steps: [{ link: 'live/900' }, fullScreen],
    screens: ['videoOverlay'],
  },
  {
    name: 'plugins-add-on',
    isPhoneOnly: true,
    steps: [{ link: 'video/900026' }, { waitFor: 'addOnPage' }],
    screens: ['videoOverlay'],
  },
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
    name: 'plugins-timeline-question',
    steps: [
      fanZone,
      { press: 'LIVE_LIKE_TIMELINE' },
      // The newer widgets push the question down to where the keyboard opens.
      ...['text-ask', 'image-quiz', 'text-poll'].flatMap(popUp),
    ],
    screens: ['plugin'],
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
