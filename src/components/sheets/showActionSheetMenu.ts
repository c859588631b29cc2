import { showActionSheet } from '#/navigation/overlays';
import { ActionSheetMenu, type ActionSheetMenuOptions } from './ActionSheetMenu';
import type { SheetOptions } from './types';

export function showActionSheetMenu(props: ActionSheetMenuOptions & SheetOptions): void {
  showActionSheet(ActionSheetMenu, props);
}
