import type { Step, Stop } from './types';

/** Both presets also switch downloads on in the second realm. */
const BY_SERIES = 'downloads-by-series';
const BY_SEASON = 'downloads-by-season';

const openDownloads: Step = { open: 'downloads' };
const chooseEnglish: Step = { press: 'ACTION_SHEET_SELECTION_ITEM_0' };

/** A one-minute special that belongs to a series but to no season. */
const downloadSpecial: Step = {
  call: ({ DownloadManager }) => DownloadManager.download({ id: 21001 }),
};

/** The special, and paused episodes from two seasons of another series. */
const downloadSeveral: Step[] = [
  downloadSpecial,
  {
    call: ({ DownloadManager }) =>
      DownloadManager.download({ id: 22102 }).then(() => DownloadManager.pause(22102)),
  },
  chooseEnglish,
  {
    call: ({ DownloadManager }) =>
      DownloadManager.download({ id: 22201 }).then(() => DownloadManager.pause(22201)),
  },
  chooseEnglish,
  openDownloads,
];

export const downloadStops: Stop[] = [
  { name: 'downloads-empty', preset: BY_SERIES, steps: [openDownloads], screens: ['downloads'] },
  {
    name: 'downloads-language',
    preset: BY_SERIES,
    steps: [{ call: ({ DownloadManager }) => DownloadManager.download({ id: 22101 }) }],
    screens: ['actionSheet'],
  },
  {
    name: 'downloads-list',
    realm: 'qor.vantor',
    steps: [...downloadSeveral, { waitFor: 'DOWNLOAD_CARD_21001_DOWNLOADED' }],
    screens: ['downloads'],
  },
  {
    name: 'downloads-selection',
    preset: BY_SEASON,
    steps: [
      ...downloadSeveral,
      { press: 'DOWNLOADS_EDIT_BUTTON' },
      { press: 'DOWNLOADS_SELECT_ALL_BUTTON' },
    ],
    screens: ['downloads'],
  },
  {
    name: 'downloads-series',
    preset: BY_SERIES,
    steps: [...downloadSeveral, { press: 'DOWNLOAD_CARD_group-22-_PAUSED' }],
    screens: ['downloadedSeries'],
  },
  {
    name: 'downloads-playback',
    preset: BY_SEASON,
    steps: [
      downloadSpecial,
      openDownloads,
      { press: 'DOWNLOAD_CARD_group-21-series-21_DOWNLOADED' },
      { press: 'DOWNLOAD_CARD_21001_DOWNLOADED' },
      { waitFor: 'haldenPlayerView' },
    ],
    screens: ['videoOverlay'],
  },
];
