import { type ReactNode, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { isDeepEqual } from '#/lib/isDeepEqual';
import { isRecord } from '#/lib/isRecord';
import { Button } from '../buttons/Button';
import { ButtonType } from '../buttons/ButtonType';
import { ComponentsContext, type FilterState } from '../context/ComponentsContext';
import { toElements } from '../elements/builtElements';
import { isEmpty } from '../elements/isEmpty';
import { pickProps, pickValid } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { ELEMENT_TEXT_GUARDS, type ElementText, useElementText } from '../elements/useElementText';
import { HoverWrapper } from '../hover/HoverWrapper';
import { AnimatedFilterList } from './animatedPanels';
import { FilterList } from './FilterList';
import type { PanelProps } from './types';

type FilterListAttributes = ElementProps<
  Pick<PanelProps, 'title' | 'customWrapper'> & {
    filters?: ReactNode;
    actions?: { apply?: { action?: CMSAction }; reset?: ElementText & { action?: CMSAction } };
  }
>;

const GUARDS = { actions: isRecord };

/** Renders a page's filter panel. It filters live: every change of the selection emits an action. */
export function MappedFilters(props: FilterListAttributes) {
  const { title, filters, customWrapper, actions = {}, onAction } = pickProps(props, GUARDS);
  const { filterState, setFilterState, closePanels, shouldShowFilterPanel, extraSideComponent } =
    useContext(ComponentsContext);
  const { apply, reset } = actions;
  const resetText = useElementText(pickValid(reset, ELEMENT_TEXT_GUARDS));

  const emit = useEffectEvent((facets: FilterState) => {
    if (isEmpty(facets)) {
      if (reset?.action) onAction?.(reset.action);
    } else if (apply?.action) {
      onAction?.({ ...apply.action, data: { ...apply.action.data, facets } });
    }
  });
  const emitted = useRef<FilterState>(undefined);
  useEffect(() => {
    // Compares contents: a host that passes a new `{}` on every render would otherwise loop.
    if (filterState && !isDeepEqual(filterState, emitted.current)) emit(filterState);
    emitted.current = filterState;
  }, [filterState]);

  const resetButton = isRecord(reset) && (
    <HoverWrapper style={styles.fullWidth}>
      <Button
        disabled={isEmpty(filterState)}
        fullWidth
        onPress={() => setFilterState?.({})}
        text={resetText}
        type={ButtonType.SECONDARY}
      />
    </HoverWrapper>
  );
  return (
    <>
      {shouldShowFilterPanel && extraSideComponent}
      <FilterList
        animationWrapper={AnimatedFilterList}
        customWrapper={customWrapper}
        filters={toElements(filters)}
        handleClose={closePanels}
        resetButton={resetButton}
        shouldShowFilterPanel={shouldShowFilterPanel}
        testID="filter-list"
        title={title}
      />
    </>
  );
}

const styles = StyleSheet.create({ fullWidth: { width: '100%' } });
