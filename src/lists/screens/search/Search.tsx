import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Loader } from '#/components/Loader';
import { TOP_BAR_HIDDEN } from '#/navigation/presets';
import type { ImageSource } from '#/platform/image/types';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { hostedSearch } from '#/platform/search';
import { SearchSelectors } from '../../search/selectors';
import { PopularController } from './PopularController';
import { SearchInput } from './SearchInput';
import { SearchResults } from './SearchResults';
import type { SearchPlacement } from './SearchRows';
import { useSearchRequests } from './useSearchRequests';

interface SearchProps extends SearchPlacement {
  initialQuery?: string;
  isBottomTab?: boolean;
  tabIcon?: ImageSource;
}

function SearchPage({ componentId, initialQuery, isBottomTab, tabIcon, tabIndex }: SearchProps) {
  const { isFetching, query } = useSelector(SearchSelectors.getState);
  const { search } = useSearchRequests();
  const { top } = useSafeAreaInsets();
  // Until the box has searched for its initial text, the store still holds the previous results.
  const [isAwaitingSearch, setAwaitingSearch] = useState(!!(initialQuery || query));
  useEffect(() => hostedSearch.preload(), []);

  function renderContent() {
    if (isAwaitingSearch || (isFetching && query)) return <Loader />;
    if (!query) return <PopularController componentId={componentId} tabIndex={tabIndex} />;
    return <SearchResults componentId={componentId} icon={tabIcon} tabIndex={tabIndex} />;
  }

  return (
    <View style={[styles.fill, { paddingTop: top }]}>
      <SearchInput
        componentId={componentId}
        initialQuery={initialQuery}
        onSearch={text => {
          search(text);
          setAwaitingSearch(false);
        }}
        query={query}
        shouldShowBackButton={!isBottomTab}
      />
      <View style={styles.fill}>{renderContent()}</View>
    </View>
  );
}

SearchPage.options = TOP_BAR_HIDDEN;

/** Searches the hosted index. */
export const Search = withScreenWrapper(SearchPage, {
  testID: TestIDs.SEARCH_SCREEN,
  topbarGradient: false,
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
