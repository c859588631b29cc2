import { isValidElement, type ReactNode } from 'react';
import { type BuiltElement, toElements } from '../../elements/builtElements';
import { isString } from '../../elements/guards';
import { parseToNumber } from '../../elements/parseToNumber';
import { pickProps } from '../../elements/pickProps';
import type { ElementProps } from '../../elements/types';
import { Hero, type HeroProps } from './Hero';

type HeroAttributes = ElementProps<
  Pick<HeroProps, 'artStyle' | 'image' | 'actions'> & { header?: BuiltElement; content?: ReactNode }
>;

const GUARDS = { artStyle: isString, header: isValidElement, image: isValidElement };

/** Renders a page's hero element. */
export function MappedHero(props: HeroAttributes) {
  const { context, style, artStyle, header, image, actions, content } = pickProps(props, GUARDS);
  return (
    <Hero
      actions={toElements(actions)}
      artStyle={artStyle}
      heading={header}
      image={image}
      minHeight={parseToNumber(style?.['minHeight'])}
      testID={`${context.key}-mapped-hero`}
    >
      {content}
    </Hero>
  );
}
