import { ActionSheetSelection } from '#/components/sheets/ActionSheetSelection';
import { promisifyActionSheet } from '#/components/sheets/questions';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { ActionSheetTextInput } from './ActionSheetTextInput';
import { type PreferencesItemRecord, PreferencesItemType, type PreferencesOption } from './types';

const TEXT_LENGTH = 64;

/** Prompts for a new value in a sheet; rejects if the sheet is dismissed. */
export async function promptForValue(
  item: PreferencesItemRecord,
): Promise<PreferencesOption['value']> {
  const title = item.actionSheetTitle;
  const value = item.value ? String(item.value) : '';
  if (item.type === PreferencesItemType.SELECTION) {
    const props = { options: item.options, title, value };
    const option = await promisifyActionSheet<PreferencesOption>(ActionSheetSelection, props);
    return option.value;
  }
  return promisifyActionSheet<string>(ActionSheetTextInput, {
    actionButtonText: getLabel(LABELS.ok),
    maxLength: TEXT_LENGTH,
    title,
    value,
  });
}
