import { useLabels } from '#/labels/useLabels';
import { isNumber, isOneOf, isString } from '../../elements/guards';
import { pickProps } from '../../elements/pickProps';
import type { ElementProps } from '../../elements/types';
import { ActionType, CollapsableText, type CollapsableTextProps } from './CollapsableText';

type CollapsableTextAttributes = ElementProps<
  CollapsableTextProps & { moreLabel?: string; lessLabel?: string }
>;

const GUARDS = {
  text: isString,
  expandNumberOfLines: (value: unknown) => isNumber(value) && value >= 0,
  type: isOneOf(...Object.values(ActionType)),
  lineHeightMultiplier: isNumber,
  moreLabel: isString,
  lessLabel: isString,
  moreText: isString,
  lessText: isString,
};

/** Renders a page's collapsable text element. */
export function MappedCollapsableText(props: CollapsableTextAttributes) {
  const { moreLabel = 'more', lessLabel = 'less', ...textProps } = pickProps(props, GUARDS);
  const labels = useLabels([moreLabel, lessLabel]);
  return (
    <CollapsableText
      lessText={labels[lessLabel]?.value}
      moreText={labels[moreLabel]?.value}
      testID="collapsable-text"
      {...textProps}
    />
  );
}
