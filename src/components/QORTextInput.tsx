import { useEffect, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { textDirection } from '#/platform/textDirection';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { Icon } from './images/Icon';
import { ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET } from './sheets/timing';
import { Touchable } from './Touchable';

interface QORTextInputProps {
  /** Applied only while the field is empty; never overwrites typed text. */
  value?: string;
  onChangeText?: (text: string) => void;
  onSubmitEditing?: () => void;
  maxLength?: number;
  showLetterCount?: boolean;
  showClearButton?: boolean;
  autoFocus?: boolean;
  accessibilityLabel?: string;
  placeholder?: string;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** A single-line text input. */
export function QORTextInput({
  value,
  onChangeText,
  onSubmitEditing,
  maxLength,
  showLetterCount = false,
  showClearButton = false,
  autoFocus = false,
  accessibilityLabel,
  placeholder,
  containerStyle,
  inputStyle,
}: QORTextInputProps) {
  const [text, setText] = useState(value);
  const [seed, setSeed] = useState(value);
  const [isFocused, setFocused] = useState(false);
  const field = useRef<TextInputInstance>(null);
  const fonts = useRealm()?.theme.fonts;

  if (value !== seed) {
    setSeed(value);
    if (!text) setText(value);
  }
  useEffect(() => {
    if (!autoFocus) return undefined;
    // Opening the keyboard while a sheet is animating makes both stutter.
    const focus = () => field.current?.focus();
    const timer = setTimeout(focus, ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  const change = (newText: string) => {
    setText(newText);
    onChangeText?.(newText);
  };
  const count = maxLength === undefined ? text?.length : maxLength - (text?.length ?? 0);

  return (
    <View style={styles.row}>
      <View style={[styles.frame, containerStyle, isFocused && styles.focusedFrame]}>
        <TextInput
          accessibilityLabel={accessibilityLabel}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          maxLength={maxLength}
          onBlur={() => setFocused(false)}
          onChangeText={change}
          onFocus={() => setFocused(true)}
          onSubmitEditing={onSubmitEditing}
          placeholder={placeholder}
          placeholderTextColor={Style.GREY_COLOR}
          ref={field}
          style={[
            styles.field,
            { fontFamily: fonts?.secondaryName, textAlign: textDirection.isRTL ? 'right' : 'left' },
            inputStyle,
          ]}
          value={text ?? ''}
        />
        {showClearButton && !!text && (
          <Touchable
            accessibilityLabel={getLabel(LABELS.clear)}
            onPress={() => {
              change('');
              field.current?.focus();
            }}
            style={styles.clearButton}
          >
            <Icon
              icon="Clear"
              fill={Style.GREY_COLOR}
              width={Style.ICON_SIZE_S}
              height={Style.ICON_SIZE_S}
            />
          </Touchable>
        )}
      </View>
      {showLetterCount && (
        <QORText style={[styles.count, { fontFamily: fonts?.secondaryName }]}>{count}</QORText>
      )}
    </View>
  );
}

const halfWhite = hexToRGBA(Style.WHITE_COLOR, 0.5);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  frame: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Style.INPUT_PADDING,
    borderWidth: 0.5,
    borderColor: halfWhite,
    borderRadius: Style.BORDER_RADIUS,
  },
  /** The input and its button look like one control, so the focus ring surrounds both. */
  focusedFrame: {
    borderColor: Style.WHITE_COLOR,
    outlineColor: Style.WHITE_COLOR,
    outlineStyle: 'solid',
    outlineWidth: 1,
  },
  field: {
    flex: 1,
    height: 44,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clearButton: {
    width: 44,
    height: 44,
    marginEnd: -Style.INPUT_PADDING,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { minWidth: 20, marginStart: Style.GUTTER_X_SMALL, color: halfWhite, textAlign: 'center' },
});
