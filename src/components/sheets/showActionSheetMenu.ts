import { showActionSheet } from '#/navigation/overlays';
import { ActionSheetMenu, type ActionSheetMenuInputs } from './ActionSheetMenu';
import type { SheetInputs } from './types';

export function showActionSheetMenu(inputs: ActionSheetMenuInputs & SheetInputs): void {
  showActionSheet(ActionSheetMenu, inputs);
}
