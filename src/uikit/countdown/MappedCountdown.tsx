import { type ReactNode, useState } from 'react';
import { useLabels } from '#/labels/useLabels';
import { toTwoDigits } from '../dates/durations';
import { toElements } from '../elements/builtElements';
import { getScale } from '../elements/getScale';
import { isText } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { Countdown } from './Countdown';
import { getTimeParts } from './getTimeParts';
import { useCountdownClock } from './useCountdownClock';

type CountdownAttributes = ElementProps<{
  /** ISO 8601, or milliseconds since the epoch. */
  targetDate?: string | number;
  /** Emitted once when the target has passed. */
  action?: CMSAction;
  /** Replace the countdown when the target has passed. */
  elements?: ReactNode;
}>;

const GUARDS = { targetDate: isText };
const UNITS = ['day', 'hour', 'minute', 'second'] as const;
const LABEL_KEYS = UNITS.flatMap(unit => [unit, `${unit}s`] as const);

/** Renders a page's countdown element. */
export function MappedCountdown(props: CountdownAttributes) {
  const { targetDate = Number.NaN, action, elements, onAction, style } = pickProps(props, GUARDS);
  const labels = useLabels(LABEL_KEYS);
  const target = new Date(targetDate).getTime();
  const [isExpired, setExpired] = useState(() => target <= Date.now());
  const now = useCountdownClock(target, () => {
    setExpired(true);
    if (action) onAction?.(action);
  });
  if (isExpired) return toElements(elements);
  if (Number.isNaN(target)) return null;

  const counts = getTimeParts(new Date(target), now);
  const timeParts = UNITS.filter(unit => unit !== 'day' || counts.days > 0).map(unit => {
    const count = counts[`${unit}s`];
    return {
      value: unit === 'day' ? String(count) : toTwoDigits(count),
      label: labels[count === 1 ? unit : (`${unit}s` as const)].value,
    };
  });
  return <Countdown fontSizeMultiplier={getScale(style?.['size'])} timeParts={timeParts} />;
}
