import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { AppDispatch, RootState } from '#/base/store';
import { trackCarouselPagination } from '#/components/trackClick';
import { ContentActions } from '#/content/actions';
import { ContentSelectors } from '#/content/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { Style } from '#/theme/Style';
import { getEmptyState } from '../getEmptyState';
import { getSectionProps, ROWS_PER_PAGE, takePrefetched } from './firstPage';
import { SectionWithBucketsPure, type SectionWithBucketsPureProps } from './SectionWithBucketsPure';
import { useHasNextPageError } from './useHasNextPageError';
import type { NextPage } from './usePageJumps';
import { type ReturnOptions, useUpdateOnReturn } from './useUpdateOnReturn';

interface SectionWithBucketsProps
  extends Pick<
    SectionWithBucketsPureProps,
    | 'section'
    | 'componentId'
    | 'componentName'
    | 'tabIndex'
    | 'showHero'
    | 'isSchedule'
    | 'noResults'
    | 'enableRefresh'
    | 'contentContainerStyle'
  > {
  /** Defaults to the section's content endpoint. */
  endpoint?: string;
}

const ANCHORS_PER_PAGE = 20;

/** On its own, so that the section isn't rendered each time a screen covers or uncovers it. */
function UpdateOnReturn(options: ReturnOptions) {
  useUpdateOnReturn(options);
  return null;
}

/** Connects a content section's page to the store. */
export function SectionWithBuckets({ endpoint, ...page }: SectionWithBucketsProps) {
  const { section } = page;
  const dispatch = useDispatch<AppDispatch>();
  const [getRows] = useState(ContentSelectors.makeGetSectionBucketsDenormalized);
  const { enableContinueWatching } = SupportedFeatures.dynamic;
  const buckets = useSelector((state: RootState) =>
    getRows(state, section, true, true, enableContinueWatching),
  );
  const record = useSelector((state: RootState) => ContentSelectors.getSection(state, section));
  const hasNextPageError = useHasNextPageError(record);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);

  const fetch = (isRefresh?: boolean) => {
    if (!isRefresh && takePrefetched(section)) return;
    const sectionProps = getSectionProps(Style.RESULTS_PER_BUCKET);
    dispatch(ContentActions.fetchContentRequest({ section, endpoint, isRefresh, sectionProps }));
  };
  const update = (onSuccess: () => void) => {
    const sectionProps = {
      ...getSectionProps(Style.RESULTS_PER_BUCKET),
      // As many anchors as there are.
      bucketShortcutsPerPage: Math.max(ANCHORS_PER_PAGE, record.bucketShortcuts.items?.length ?? 0),
    };
    const request = { section, endpoint, isUpdate: true, onSuccess, sectionProps };
    dispatch(ContentActions.fetchContentRequest(request));
  };
  const fetchNext = ({ bucketId, lastSeen, rpp = Style.RESULTS_PER_BUCKET }: NextPage) => {
    trackCarouselPagination({
      section,
      bucketId,
      resultPerPage: Style.RESULTS_PER_BUCKET,
      bucketPerPage: ROWS_PER_PAGE,
    });
    const sectionProps = { ...getSectionProps(rpp), lastSeen };
    dispatch(
      ContentActions.fetchContentNextPageRequest({ section, endpoint, bucketId, sectionProps }),
    );
  };

  return (
    <>
      <SectionWithBucketsPure
        {...page}
        background={record.background}
        buckets={buckets}
        bucketShortcuts={record.bucketShortcuts}
        canBucketFetchMore={id =>
          buckets.find(({ bucketId }) => bucketId === id)?.paging?.moreDataAvailable === true
        }
        canSectionFetchMore={record.paging.moreDataAvailable}
        fetch={fetch}
        fetchMoreAnchors={lastSeen =>
          dispatch(
            ContentActions.fetchContentBucketShortcutsRequest({
              section,
              sectionProps: { lastSeen, resultPerPage: ANCHORS_PER_PAGE },
            }),
          )
        }
        fetchNext={fetchNext}
        hasNextPageError={hasNextPageError}
        hasBackgroundVideo={record.sectionHasBackgroundVideo}
        heroes={record.heroes ?? undefined}
        heroLayout={record.heroLayout}
        isFetching={record.isFetching}
        isOffline={isOffline}
        noResults={getEmptyState(record.error, page.noResults)}
      />
      <UpdateOnReturn componentId={page.componentId} isOffline={isOffline} update={update} />
    </>
  );
}
