import { lazySheet } from '#/components/sheets/lazySheet';

export const LazyContentActionSheet = lazySheet('ContentActionSheet');
