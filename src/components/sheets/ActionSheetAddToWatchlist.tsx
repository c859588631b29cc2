import { unbuilt } from '#/app/unbuilt';

export function ActionSheetAddToWatchlist() {
  return unbuilt('ActionSheetAddToWatchlist');
}
