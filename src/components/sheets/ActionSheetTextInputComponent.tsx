import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/Button';
import { QORTextInput } from '#/components/QORTextInput';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { keyboard } from '#/platform/keyboard';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { DISABLED_ON_PANEL } from '#/theme/buttonColors';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import type { SheetProps } from './types';

interface ActionSheetTextInputProps extends Pick<SheetProps, 'accessibilityLabel' | 'dismiss'> {
  /** The initial text. */
  input?: string;
  onButtonPress(text: string): void;
  error?: unknown;
  isLoading?: boolean;
  maxLength?: number;
  showLetterCount?: boolean;
  title?: string;
  actionButtonText?: string;
}

/** How long the check mark shows before the sheet closes automatically. */
const SUCCESS_DURATION = 1000;

/** A single-line text input with a submit button. */
export function ActionSheetTextInputComponent({
  input = '',
  onButtonPress,
  error,
  isLoading = false,
  maxLength,
  showLetterCount,
  title,
  accessibilityLabel,
  actionButtonText,
  dismiss,
}: ActionSheetTextInputProps) {
  const [text, setText] = useState(input);
  const [isSuccessful, setSuccessful] = useState(false);
  const isDisabled = !text.trim() || text === input;
  const fontFamily = useRealm()?.theme.fonts.primaryName;

  useDidUpdateEffect(() => {
    if (isLoading || error) return undefined;
    setSuccessful(true);
    const timer = setTimeout(() => {
      keyboard.dismiss();
      dismiss();
    }, SUCCESS_DURATION);
    return () => clearTimeout(timer);
  }, [isLoading]);

  const submit = () => {
    if (isDisabled || isLoading || isSuccessful) return;
    keyboard.dismiss();
    onButtonPress(text);
  };

  return (
    <View style={styles.form}>
      {!!title && <QORText style={[styles.title, { fontFamily }]}>{title}</QORText>}
      <QORTextInput
        accessibilityLabel={title ?? accessibilityLabel}
        autoFocus
        maxLength={maxLength}
        onChangeText={setText}
        onSubmitEditing={submit}
        showClearButton
        showLetterCount={showLetterCount}
        value={input}
      />
      <Button
        disabled={isDisabled}
        fullWidth
        loading={isLoading}
        onPress={submit}
        style={[styles.button, isDisabled && DISABLED_ON_PANEL]}
        submitState={{ submitted: isSuccessful, icon: 'Tick' }}
        text={actionButtonText ?? getLabel(LABELS.ok)}
        type={ButtonType.PRIMARY}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: Style.GUTTER },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE },
  button: { marginHorizontal: 0 },
});
