import { lazySheet } from '#/components/sheets/lazySheet';

export const LazyActionSheetAddToWatchlist = lazySheet('ActionSheetAddToWatchlist');
