import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Button } from '#/components/Button';
import type { SheetProps } from '#/components/sheets/types';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { DISABLED_ON_PANEL } from '#/theme/buttonColors';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { PinInput, type PinInputHandle } from './PinInput';

/** One attempt with the entered code. */
export interface PinAttempt {
  pin?: string;
  /** Call when the code is rejected; the sheet stays open for another attempt. */
  onError: () => void;
  dismiss: () => void;
}

export interface PinSheetParams {
  title?: string;
  /** Defaults to 4. */
  pinLength?: number;
  actionButtonText: string;
  apiCall: (attempt: PinAttempt) => void;
  /** When set, the sheet shows a "forgot PIN" option. */
  onForgottenPinPress?: () => void;
}

/** Prompts for a numeric code; its promise settles only when the sheet is closed without one. */
export function ActionSheetPinInput({
  title,
  pinLength = 4,
  actionButtonText,
  apiCall,
  onForgottenPinPress,
  dismiss,
}: PinSheetParams & Pick<SheetProps, 'dismiss'>) {
  const backgroundColor = useSurfaceColor();
  const { bottom } = useSafeAreaInsets();
  const [pin, setPin] = useState('');
  const input = useRef<PinInputHandle>(null);
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const submit = () =>
    apiCall({ pin, dismiss: () => dismiss(), onError: () => input.current?.handleError() });

  return (
    <View style={[styles.body, { backgroundColor, paddingBottom: Math.max(bottom, Style.GUTTER) }]}>
      {!!title && (
        <QORText role="heading" style={[styles.title, { fontFamily }]}>
          {title}
        </QORText>
      )}
      <PinInput onChange={setPin} onSubmit={submit} pinLength={pinLength} ref={input} />
      <Button
        disabled={pin.length < pinLength}
        onPress={submit}
        style={[styles.button, pin.length < pinLength && DISABLED_ON_PANEL]}
        testID={TestIDs.CONFIRM_BUTTON}
        text={actionButtonText}
        type={ButtonType.PRIMARY}
      />
      {onForgottenPinPress && (
        <Touchable hitSlop={Style.hitSlop(14)} onPress={onForgottenPinPress}>
          <QORText style={[styles.link, { fontFamily }]}>{getLabel(LABELS.forgotYourPin)}</QORText>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    gap: Style.GUTTER,
    paddingTop: Style.GUTTER,
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
  },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE, textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 200, marginBottom: 0 },
  link: {
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
});
