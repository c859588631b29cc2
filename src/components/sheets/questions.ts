import { showActionSheet } from '#/navigation/overlays';
import {
  ActionSheetSelection,
  type ActionSheetSelectionInputs,
  type SelectionOption,
} from './ActionSheetSelection';
import type { SheetComponent, SheetInputs } from './types';

/**
 * Shows a sheet and settles with what the component inside it hands to `resolve`. It rejects without
 * a reason when the viewer closes the sheet, which whoever asks catches and ignores.
 */
export function promisifyActionSheet<Answer>(
  component: SheetComponent,
  inputs: object = {},
): Promise<Answer> {
  return new Promise<Answer>((resolve, reject) => {
    showActionSheet(component, { ...inputs, resolve, reject });
  });
}

/** Asks for one of several options. */
export function askForSelection<Value>(
  request: SheetInputs & {
    title: string;
    options: SelectionOption<Value>[];
    /** For sheets that need a press to confirm; a selection closes by itself. */
    actionButtonText?: string;
  } & Omit<ActionSheetSelectionInputs, 'title' | 'options' | 'onChange' | 'resolve'>,
): Promise<SelectionOption<Value>> {
  return promisifyActionSheet(ActionSheetSelection, request);
}
