import { type MenuEntry, view } from '../menus/menus';
import type { Preset } from './types';

const targets: Partial<Record<MenuEntry['title'], MenuEntry['target']>> = {
  menuLibrary: view('grid?gridViewConfigId=1'),
  menuSchedule: view('releases'),
};

const withSeriesPage = (seriesInterstitialStatus: string): Omit<Preset, 'description'> => ({
  document: document => ({
    ...document,
    sectionPageRedirect: 'ENABLED',
    settings: {
      ...document.settings,
      ENHANCED_METADATA_VIEWS: 'ENABLED',
      INTERSTITIAL_VIDEO_PAGE: 'ENABLED',
      seriesInterstitialStatus,
    },
  }),
  menus: {
    tabs: entries =>
      entries.map(entry => ({ ...entry, target: targets[entry.title] ?? entry.target })),
  },
});

export const pages: Preset = {
  description: 'Videos, playlists, series, the library and the schedule are server-driven pages',
  ...withSeriesPage('ENABLED'),
};

export const seasonPages: Preset = {
  description: 'Like "pages", with a page for each season instead of each series',
  isExclusive: true,
  ...withSeriesPage('DISABLED'),
};
