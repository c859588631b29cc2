import type { ReactNode } from 'react';
import { isElements, isString } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { useElementText } from '../elements/useElementText';
import { ActionType } from '../elements/vocabulary';
import { Search } from './Search';

type SearchAttributes = ElementProps<{
  value?: string;
  placeholder?: string;
  placeholderLabel?: string;
  buttonList?: ReactNode;
  action?: CMSAction<{ url?: string }>;
}>;

const GUARDS = {
  value: isString,
  placeholder: isString,
  placeholderLabel: isString,
  buttonList: isElements,
};

/** Renders a page's search element. */
export function MappedSearch(props: SearchAttributes) {
  const { value, placeholder, placeholderLabel, buttonList, action, onAction } = pickProps(
    props,
    GUARDS,
  );
  const onChange = (query: string) => {
    if (action?.data)
      onAction?.({ type: ActionType.SEARCH, data: { url: action.data.url, query } });
  };
  return (
    <Search
      buttonList={buttonList}
      defaultValue={value}
      onChange={onChange}
      placeholder={useElementText({ text: placeholder, label: placeholderLabel })}
    />
  );
}
