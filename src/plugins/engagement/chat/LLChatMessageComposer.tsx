import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { LLButton } from '../LLButton';
import { SendFailure } from '../SendFailure';
import { useLLTheme } from '../themeStore';
import { useEngagementProfile } from '../useEngagementProfile';
import { useInputStyle } from '../useInputStyle';

export interface LLChatMessageComposerProps {
  /** Rejects if the message wasn't accepted. */
  onSend: (text: string) => Promise<void>;
  TextInputComponent?: ComponentType<TextInputProps>;
}

const MAX_LENGTH = 280;

export function LLChatMessageComposer({
  onSend,
  TextInputComponent = TextInput,
}: LLChatMessageComposerProps) {
  const theme = useLLTheme();
  const { style, ...look } = useInputStyle(theme.secondaryBackground);
  const canSend = useEngagementProfile() !== undefined;
  const [text, setText] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const isSending = useRef(false);
  const placeholder = getLabel(
    canSend ? LABELS.engagementChatPlaceholder : LABELS.engagementChatReadOnly,
  );

  const send = async () => {
    if (!text.trim() || isSending.current) return;
    isSending.current = true;
    const isSent = await onSend(text.trim()).then(
      () => true,
      () => false,
    );
    isSending.current = false;
    setHasFailed(!isSent);
    // Keeps whatever was typed while the request ran.
    if (isSent) setText(typed => (typed.startsWith(text) ? typed.slice(text.length) : typed));
  };

  return (
    <View style={[styles.composer, { borderTopColor: theme.border }]}>
      {hasFailed && <SendFailure />}
      <View style={styles.row}>
        <TextInputComponent
          {...look}
          aria-label={placeholder}
          blurOnSubmit={false}
          editable={canSend}
          enterKeyHint="send"
          maxLength={MAX_LENGTH}
          onChangeText={setText}
          onPressIn={() => setHasFailed(false)}
          onSubmitEditing={send}
          placeholder={placeholder}
          style={[style, styles.input]}
          testID="chatInput"
          value={text}
        />
        <LLButton
          disabled={!canSend || !text.trim()}
          onPress={send}
          testID="chatSend"
          text={getLabel(LABELS.engagementSend)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  composer: {
    gap: Style.GUTTER_X_SMALL,
    paddingVertical: 8,
    paddingHorizontal: Style.GUTTER,
    borderTopWidth: 1,
  },
  row: { flexDirection: 'row', gap: 8 },
  input: { flex: 1 },
});
