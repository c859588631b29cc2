export { CachedImage as Image } from './CachedImage';
