import { useState } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { isRecord } from '#/lib/isRecord';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { isBoolean, isNumber, isOneOf, isString } from '../elements/guards';
import { pickValid } from '../elements/pickProps';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import { Direction } from '../theme/vocabulary';
import { type FieldProps, ReviewFormFieldContainer } from './ReviewFormFieldContainer';
import type { PartSettings } from './reviewFormState';

interface ReviewFormTextInputProps extends FieldProps {
  value?: string;
  onChange: (text: string) => void;
  /** The page's settings: `label`, `bottomLabel` and text input props. */
  inputProps?: PartSettings;
  /** Overrides the settings' `bottomLabel`. */
  bottomLabelText?: string;
}

const INPUT_GUARDS = {
  accessibilityLabel: isString,
  autoCapitalize: isOneOf('none', 'sentences', 'words', 'characters'),
  autoCorrect: isBoolean,
  autoFocus: isBoolean,
  editable: isBoolean,
  keyboardType: isOneOf('default', 'email-address', 'numeric', 'url'),
  maxLength: isNumber,
  multiline: isBoolean,
  numberOfLines: isNumber,
  placeholder: isString,
  placeholderTextColor: isString,
  returnKeyType: isOneOf('done', 'go', 'next', 'send'),
  style: isRecord,
  testID: isString,
};
const LINE_HEIGHT = 18;
const PADDING = Platform.select({ ios: 15, android: 8, default: 12 });

const getStyles = createThemedStyles(theme => ({
  input: {
    minHeight: 44,
    padding: PADDING,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 4,
    backgroundColor: hexToRGBA(Colors.WHITE, 0.2),
    color: Colors.WHITE,
    fontFamily: theme.fonts.secondaryName,
    fontSize: 14,
    textAlign: theme.direction === Direction.RTL ? 'right' : 'left',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  focused: { borderColor: Colors.GREY },
}));

/** The review form's name or comment field. */
export function ReviewFormTextInput({
  value,
  onChange,
  inputProps = {},
  bottomLabelText,
  ...fieldProps
}: ReviewFormTextInputProps) {
  const styles = getStyles(useTheme());
  const [isActive, setActive] = useState(false);
  const { label, bottomLabel } = inputProps;
  const { style, ...textInputProps } = pickValid<TextInputProps>(inputProps, INPUT_GUARDS);
  const { numberOfLines, placeholder } = textInputProps;
  const { testID } = fieldProps;
  return (
    <ReviewFormFieldContainer
      {...fieldProps}
      bottomLabelText={bottomLabelText ?? bottomLabel}
      labelText={label}
    >
      <TextInput
        accessibilityLabel={isString(label) ? label : placeholder}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        onBlur={() => setActive(false)}
        onChangeText={onChange}
        onFocus={() => setActive(true)}
        placeholderTextColor={Colors.GREY_LIGHT}
        style={[
          styles.input,
          isActive && styles.focused,
          !!numberOfLines && { height: numberOfLines * LINE_HEIGHT, textAlignVertical: 'top' },
          style,
        ]}
        testID={testID && `${testID}-input`}
        underlineColorAndroid="transparent"
        value={value}
        {...textInputProps}
      />
    </ReviewFormFieldContainer>
  );
}
