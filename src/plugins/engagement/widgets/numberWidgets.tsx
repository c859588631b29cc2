import { type ReactNode, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { LLButton } from '../LLButton';
import { LLText } from '../LLText';
import { useLLTheme } from '../themeStore';
import type { WidgetOption } from '../types';
import { useInputStyle } from '../useInputStyle';
import { OptionImage } from './OptionImage';
import type { WidgetBodyProps, WidgetProps } from './types';
import { Verdict } from './Verdict';
import { WidgetFrame } from './WidgetFrame';
import { WidgetNote } from './WidgetNote';

interface RowProps {
  option: WidgetOption;
  note?: string;
  children: ReactNode;
}

/** Keeps only digits. Arabic and Persian keypads have their own, which end in the same four bits. */
const toDigits = (text: string) =>
  text
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => `${digit.charCodeAt(0) % 16}`)
    .replace(/\D/g, '');

function Row({ option, note, children }: RowProps) {
  return (
    <View style={styles.row}>
      <OptionImage option={option} />
      <View style={styles.label}>
        <LLText>{option.label}</LLText>
        {!!note && <LLText variant="caption">{note}</LLText>}
      </View>
      {children}
    </View>
  );
}

function NumberPrediction({ widget, canAnswer, pending, submit }: WidgetBodyProps) {
  const { answer, options } = widget;
  const { style, ...look } = useInputStyle(useLLTheme().widgetOption);
  const [typed, setTyped] = useState<Record<string, string>>({});
  const isOpen = canAnswer && !answer;
  const send = () =>
    submit({ numbers: Object.fromEntries(options.map(({ id }) => [id, Number(typed[id])])) });
  return (
    <>
      {options.map(option => (
        <Row key={option.id} option={option}>
          <TextInput
            {...look}
            aria-label={option.label}
            editable={isOpen}
            inputMode="numeric"
            maxLength={4}
            onChangeText={text => setTyped({ ...typed, [option.id]: toDigits(text) })}
            placeholder="–"
            style={[style, styles.input]}
            testID={`widgetNumber-${option.id}`}
            value={String(answer?.numbers?.[option.id] ?? typed[option.id] ?? '')}
          />
        </Row>
      ))}
      {answer ? (
        <WidgetNote text={getLabel(LABELS.engagementAnswerSent)} tone="info" />
      ) : (
        <LLButton
          disabled={!isOpen || !!pending || options.some(({ id }) => !typed[id])}
          onPress={send}
          testID="widgetSubmit"
          text={getLabel(LABELS.engagementSend)}
        />
      )}
    </>
  );
}

function NumberFollowUp({ widget: { answer, options } }: WidgetBodyProps) {
  const theme = useLLTheme();
  const isCorrect = ({ correct_number, id }: WidgetOption) =>
    answer?.numbers?.[id] === correct_number;
  const getColor = (option: WidgetOption) => {
    if (!answer) return theme.widgetOption;
    return isCorrect(option) ? theme.correct : theme.incorrect;
  };
  return (
    <>
      {options.map(option => (
        <Row
          key={option.id}
          note={
            answer &&
            getLabel(LABELS.engagementYourAnswer, { value: answer.numbers?.[option.id] ?? '–' })
          }
          option={option}
        >
          <View
            style={[
              styles.outcome,
              { backgroundColor: theme.widgetOption, borderColor: getColor(option) },
            ]}
          >
            <LLText variant="title">{option.correct_number ?? '–'}</LLText>
          </View>
        </Row>
      ))}
      <Verdict isCorrect={answer && options.every(isCorrect)} />
    </>
  );
}

export function LLNumberPredictionWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={NumberPrediction} caption={LABELS.engagementPrediction} />;
}

export function LLNumberPredictionFollowUpWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={NumberFollowUp} caption={LABELS.engagementResult} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flex: 1, alignItems: 'flex-start' },
  input: { width: 72, textAlign: 'center' },
  outcome: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 40,
    borderWidth: 1,
    borderRadius: Style.BORDER_RADIUS_L,
  },
});
