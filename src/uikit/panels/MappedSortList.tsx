import { useContext } from 'react';
import { ComponentsContext } from '../context/ComponentsContext';
import { isBoolean, isString } from '../elements/guards';
import { pickProps, pickValid } from '../elements/pickProps';
import { toRecords } from '../elements/toRecords';
import type { CMSAction, ElementProps } from '../elements/types';
import { ELEMENT_TEXT_GUARDS, useOptionTexts } from '../elements/useElementText';
import { ActionType } from '../elements/vocabulary';
import { AnimatedSortList } from './animatedPanels';
import { SortList } from './SortList';
import type { SortItem } from './SortOption';
import type { PanelProps } from './types';

type Option = SortItem & { label?: string };

type SortListAttributes = ElementProps<
  Pick<PanelProps, 'title' | 'customWrapper'> & { options?: Option[]; action?: CMSAction }
>;

const OPTION_GUARDS = {
  ...ELEMENT_TEXT_GUARDS,
  field: isString,
  direction: isString,
  isActive: isBoolean,
};

/** Renders a page's sort panel. */
export function MappedSortList(props: SortListAttributes) {
  const { title, customWrapper, options, action, onAction } = pickProps(props);
  const { shouldShowSortPanel, closePanels, extraSideComponent } = useContext(ComponentsContext);
  const items = useOptionTexts(
    toRecords(options).map(option => pickValid<Option>(option, OPTION_GUARDS)),
  );
  const sort = ({ field, direction }: SortItem) =>
    onAction?.({
      type: ActionType.SORT,
      data: { ...action?.data, sort: field, sortDirection: direction },
    });
  return (
    <>
      {shouldShowSortPanel && extraSideComponent}
      <SortList
        animationWrapper={AnimatedSortList}
        closePanels={closePanels}
        customWrapper={customWrapper}
        onAction={sort}
        options={items}
        shouldShowSortPanel={shouldShowSortPanel}
        testID="sort-list"
        title={title}
      />
    </>
  );
}
