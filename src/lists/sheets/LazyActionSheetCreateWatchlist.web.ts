import { lazySheet } from '#/components/sheets/lazySheet';

export const LazyActionSheetCreateWatchlist = lazySheet('ActionSheetCreateWatchlist');
