import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import type { Widget } from '../types';
import { OptionList } from './OptionList';
import type { WidgetBodyProps, WidgetProps } from './types';
import { Verdict } from './Verdict';
import { WidgetFrame } from './WidgetFrame';
import { WidgetNote } from './WidgetNote';

const isAnswerCorrect = ({ answer, options }: Widget) =>
  options.find(({ id }) => id === answer?.option_id)?.is_correct;

function Quiz(props: WidgetBodyProps) {
  const { canAnswer, widget } = props;
  return (
    <>
      <OptionList {...props} canAnswer={canAnswer && !widget.answer} />
      {widget.answer && <Verdict isCorrect={isAnswerCorrect(widget)} />}
    </>
  );
}

function Prediction(props: WidgetBodyProps) {
  return (
    <>
      <OptionList {...props} />
      {props.widget.answer && (
        <WidgetNote text={getLabel(LABELS.engagementAnswerSent)} tone="info" />
      )}
    </>
  );
}

function FollowUp(props: WidgetBodyProps) {
  return (
    <>
      <OptionList {...props} canAnswer={false} isOver />
      <Verdict isCorrect={isAnswerCorrect(props.widget)} />
    </>
  );
}

/** A vote can be changed until the time runs out. */
export function LLPollWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={OptionList} caption={LABELS.engagementPoll} />;
}

export function LLQuizWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={Quiz} caption={LABELS.engagementQuiz} />;
}

export function LLPredictionWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={Prediction} caption={LABELS.engagementPrediction} />;
}

export function LLPredictionFollowUpWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={FollowUp} caption={LABELS.engagementResult} />;
}
