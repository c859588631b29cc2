import type { Step, Stop } from './types';

/** The mock server starts with this event live, in the fight below. */
const liveEvent: Step[] = [{ open: 'liveStatEvents' }, { press: 'LIVE_STAT_EVENT_5000' }];
/** Numbered events are ids 1000 and up; this one is years away, so it shows its countdown. */
const farEvent: Step = { link: 'live/1140' };
const countdown = { steps: [farEvent, { waitFor: 'FIGHT_CARD' }], screens: ['videoOverlay'] };
/** This event is always live, and has no plugins to take the side panel. */
const sidePanel: Step[] = [
  { link: 'live/900' },
  { press: 'haldenFullscreenButton', isPhoneOnly: true },
  { press: 'haldenExternalOverlayButton' },
];

export const fightStops: Stop[] = [
  { name: 'fights-rankings', steps: [{ link: 'fighters' }], screens: ['athletes'] },
  {
    name: 'fights-a-to-z',
    steps: [{ link: 'fighters' }, { press: 'TAB_az' }],
    screens: ['athletes'],
  },
  {
    name: 'fights-no-athletes',
    steps: [
      { link: 'fighters' },
      { press: 'TAB_az' },
      { press: 'LETTER_X' },
      { waitFor: 'NO_RESULTS' },
    ],
    screens: ['athletes'],
  },
  {
    name: 'fights-profile',
    steps: [{ link: 'fighters/101' }],
    screens: ['athleteProfile'],
    scrolls: 2,
  },
  { name: 'fights-profile-bare', steps: [{ link: 'fighters/155' }], screens: ['athleteProfile'] },
  {
    name: 'fights-profile-draw',
    steps: [{ link: 'fighters/156' }],
    screens: ['athleteProfile'],
    scrolls: 1,
  },
  {
    name: 'fights-videos',
    steps: [{ link: 'fighters/101' }, { press: 'SECTION_TITLE_LINK' }],
    screens: ['athleteVideos'],
  },
  { name: 'fights-events', steps: [{ link: 'events' }], screens: ['events'] },
  {
    name: 'fights-events-card',
    steps: [{ link: 'events' }, { press: 'FIGHT_CARD_TOGGLE' }],
    screens: ['events'],
    scrolls: 1,
  },
  {
    name: 'fights-comparison',
    steps: [{ link: 'events' }, { press: 'FIGHT_CARD_TOGGLE' }, { press: 'BOUT_0' }],
    screens: ['fighterStats'],
  },
  {
    name: 'fights-comparison-unknown',
    steps: [{ open: 'fighterStats', props: { id1: 156, id2: 999 } }],
    screens: ['fighterStats'],
  },
  { name: 'fights-countdown', ...countdown },
  { name: 'fights-countdown-tablet', phone: 'small-tablet', ...countdown },
  {
    name: 'fights-side-panel',
    // The second realm has no fight card in the side panel.
    realm: 'qor.vantor',
    steps: [...sidePanel, { waitFor: 'BOUT_0' }],
    screens: ['videoSidebar'],
  },
  {
    name: 'fights-side-comparison',
    realm: 'qor.vantor',
    steps: [...sidePanel, { press: 'BOUT_0' }, { waitFor: 'FIGHTER_STATS' }],
    screens: ['videoSidebar'],
  },
  { name: 'fights-results', steps: [{ open: 'liveStatEvents' }], screens: ['liveStatEvents'] },
  { name: 'fights-event', steps: liveEvent, screens: ['liveStatEvent'] },
  {
    name: 'fights-live',
    steps: [...liveEvent, { press: 'FEATURED_FIGHT_BUTTON' }],
    screens: ['liveStatFightStat'],
  },
  {
    name: 'fights-final',
    steps: [...liveEvent, { press: 'FIGHT_500004' }],
    screens: ['liveStatFightStat'],
  },
];
