import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import type { ContentRow } from '#/content/types';
import { LanguageSelectors } from '#/labels/language/selectors';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { useRealm } from '#/theme/RealmContext';
import { LegacySearchActions } from '../../search/actions';
import { buildFilters, getSearchFilter } from '../../search/filters';
import { SearchSelectors } from '../../search/selectors';

/** Requests results in the app's language and within their parental restrictions. */
export function useSearchRequests() {
  const settings = useRealm()?.settings;
  const current = useSelector(SearchSelectors.getState);
  const locale = useSelector(LanguageSelectors.getLanguage);
  const hasParentalControl = useSelector(AuthenticationSelectors.getSessionUser)?.par;
  const facetFilters = hasParentalControl ? settings?.parentalRestrictionFacets : undefined;

  function search(query: string) {
    const filters = buildFilters(Date.now(), settings?.partitionSettings?.partitionSearchFacets);
    dispatch(LegacySearchActions.fetchSearchRequest({ query, filters, locale, facetFilters }));
  }

  function fetchNextPage({ bucketId, paging }: ContentRow) {
    dispatch(
      LegacySearchActions.fetchSearchNextPageRequest({
        query: current.query,
        filter: getSearchFilter(current.filters, bucketId),
        page: (paging?.page ?? 0) + 1,
        locale,
        facetFilters,
      }),
    );
  }

  return { search, fetchNextPage };
}
