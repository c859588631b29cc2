import { lazySheet } from './lazySheet';

export const LazyActionSheetAddToWatchlist = lazySheet('ActionSheetAddToWatchlist');
