import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { parseToNumber } from '../elements/parseToNumber';
import { pickProps } from '../elements/pickProps';
import type { ElementInputs } from '../elements/types';
import { ButtonList } from './ButtonList';

type ButtonListInputs = ElementInputs<{ buttons?: ReactNode; isScrollable?: boolean }>;

/** Renders a page's button list element. */
export function MappedButtonList(inputs: ButtonListInputs) {
  const { context, style = {}, isScrollable, buttons } = pickProps(inputs);
  return (
    <ButtonList
      gap={style['gap'] as ViewStyle['gap']}
      isScrollable={isScrollable}
      paddingBottom={parseToNumber(style['paddingBottom'])}
      paddingEnd={parseToNumber(style['paddingEnd'])}
      paddingStart={parseToNumber(style['paddingStart'])}
      paddingTop={parseToNumber(style['paddingTop'])}
      testID={`${context.key}-mapped-button-list`}
    >
      {buttons}
    </ButtonList>
  );
}
