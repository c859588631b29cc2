import { unbuilt } from '#/app/unbuilt';

export interface SelectionOption<Value = unknown> {
  label: string;
  value: Value;
  description?: string;
}

export interface ActionSheetSelectionInputs {
  options?: SelectionOption[];
  value?: unknown;
  title?: string;
  enableSearchBar?: boolean;
  onChange?: (option: SelectionOption) => void;
  resolve?: (option: SelectionOption) => void;
  onEndReached?: () => void;
}

export function ActionSheetSelection(_props: ActionSheetSelectionInputs) {
  return unbuilt('ActionSheetSelection');
}
