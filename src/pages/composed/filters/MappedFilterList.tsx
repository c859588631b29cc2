import { cloneElement, type ReactNode } from 'react';
import type { ElementProps } from '#/uikit/elements/types';
import { getBuiltElements } from '../builtElements';
import { ComposedFilterList, type FilterActions } from './ComposedFilterList';
import { ComposedFilterRadioList } from './ComposedFilterRadioList';

type MappedFilterListProps = ElementProps<{ actions?: FilterActions; title?: ReactNode }>;

export const INLINE_VARIANT = 'inline';

/** Renders a page's filter list as checkboxes or, in the inline variant, as radio buttons. */
export function MappedFilterList(props: MappedFilterListProps) {
  if (props.data?.$variant !== INLINE_VARIANT) return <ComposedFilterList {...props} />;
  const [title] = getBuiltElements<{ label: string; defaultLabel: string }>(props.title);
  return (
    <ComposedFilterRadioList
      {...props}
      action={props.actions?.['apply']?.action}
      title={title && cloneElement(title, { label: title.props.label || title.props.defaultLabel })}
    />
  );
}
