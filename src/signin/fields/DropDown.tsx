import { askForSelection } from '#/components/sheets/questions';
import { getLabel } from '#/labels/getLabel';
import { ChoiceField } from './ChoiceField';
import { getAuthenticationFieldTestID } from './getAuthenticationFieldTestID';
import type { FieldProps } from './types';

const DROPDOWN_ITEMS_SEARCHBAR_THRESHOLD = 10;

interface DropDownProps extends FieldProps {
  showClearButton?: boolean;
  actionSheetTitle?: string;
  /** Shown in place of the selected option's label. */
  displayedLabel?: string;
}

export function DropDown({
  field,
  onChange,
  onFocus,
  showClearButton,
  actionSheetTitle,
  displayedLabel,
}: DropDownProps) {
  const { dropdownOptions: options = [], fieldName, value } = field;
  const title = actionSheetTitle ?? getLabel(field.fieldLabel);
  const open = () => {
    onFocus?.();
    const enableSearchBar = options.length > DROPDOWN_ITEMS_SEARCHBAR_THRESHOLD;
    askForSelection({ enableSearchBar, options, title, value }).then(
      option => onChange(fieldName, option.value),
      () => {
        // Dismissed without a choice.
      },
    );
  };
  return (
    <ChoiceField
      field={field}
      onChange={onChange}
      onPress={open}
      showClearButton={showClearButton}
      testID={getAuthenticationFieldTestID(fieldName)}
      text={displayedLabel ?? options.find(option => option.value === value)?.label ?? ''}
      title={title}
    />
  );
}
