import { Children } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useRichLabels } from '#/labels/useRichLabels';
import { keepInputFocus } from '#/platform/form';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ScreenReader } from '#/uikit/text/ScreenReader';
import { MessageStrip } from './MessageStrip';

interface EmailSuggestionProps {
  suggestedEmail: string;
  onAccept(email: string): void;
}

export function EmailSuggestion({ suggestedEmail: email, onAccept }: EmailSuggestionProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  const { didYouMean } = useRichLabels([LABELS.didYouMean], {
    didYouMean: { email: <QORText style={styles.email}>{email}</QORText> },
  });
  return (
    <>
      <MessageStrip visible={email !== ''}>
        {email !== '' && (
          <Touchable
            {...keepInputFocus}
            accessibilityHint={getLabel('acceptSuggestion', { email })}
            accessibilityLabel={getLabel(LABELS.didYouMean, { email })}
            activeOpacity={0.7}
            hitSlop={Style.hitSlop()}
            onPress={() => onAccept(email)}
            style={styles.button}
          >
            <QORText style={[styles.text, { fontFamily }]}>
              {Children.toArray(didYouMean.value)}
            </QORText>
          </Touchable>
        )}
      </MessageStrip>
      <ScreenReader announcement={email && getLabel(LABELS.didYouMean, { email })} />
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexShrink: 1, margin: -Style.GUTTER_XX_SMALL, padding: Style.GUTTER_XX_SMALL },
  text: { color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
  email: { color: Style.WHITE_COLOR, textDecorationLine: 'underline' },
});
