import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { StyledButton } from '#/components/StyledButton';
import { isRecord } from '#/lib/isRecord';
import { Style } from '#/theme/Style';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import { ComponentsContext, type FilterState } from '#/uikit/context/ComponentsContext';
import type { CMSAction, ElementProps } from '#/uikit/elements/types';
import type { ElementText } from '#/uikit/elements/useElementText';
import { ActionType } from '#/uikit/elements/vocabulary';
import { withActionData } from '../../engine/elements';
import { getBuiltElements } from '../builtElements';
import { getPageText } from '../getPageText';
import type { ComposedFilterProps } from './ComposedFilter';
import { OptionScroll } from './OptionScroll';

export type FilterActions = Record<string, ElementText & { action?: CMSAction }>;

type ComposedFilterListProps = ElementProps<{ filters?: ReactNode; actions?: FilterActions }>;

const withoutEmptyFacets = (facets: [string, string[]][]): FilterState =>
  Object.fromEntries(facets.filter(([, values]) => values.length));

function getActiveFacets(filters: ReactNode): FilterState {
  return withoutEmptyFacets(
    getBuiltElements<ComposedFilterProps>(filters).map(
      ({ props: { filterKey = '', options = [] } }) => [
        filterKey,
        options.flatMap(({ isActive, value }) => (isActive && value ? [value] : [])),
      ],
    ),
  );
}

/** Several facets with any number of values each, applied together. */
export function ComposedFilterList({ filters, actions, onAction }: ComposedFilterListProps) {
  const { filterState = {}, setFilterState, closePanels } = useContext(ComponentsContext);

  // One update for all sections: separate ones would each start from the same selection.
  const selectActive = useEffectEvent(() =>
    setFilterState?.({ ...getActiveFacets(filters), ...filterState }),
  );
  useEffect(() => selectActive(), []);

  const press = (action?: CMSAction) => {
    if (action?.type === ActionType.CLEAR_FILTERS) {
      setFilterState?.({});
      onAction?.(action);
    } else if (action?.type === ActionType.APPLY_FILTER) {
      onAction?.(
        withActionData(action, { facets: withoutEmptyFacets(Object.entries(filterState)) }),
      );
    } else {
      return;
    }
    closePanels?.();
  };

  return (
    <>
      <OptionScroll>
        <View style={styles.sections}>{filters}</View>
      </OptionScroll>
      <View style={styles.buttons}>
        {Object.entries(isRecord(actions) ? actions : {}).map(([name, entry]) => (
          <View key={name} style={styles.button}>
            <StyledButton
              isSmall
              onPress={() => press(entry.action)}
              testID={`filter-${name}`}
              text={getPageText(entry)}
              type={
                entry.action?.type === ActionType.CLEAR_FILTERS
                  ? ButtonType.SECONDARY
                  : ButtonType.PRIMARY
              }
            />
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sections: { gap: Style.GUTTER_SMALL },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER,
    marginTop: Style.GUTTER,
  },
  button: { flex: 1 },
});
