import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { DeviceInfo } from '#/base/DeviceInfo';
import type { AppDispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { replaceApiVersion } from '#/content/endpoints';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { uppercase } from '#/labels/uppercase';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import type { ImageSource } from '#/platform/image/types';
import { http } from '#/realm/DependencyManager';
import { Style } from '#/theme/Style';
import { withAttributes } from '../engine/elements';
import { withQuery } from '../handlers/pageUrls';
import { ViewActions } from '../view/actions';
import type { CMSView } from '../view/types';
import { useOwnView } from '../view/useOwnView';
import { ContentManagementScreen } from './ContentManagementScreen';
import { createPageScreen } from './createPageScreen';

interface GridScreenProps {
  componentId?: string;
  facet?: string | string[];
  sort?: string;
  sortDirection?: string;
  gridViewConfigId?: ContentId;
  /** The grid configuration that the user switched to. */
  selectedTab?: string;
  tabIcon?: ImageSource;
  tabIconName?: string;
  /** The grid was opened by its id, so only the response has a title for it. */
  usesPageTitle?: boolean;
}

const type = ViewType.GRID;

/** While another tab loads or after it failed, the last grid stays on screen with its tabs. */
function useShownPage(view: CMSView | undefined): CMSView | undefined {
  const [loaded, setLoaded] = useState<CMSView>();
  if (view?.elements && view.elements !== loaded?.elements) setLoaded(view);
  if (view?.elements || !loaded) return view;
  // The filter and sort lists would act on the previous tab.
  const elements = loaded.elements?.map(element =>
    element.$zone === 'sidebar' ? withAttributes(element, { options: [] }) : element,
  );
  return {
    ...loaded,
    elements,
    error: view?.error,
    failedRequest: undefined,
    isUpdating: !view?.error,
  };
}

/** Shows the page's title in the top bar, unless a hero already does. */
function useTopBarTitle(componentId: string | undefined, page: CMSView | undefined): void {
  const hasHero = page?.elements?.some(({ $zone }) => $zone === 'hero');
  const title = page?.metadata?.pageTitle;
  const text = hasHero ? '' : title && uppercase(title);
  useEffect(() => {
    if (!componentId || text === undefined) return;
    NavigationWrapper.mergeOptions(componentId, { topBar: { title: { text } } });
  }, [componentId, text]);
}

export function GridScreen(props: GridScreenProps) {
  const { componentId, facet, sort, sortDirection, selectedTab, tabIcon, tabIconName } = props;
  const dispatch = useDispatch<AppDispatch>();
  const gridViewConfigId = selectedTab || props.gridViewConfigId || undefined;
  const id = gridViewConfigId ?? type;

  const fetchView = () => {
    const urlOverride = withQuery(`${replaceApiVersion(http().baseUrl, 'v1')}/view/content-grid`, {
      facet: facet || undefined,
      sort: sort || undefined,
      sortDirection: sortDirection || undefined,
      gridViewConfigId,
      rpp: Style.GRID_RESULTS_PER_PAGE,
    });
    dispatch(ViewActions.fetch({ id, type, urlOverride, timezone: DeviceInfo.timezone }));
  };
  const page = useShownPage(useOwnView({ componentId, id, type }, fetchView));
  useTopBarTitle(props.usesPageTitle ? componentId : undefined, page);

  return (
    <ContentManagementScreen
      componentId={componentId}
      fetchView={fetchView}
      id={id}
      noResults={{ icon: tabIconName, iconImageSource: tabIcon }}
      page={page}
      selectedTab={String(id)}
      type={type}
    />
  );
}

export const CMSGrid = createPageScreen(GridScreen, { testID: TestIDs.CMS_GRID_SCREEN });
