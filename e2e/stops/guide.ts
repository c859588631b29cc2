import { getShows } from '../../mock-server/content/shows';
import { START_TIME } from '../clock';
import type { Step, Stop } from './types';

const grid: Step = { waitFor: 'epgProgramme-running' };
const page = (name: string): Step => ({ link: `section/${name}` });
/** Tour events have an external guide. */
const tourEvent = getShows(START_TIME).find(({ kind }) => kind === 'TOUR');

export const guideStops: Stop[] = [
  { name: 'guide', steps: [{ link: 'epg' }, grid], screens: ['epg'], scrolls: 1 },
  {
    name: 'guide-programme',
    steps: [{ link: 'epg' }, grid, { press: 'epgProgramme-running' }, { waitFor: 'epgWatchNow' }],
    screens: ['epg', 'actionSheet'],
  },
  {
    name: 'guide-row',
    preset: 'guide',
    steps: [page('channels'), grid],
    screens: ['customSection'],
    scrolls: 1,
  },
  {
    name: 'guide-now-and-next',
    preset: 'guide',
    steps: [page('on-air'), { waitFor: 'epgNowAndNext' }],
    screens: ['customSection'],
    scrolls: 1,
  },
  {
    name: 'guide-with-player',
    preset: 'guide',
    steps: [page('live-tv'), grid],
    screens: ['customSection'],
  },
  {
    name: 'guide-under-player',
    isPhoneOnly: true,
    steps: [{ link: 'live/401' }, { press: 'EPG_TAB' }],
    screens: ['videoOverlay'],
  },
  {
    name: 'guide-side-panel',
    steps: [
      { link: 'live/401' },
      { press: 'haldenFullscreenButton', isPhoneOnly: true },
      { press: 'haldenExternalOverlayButton' },
      { waitFor: 'epgRunningCard' },
    ],
    screens: ['videoSidebar'],
  },
  {
    name: 'guide-external',
    isPhoneOnly: true,
    steps: [
      { link: `live/${tourEvent?.id}` },
      { press: 'EPG_TAB' },
      { waitFor: 'externalEPG-today' },
    ],
    screens: ['videoOverlay'],
  },
];
