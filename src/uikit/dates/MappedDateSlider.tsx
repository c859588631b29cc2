import { isElements } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { DateSlider, type DateSliderProps } from './DateSlider';

const GUARDS = { back: isElements, text: isElements, forward: isElements };

/** Renders a page's date slider element. */
export function MappedDateSlider(props: ElementProps<DateSliderProps>) {
  const { back, text, forward } = pickProps(props, GUARDS);
  return <DateSlider back={back} forward={forward} text={text} />;
}
