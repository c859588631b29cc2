import { unbuilt } from '#/app/unbuilt';

export interface ActionSheetMenuInputs {
  options: string[];
  onSelect(index: number): void;
  destructiveButtonIndex?: number;
}

export function ActionSheetMenu(_props: ActionSheetMenuInputs) {
  return unbuilt('ActionSheetMenu');
}
