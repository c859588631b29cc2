import type { ReactNode } from 'react';
import { isElements, isTextOrElement } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { SectionHeader } from './SectionHeader';

const GUARDS = { title: isTextOrElement, buttonList: isElements };

/** Renders a page's section header element. */
export function MappedSectionHeader(
  props: ElementProps<{ title?: string; buttonList?: ReactNode }>,
) {
  const { title, buttonList } = pickProps(props, GUARDS);
  return <SectionHeader buttons={buttonList} title={title} />;
}
