import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { toElements } from '../elements/builtElements';
import { parseToNumber } from '../elements/parseToNumber';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { ButtonList } from './ButtonList';

type ButtonListAttributes = ElementProps<{ buttons?: ReactNode; isScrollable?: boolean }>;

/** Renders a page's button list element. */
export function MappedButtonList(props: ButtonListAttributes) {
  const { context, style = {}, isScrollable, buttons } = pickProps(props);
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
      {toElements(buttons)}
    </ButtonList>
  );
}
