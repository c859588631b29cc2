import { DownloadGrouping } from '#/realm/vocabulary';
import type { Preset } from './types';

const withGrouping =
  (downloadGrouping: DownloadGrouping): Preset['document'] =>
  ({ appSettings, ...document }) => ({
    ...document,
    downloadGrouping,
    appSettings: {
      ...appSettings,
      IOS: { ...appSettings?.IOS, enableDownloadToGo: 'ENABLED' },
      ANDROID: { ...appSettings?.ANDROID, enableDownloadToGo: 'ENABLED' },
    },
  });

export const downloadsBySeries: Preset = {
  description: 'The downloads in the side menu have one card for each series',
  document: withGrouping(DownloadGrouping.GROUPED_SERIES),
};

export const downloadsBySeason: Preset = {
  description: 'The downloads in the side menu have one card for each season',
  isExclusive: true,
  document: withGrouping(DownloadGrouping.GROUPED_SEASON),
};
