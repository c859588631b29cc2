import type { CMSElement } from '#/uikit/elements/types';
import { ElementType } from '#/uikit/elements/vocabulary';
import { getAction, getAttributes, isElement, withAttributes } from '../engine/elements';
import type { ElementTransformer } from '../engine/types';

export const DateSliderStepType = { DAY: 0, WEEK: 1, MONTH: 2, YEAR: 3 } as const;
export type DateSliderStepType = (typeof DateSliderStepType)[keyof typeof DateSliderStepType];

/** The start, in UTC, of the period that lies `offset` steps from the date's. */
export function getPeriodStart(date: Date, step: DateSliderStepType, offset = 0): Date {
  const [year, month, day] = [date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()];
  const starts = {
    [DateSliderStepType.DAY]: Date.UTC(year, month, day + offset),
    [DateSliderStepType.WEEK]: Date.UTC(year, month, day + 7 * offset),
    [DateSliderStepType.MONTH]: Date.UTC(year, month + offset, 1),
    [DateSliderStepType.YEAR]: Date.UTC(year + offset, 0, 1),
  };
  return new Date(starts[step]);
}

/** The API's format for the start of a period, such as 2024-02-01T00:00:00. */
export const toFromParam = (date: Date): string => date.toISOString().replace(/\.\d+Z$/, '');

/** Fills a date slider with the period shown and points its arrows at the neighbouring ones. */
export function makeDateSliderTransformer(
  date: Date,
  step: DateSliderStepType,
): ElementTransformer {
  const aim = (arrow: CMSElement | undefined, offset: number) => {
    if (arrow?.$type !== ElementType.BUTTON) return arrow;
    const data = { from: toFromParam(getPeriodStart(date, step, offset)) };
    return withAttributes(arrow, { action: { ...getAction(arrow), data } });
  };
  const title = getPeriodStart(date, step).toISOString().replace('Z', '');
  return (slider, transformers) => {
    const { back, forward, text } =
      getAttributes<Record<'back' | 'forward' | 'text', CMSElement>>(slider);
    const isBlank = isElement(text) && !text.attributes?.['text'];
    return {
      element: withAttributes(slider, {
        back: aim(back, -1),
        forward: aim(forward, 1),
        text: isBlank ? withAttributes(text, { text: title }) : text,
      }),
      transformers,
    };
  };
}
