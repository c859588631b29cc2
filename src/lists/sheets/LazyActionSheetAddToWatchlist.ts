export { ActionSheetAddToWatchlist as LazyActionSheetAddToWatchlist } from './ActionSheetAddToWatchlist';
