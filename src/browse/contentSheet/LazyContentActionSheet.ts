export { ContentActionSheet as LazyContentActionSheet } from './ContentActionSheet';
