import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { WidgetNote } from './WidgetNote';

/** Whether the user was right; undefined if they gave no answer. */
export function Verdict({ isCorrect }: { isCorrect?: boolean }) {
  if (isCorrect === undefined) return <WidgetNote text={getLabel(LABELS.engagementNotAnswered)} />;
  return isCorrect ? (
    <WidgetNote text={getLabel(LABELS.engagementCorrect)} tone="correct" />
  ) : (
    <WidgetNote text={getLabel(LABELS.engagementIncorrect)} tone="incorrect" />
  );
}
