import { getNextNumber } from '../../mock-server/content/season';
import { START_TIME } from '../clock';
import type { Stop } from './types';

const byLink = (link: string, screen: string): Stop => ({
  name: link.replaceAll('/', '-'),
  steps: [{ link }],
  screens: [screen],
});

const newsItem = `news/newsroom/${getNextNumber(START_TIME) - 1}-1`;

/** A page whose requests never end. */
const loading = (name: string, link: string, screen: string, requests = '/api/*'): Stop => ({
  name: `loading-${name}`,
  steps: [{ server: ({ faults }) => faults.add({ path: requests, kind: 'silent' }) }, { link }],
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
  // Has a background image.
  byLink('section/lightweight', 'customSection'),
  byLink('live', 'live'),
  byLink('schedule', 'schedule'),
  byLink('news', 'news'),
  { ...byLink(newsItem, 'newsItem'), name: 'news-item' },
  byLink('favourites', 'favourites'),
  byLink('history', 'history'),
  byLink('playlist/801', 'playlist'),
  byLink('season/241', 'season'),
  { ...byLink('video/900001', 'videoOverlay'), screens: ['videoOverlay', 'video'] },
  loading('section', 'section/lightweight', 'customSection'),
  loading('playlist', 'playlist/801', 'playlist'),
  loading('news-item', newsItem, 'newsItem'),
  loading('athlete', 'fighters/101', 'athleteProfile'),
  loading('video', 'video/900001', 'videoOverlay', '/api/*/stream/*'),
];
