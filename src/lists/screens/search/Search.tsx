import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Loader } from '#/components/Loader';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { TOP_BAR_HIDDEN } from '#/navigation/presets';
import type { ImageSource } from '#/platform/image/types';
import { navigation } from '#/platform/navigation';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { hostedSearch } from '#/platform/search';
import { searchInitialState } from '../../search/reducer';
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
  const current = useSelector(SearchSelectors.getState);
  const { search } = useSearchRequests();
  const { top } = useSafeAreaInsets();
  const [query, setQuery] = useState(initialQuery || current.query);
  // Until the box has searched for its initial text, the store still holds the previous results.
  const [isAwaitingSearch, setAwaitingSearch] = useState(!!query);
  // The store holds one search, which another search screen may have replaced.
  const isOwn = current.query === query;
  useEffect(() => hostedSearch.preload(), []);

  const restore = useEffectEvent(() => {
    if (!isOwn && !isAwaitingSearch) search(query);
  });
  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      componentDidAppear: () => restore(),
    });
    return () => subscription.remove();
  }, [componentId]);
  const isPurged = current === searchInitialState;
  useDidUpdateEffect(() => {
    if (isPurged) setQuery('');
  }, [isPurged]);

  function renderContent() {
    if (!query) return <PopularController componentId={componentId} tabIndex={tabIndex} />;
    if (isAwaitingSearch || current.isFetching || !isOwn) return <Loader />;
    return <SearchResults componentId={componentId} icon={tabIcon} tabIndex={tabIndex} />;
  }

  return (
    <View style={[styles.fill, { paddingTop: top }]}>
      <SearchInput
        componentId={componentId}
        onSearch={text => {
          setQuery(text);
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
