import type { ContentListState, ContentState, Paging, SectionState } from './types';
import { ContentSection } from './vocabulary';

const firstPage: Paging = { lastSeen: null, moreDataAvailable: false };

export const sectionInitialState: SectionState = {
  bucketIds: [],
  bucketExids: [],
  bucketShortcuts: { items: [], paging: firstPage, isFetchingNext: false },
  error: false,
  heroes: [],
  heroLayout: null,
  // A section that was never requested counts as loading, so that its screen starts with a loader.
  isFetching: true,
  isFetchingNext: false,
  paging: firstPage,
  sectionHasBackgroundVideo: false,
};

export const eventsInitialState: ContentListState = {
  contentList: [],
  isFetching: false,
  error: false,
  isFetchingNext: false,
  paging: firstPage,
};

export const tagInitialState: ContentListState = { ...eventsInitialState, isFetching: true };

export const contentInitialState: ContentState = {
  buckets: {},
  contents: {},
  events: {},
  sections: {
    [ContentSection.BROWSE]: { ...sectionInitialState },
    [ContentSection.FAVOURITE]: { ...sectionInitialState },
    [ContentSection.HISTORY]: { ...sectionInitialState },
    [ContentSection.HOME]: { ...sectionInitialState },
    [ContentSection.NEWS]: { ...sectionInitialState },
    [ContentSection.PLAYLIST]: { ...sectionInitialState },
    [ContentSection.SCHEDULE]: { ...sectionInitialState },
  },
  tags: {},
};

/**
 * Checks own keys only: section names come from links, and plain objects inherit keys such as
 * "constructor".
 */
export function getSectionState({ sections }: ContentState, section: string): SectionState {
  const stored = Object.hasOwn(sections, section) ? sections[section] : undefined;
  return stored ?? sectionInitialState;
}
