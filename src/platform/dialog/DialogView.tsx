import { useEffect, useId, useLayoutEffect, useRef } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewInstance,
} from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { backPress } from '#/platform/backPress';
import { animateElement } from '#/platform/navigation/view/animateElement';
import type { ShownDialog } from './DialogQueue';
import { dialogQueue } from './queue';
import type { DialogButton } from './types';

/** More buttons, or longer labels, are stacked vertically. */
const FITS_IN_ROW = 2;
const LONGEST_IN_ROW = 14;

const fitsInRow = (buttons: DialogButton[]): boolean =>
  buttons.length <= FITS_IN_ROW && buttons.every(({ text }) => text.length <= LONGEST_IN_ROW);

/** The button that is safe if the user presses Enter without reading. */
function getFirstFocused(buttons: DialogButton[]): DialogButton | undefined {
  const isRisky = buttons.some(({ style }) => style === 'destructive');
  return buttons.find(({ style }) => (isRisky ? style === 'cancel' : style !== 'cancel'));
}

/** A custom font is already bold; the browser would add synthetic bold on top. */
function useStrongFont(): TextStyle {
  const { strong } = useObservable(dialogQueue.fonts);
  return strong ? { fontFamily: strong } : { fontWeight: '600' };
}

function DialogButtonView({
  choice,
  isFocused,
  onPress,
}: {
  choice: DialogButton;
  isFocused: boolean;
  onPress(): void;
}) {
  const button = useRef<ViewInstance>(null);
  useEffect(() => {
    if (isFocused) button.current?.focus();
  }, [isFocused]);
  const font = useStrongFont();
  const isSecondary = choice.style === 'cancel' || choice.style === 'destructive';
  return (
    <Pressable
      ref={button}
      onPress={onPress}
      role="button"
      style={({ pressed }) => [
        styles.button,
        isSecondary && styles.secondary,
        pressed && styles.pressed,
      ]}
    >
      <Text
        style={[
          styles.buttonText,
          font,
          isSecondary && styles.secondaryText,
          choice.style === 'destructive' && styles.destructiveText,
        ]}
      >
        {choice.text}
      </Text>
    </Pressable>
  );
}

const APPEARING = 150;

/** Fades and scales in. */
function useOverlayTransition() {
  const view = useRef<ViewInstance & HTMLElement>(null);
  useLayoutEffect(() => {
    if (!view.current) return;
    animateElement(view.current, [
      { property: 'opacity', from: '0', to: '1', duration: APPEARING },
      { property: 'transform', from: 'scale(0.96)', to: 'scale(1)', duration: APPEARING },
    ]);
  }, []);
  return view;
}

export function DialogView({ dialog }: { dialog: ShownDialog }) {
  const { title, message, buttons, isCancelable } = dialog;
  const [titleId, messageId] = [useId(), useId()];
  const view = useOverlayTransition();
  const strongFont = useStrongFont();
  const { text: fontFamily } = useObservable(dialogQueue.fonts);
  const labels = title
    ? { 'aria-labelledby': titleId, ...(message && { 'aria-describedby': messageId }) }
    : { 'aria-labelledby': messageId };

  useEffect(() => {
    const subscription = backPress.addTopListener(() => {
      if (isCancelable) dialogQueue.close(dialog);
      return true;
    });
    return () => subscription.remove();
  }, [dialog, isCancelable]);

  return (
    <View style={styles.window}>
      <Pressable
        aria-hidden
        onPress={() => isCancelable && dialogQueue.close(dialog)}
        style={styles.shade}
        tabIndex={-1}
      />
      <View {...labels} ref={view} aria-modal role="alertdialog" style={styles.dialog}>
        <ScrollView style={styles.texts}>
          {!!title && (
            <Text nativeID={titleId} style={[styles.title, strongFont]}>
              {title}
            </Text>
          )}
          {!!message && (
            <Text nativeID={messageId} style={[styles.message, { fontFamily }]}>
              {message}
            </Text>
          )}
        </ScrollView>
        <View style={[styles.buttons, fitsInRow(buttons) && styles.buttonsInRow]}>
          {buttons.map(choice => (
            <DialogButtonView
              key={choice.text}
              choice={choice}
              isFocused={choice === (getFirstFocused(buttons) ?? buttons[0])}
              onPress={() => dialogQueue.close(dialog, choice)}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
  },
  shade: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.64)',
  },
  dialog: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '100%',
    padding: 20,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: '#1E1F23',
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  title: { marginBottom: 8, color: '#FFFFFF', fontSize: 18, lineHeight: 24 },
  message: { color: 'rgba(255, 255, 255, 0.76)', fontSize: 15, lineHeight: 22 },
  buttons: { gap: 8, marginTop: 20 },
  buttonsInRow: { flexDirection: 'row' },
  button: {
    flexGrow: 1,
    flexBasis: 'auto',
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: '#FFFFFF',
  },
  secondary: { backgroundColor: 'rgba(255, 255, 255, 0.1)' },
  pressed: { opacity: 0.6 },
  buttonText: { color: '#121316', fontSize: 15, textAlign: 'center' },
  secondaryText: { color: '#FFFFFF' },
  destructiveText: { color: '#FF8A80' },
});
