import { lazySheet } from './lazySheet';

export const LazyActionSheetCreateWatchlist = lazySheet('ActionSheetCreateWatchlist');
