import { toElements } from '../elements/builtElements';
import { isNumber, isOneOf, isString } from '../elements/guards';
import { pickProps, pickValid } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { GridBlock, type GridBlockProps } from './GridBlock';

type GridBlockAttributes = ElementProps<Pick<GridBlockProps, 'elements' | 'type' | 'align'>>;

const POSITIONS = ['start', 'end', 'flex-start', 'flex-end', 'center'];
const LENGTHS = [
  ...['elementPaddingTop', 'gap', 'minHeight', 'maxWidth', 'borderRadius'],
  ...['marginEnd', 'marginTop', 'marginBottom'],
  ...['paddingTop', 'paddingBottom', 'paddingStart', 'paddingEnd'],
];
const GUARDS = {
  ...Object.fromEntries(LENGTHS.map(name => [name, isNumber])),
  type: isString,
  align: isOneOf(...POSITIONS, 'stretch', 'baseline'),
  justify: isOneOf(...POSITIONS, 'space-between', 'space-around', 'space-evenly'),
  flexWrap: isOneOf('wrap', 'nowrap', 'wrap-reverse'),
  flexDirection: isOneOf('row', 'column', 'row-reverse', 'column-reverse'),
  elementWidth: isString,
  borderInlineEnd: isString,
  backgroundColor: isString,
};

/** Renders a page's grid block element. Its style overrides attributes of the same name. */
export function MappedGridBlock(props: GridBlockAttributes) {
  const { elements, type, align, style } = pickProps(props, GUARDS);
  return (
    <GridBlock
      align={align}
      type={type}
      {...pickValid<GridBlockProps>(style, GUARDS)}
      elements={toElements(elements)}
    />
  );
}
