import { StyleSheet, type ViewProps } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { keepInputFocus } from '#/platform/form';
import { Style } from '#/theme/Style';
import { CLEAR_BUTTON_WIDTH } from './fieldStyles';
import { getAuthenticationFieldTestID } from './getAuthenticationFieldTestID';

interface InputClearProps extends Pick<ViewProps, 'tabIndex'> {
  fieldName: string;
  onChange(): void;
}

export function InputClear({ fieldName, onChange, tabIndex }: InputClearProps) {
  return (
    <Touchable
      // A blur would flash the error of the value that is about to be cleared.
      {...keepInputFocus}
      accessibilityLabel={getLabel(LABELS.clear)}
      onPress={() => onChange()}
      style={styles.button}
      tabIndex={tabIndex}
      testID={`${getAuthenticationFieldTestID(fieldName)}_CLEAR`}
    >
      <Icon height={Style.ICON_SIZE_XS} icon="Close" width={Style.ICON_SIZE_XS} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: CLEAR_BUTTON_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
