export { ActionSheetCreateWatchlist as LazyActionSheetCreateWatchlist } from './ActionSheetCreateWatchlist';
