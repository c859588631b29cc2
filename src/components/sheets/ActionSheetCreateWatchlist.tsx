import { unbuilt } from '#/app/unbuilt';

export function ActionSheetCreateWatchlist() {
  return unbuilt('ActionSheetCreateWatchlist');
}
