import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import type { CMSAction, ElementProps } from '#/uikit/elements/types';

export type BuiltElement<Attributes = object> = ReactElement<
  Partial<ElementProps<{ action: CMSAction } & Attributes>>
>;

/** The built elements in an attribute that holds one or several. */
export const getBuiltElements = <Attributes>(slot: ReactNode): BuiltElement<Attributes>[] =>
  [slot].flat().filter(isValidElement) as BuiltElement<Attributes>[];

/** A title's elements, which screen readers can jump to. */
export const getHeadings = (title: ReactNode): ReactElement[] =>
  getBuiltElements<{ isHeading: boolean }>(title).map(text =>
    cloneElement(text, { isHeading: true }),
  );
