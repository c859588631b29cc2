import { unbuilt } from '#/app/unbuilt';
import type { SheetComponent, SheetInputs } from './types';

export interface ActionSheetProps extends SheetInputs {
  componentId: string;
  EmbeddedComponent: SheetComponent;
}

/** The screen of every bottom sheet; it hosts one component. */
export function ActionSheet(_props: ActionSheetProps) {
  return unbuilt('ActionSheet');
}
