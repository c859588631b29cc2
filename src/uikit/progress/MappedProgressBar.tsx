import { useDurationLabels } from '#/labels/useDurationLabels';
import { isNumber, isString } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { ProgressBar, type ProgressBarProps } from './ProgressBar';

type ProgressBarAttributes = ElementProps<
  Pick<ProgressBarProps, 'type' | 'fontSizeMultiplier'> & {
    /** Both in seconds. */
    progress?: number;
    duration?: number;
  }
>;

const GUARDS = {
  progress: isNumber,
  duration: isNumber,
  fontSizeMultiplier: isNumber,
  type: isString,
};
const MIN_PERCENT = 2;

/** Renders a page's progress bar element. */
export function MappedProgressBar(props: ProgressBarAttributes) {
  const {
    context,
    progress = 0,
    duration = 0,
    fontSizeMultiplier,
    type,
  } = pickProps(props, GUARDS);
  const times = { contentDuration: duration, watchProgress: progress };
  const shortText = useDurationLabels({
    ...times,
    options: { applyShorthand: true, applyRemaining: true },
  });
  const spokenText = useDurationLabels({
    ...times,
    options: { applyShorthand: false, applyRemaining: true },
  });
  return (
    <ProgressBar
      accessibilityLabel={spokenText || undefined}
      durationText={shortText}
      fontSizeMultiplier={fontSizeMultiplier}
      progress={Math.max(duration > 0 ? (progress / duration) * 100 : 0, MIN_PERCENT)}
      testID={`${context.key}-mapped-progress-bar`}
      type={type}
    />
  );
}
