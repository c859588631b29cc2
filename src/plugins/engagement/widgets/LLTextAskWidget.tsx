import { useState } from 'react';
import { TextInput } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LLButton } from '../LLButton';
import { useLLTheme } from '../themeStore';
import { useInputStyle } from '../useInputStyle';
import type { WidgetBodyProps, WidgetProps } from './types';
import { WidgetFrame } from './WidgetFrame';
import { WidgetNote } from './WidgetNote';

const MAX_LENGTH = 280;

function Ask({ widget: { answer, title }, canAnswer, pending, submit }: WidgetBodyProps) {
  const look = useInputStyle(useLLTheme().widgetOption);
  const [text, setText] = useState('');
  const canSend = canAnswer && !answer && !pending && !!text.trim();
  const send = () => canSend && submit({ text: text.trim() });
  return (
    <>
      <TextInput
        {...look}
        aria-label={title}
        editable={canAnswer && !answer}
        enterKeyHint="send"
        maxLength={MAX_LENGTH}
        onChangeText={setText}
        onSubmitEditing={send}
        placeholder={getLabel(LABELS.engagementChatPlaceholder)}
        testID="widgetText"
        value={answer?.text ?? text}
      />
      {answer ? (
        <WidgetNote text={getLabel(LABELS.engagementAnswerSent)} tone="info" />
      ) : (
        <LLButton
          disabled={!canSend}
          onPress={send}
          testID="widgetSubmit"
          text={getLabel(LABELS.engagementSend)}
        />
      )}
    </>
  );
}

export function LLTextAskWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={Ask} caption={LABELS.engagementAsk} />;
}
