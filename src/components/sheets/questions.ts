import { showActionSheet } from '#/navigation/overlays';
import {
  ActionSheetSelection,
  type ActionSheetSelectionOptions,
  type SelectionOption,
} from './ActionSheetSelection';
import type { SheetComponent, SheetOptions } from './types';

/**
 * Shows a sheet and resolves with the value that its component passes to `resolve`. Rejects without
 * a reason when the user dismisses the sheet; callers catch and ignore that.
 */
export function promisifyActionSheet<Result>(
  component: SheetComponent,
  props: object = {},
): Promise<Result> {
  return new Promise<Result>((resolve, reject) => {
    showActionSheet(component, { ...props, resolve, reject });
  });
}

/** Prompts the user to pick one option. */
export function askForSelection<Value>(
  request: SheetOptions & {
    title: string;
    options: SelectionOption<Value>[];
    /** For sheets with a confirm button; a selection sheet closes automatically. */
    actionButtonText?: string;
  } & Omit<ActionSheetSelectionOptions, 'title' | 'options' | 'onChange' | 'resolve'>,
): Promise<SelectionOption<Value>> {
  return promisifyActionSheet(ActionSheetSelection, request);
}
