import { browseStops } from './browse';
import type { Stop } from './types';

/** Every screen of the app and how a user reaches it. */
export const stops: Stop[] = [...browseStops];
