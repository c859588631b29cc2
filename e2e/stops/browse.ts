import { getNextNumber } from '../../mock-server/content/season';
import { START_TIME } from '../clock';
import type { Stop } from './types';

const byLink = (link: string, screen: string): Stop => ({
  name: link.replaceAll('/', '-'),
  steps: [{ link }],
  screens: [screen],
});

export const browseStops: Stop[] = [
  { name: 'home', steps: [], screens: ['home'], scrolls: 3 },
  { name: 'home-after-push', phone: 'no-insets', steps: [], screens: ['home'] },
  { name: 'home-tablet', phone: 'tablet', steps: [], screens: ['home'] },
  { name: 'home-in-landscape', phone: 'landscape', steps: [], screens: ['home'] },
  byLink('browse', 'browse'),
  byLink('section/trial-60x40', 'customSection'),
  byLink('section/trial-empty', 'customSection'),
  byLink('live', 'live'),
  byLink('schedule', 'schedule'),
  byLink('news', 'news'),
  { ...byLink(`news/newsroom/${getNextNumber(START_TIME) - 1}-1`, 'newsItem'), name: 'news-item' },
  byLink('favourites', 'favourites'),
  byLink('history', 'history'),
  byLink('playlist/801', 'playlist'),
  byLink('season/241', 'season'),
  { ...byLink('video/900001', 'videoOverlay'), screens: ['videoOverlay', 'video'] },
];
