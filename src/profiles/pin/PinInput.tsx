import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { TestIDs } from '#/base/TestIDs';
import { ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET } from '#/components/sheets/timing';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { skippedByTab } from '#/platform/focus';
import { keyboard } from '#/platform/keyboard';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { ScreenReader } from '#/uikit/text/ScreenReader';

export interface PinInputHandle {
  /** Shakes the boxes. */
  animateInput(): void;
  clearFields(): void;
  /** Shakes and clears the boxes after a rejected code. */
  handleError(): void;
}

interface PinInputProps {
  pinLength: number;
  /** Called with the full code on every change. */
  onChange: (code: string) => void;
  /** Called when Enter is pressed on a complete code. */
  onSubmit?: () => void;
  hideKeyboardOnEndEditing?: boolean;
  /** Uses the numbers-and-punctuation keyboard instead of the number pad. */
  useFullKeyboard?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PinInputHandle>;
}

const MASK = '•';
const BOX_MARGIN = 6;
const INK = '#4b4b4b';
const SHAKE = [10, -10, 10, 0];
const SHAKE_STEP = 50;

/** Focuses the field once the sheet has opened, and again after the keyboard was dismissed. */
function useFieldFocus() {
  const field = useRef<TextInputInstance>(null);
  const isKeyboardShown = useRef(false);
  useEffect(() => {
    const focus = () => field.current?.focus();
    const timer = setTimeout(focus, ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET);
    const subscriptions = [
      keyboard.onShow(() => {
        isKeyboardShown.current = true;
      }),
      keyboard.onHide(() => {
        isKeyboardShown.current = false;
      }),
    ];
    return () => {
      clearTimeout(timer);
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  const refocus = () => {
    // Focusing an already focused field doesn't reopen the keyboard.
    if (!isKeyboardShown.current) field.current?.blur();
    field.current?.focus();
  };
  return { field, refocus };
}

function useShake() {
  const shift = useSharedValue(0);
  const shakeStyle = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  const shake = () =>
    shift.set(withSequence(...SHAKE.map(x => withTiming(x, { duration: SHAKE_STEP }))));
  return { shake, shakeStyle };
}

function PinBox({ position, code, onPress }: { position: number; code: string; onPress(): void }) {
  return (
    <Pressable
      {...skippedByTab}
      accessibilityLabel={getLabel(LABELS.enterPinDigit, { digit: String(position + 1) })}
      hitSlop={BOX_MARGIN}
      onPress={onPress}
      role="button"
      style={styles.box}
    >
      {position < code.length && <QORText style={styles.mask}>{MASK}</QORText>}
      {position === code.length && <View style={styles.cursor} />}
    </Pressable>
  );
}

/** A short numeric code, one box for each digit. */
export function PinInput({
  pinLength,
  onChange,
  onSubmit,
  hideKeyboardOnEndEditing = false,
  useFullKeyboard = false,
  style = styles.row,
  ref,
}: PinInputProps) {
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const { field, refocus } = useFieldFocus();
  const { shake, shakeStyle } = useShake();

  const change = (next: string) => {
    setCode(next);
    onChange(next);
  };
  const handleChangeText = (text: string) => {
    setError('');
    const digits = text.replace(/[^0-9]/g, '');
    if (digits.length > pinLength) return;
    if (digits.length === pinLength && hideKeyboardOnEndEditing) field.current?.blur();
    change(digits);
  };
  /** Pressing a digit deletes it and all digits after it. */
  const handleInputPress = (position: number) => {
    refocus();
    if (position < code.length) change(code.slice(0, position));
  };

  useImperativeHandle(ref, () => {
    const clearFields = () => {
      change('');
      field.current?.focus();
    };
    return {
      animateInput: shake,
      clearFields,
      handleError() {
        shake();
        clearFields();
        setError(getLabel(LABELS.invalidPin));
      },
    };
  });

  return (
    <View>
      <LeftToRight>
        <Animated.View style={[style, shakeStyle]}>
          {Array.from({ length: pinLength }, (_, position) => (
            <PinBox
              // biome-ignore lint/suspicious/noArrayIndexKey: a box is identified by its position.
              key={position}
              code={code}
              onPress={() => handleInputPress(position)}
              position={position}
            />
          ))}
        </Animated.View>
      </LeftToRight>
      <ScreenReader announcement={error} liveRegion="assertive" />
      <TextInput
        // react-native-web has no `submitBehavior`.
        {...{ blurOnSubmit: false }}
        accessibilityLabel={getLabel('pin')}
        autoComplete="off"
        caretHidden
        importantForAutofill="no"
        keyboardType={useFullKeyboard ? 'numbers-and-punctuation' : 'number-pad'}
        onChangeText={handleChangeText}
        onSubmitEditing={code.length === pinLength ? onSubmit : undefined}
        ref={field}
        style={styles.field}
        submitBehavior="submit"
        testID={TestIDs.PIN_INPUT}
        value={code}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  box: {
    flexShrink: 1,
    width: 38,
    height: 50,
    margin: BOX_MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: INK,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: Style.WHITE_COLOR,
  },
  mask: { color: INK, fontSize: Style.FONT_SIZE_BIGGER },
  cursor: {
    position: 'absolute',
    bottom: 7,
    start: 7,
    width: 20,
    height: 3,
    backgroundColor: INK,
  },
  field: { position: 'absolute', bottom: 0, width: 1, height: 1, opacity: 0 },
});
