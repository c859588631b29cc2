import { lazySheet } from './lazySheet';

export const LazyContentActionSheet = lazySheet('ContentActionSheet');
