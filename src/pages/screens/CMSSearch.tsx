import { useDispatch } from 'react-redux';
import { Environment } from '#/base/buildConfig';
import { DeviceInfo } from '#/base/DeviceInfo';
import { getEnvironment } from '#/base/environment';
import type { AppDispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ViewType } from '#/content/pageVocabulary';
import { settings } from '#/platform/settings';
import { withQuery } from '../handlers/pageUrls';
import { ViewActions } from '../view/actions';
import { ContentManagementScreen } from './ContentManagementScreen';
import { createPageScreen } from './createPageScreen';

interface SearchScreenProps {
  componentId?: string;
  initialQuery?: string;
  facet?: string | string[];
  sort?: string;
  sortDirection?: string;
}

const type = ViewType.SEARCH;

function getSearchRoot(): string {
  const environment = getEnvironment();
  return settings.searchPageRoots[environment === Environment.E2E ? 'development' : environment];
}

export function SearchScreen({
  componentId,
  initialQuery,
  facet,
  sort,
  sortDirection,
}: SearchScreenProps) {
  const dispatch = useDispatch<AppDispatch>();
  const fetchView = () => {
    const urlOverride = withQuery(`${getSearchRoot()}/search`, {
      facet: facet || undefined,
      query: initialQuery || undefined,
      sort: sort || undefined,
      sortDirection: sortDirection || undefined,
    });
    dispatch(ViewActions.fetch({ id: type, type, urlOverride, timezone: DeviceInfo.timezone }));
  };
  return (
    <ContentManagementScreen
      componentId={componentId}
      fetchView={fetchView}
      id={type}
      type={type}
    />
  );
}

export const CMSSearch = createPageScreen(SearchScreen, {
  testID: TestIDs.CMS_SEARCH_SCREEN,
  topbarGradient: false,
  topbarOverlay: false,
});
