/*
 * Computes the state that follows from an API response. `normalize` stores a whole page, and
 * `normalizeNext` stores elements that a `NextPageNormalizer` has already merged with the current
 * ones. `byCursor` builds normalizers that find their list by type, id and tab and append content
 * items, while `byAction` builds those that find it by its next action and append elements. Each
 * looks up the view by its `getViewId` key, so a response and its request must agree on type and
 * id.
 */
import { sumArray } from '#/lib/arrays';
import { isRecord } from '#/lib/isRecord';
import type { CMSElement } from '#/uikit/elements/types';
import { ActionType } from '#/uikit/elements/vocabulary';
import {
  findElement,
  getAttributes,
  getNextAction,
  replaceElement,
  withAttributes,
} from '../engine/elements';
import { appendEntries, appendPage, getEntries } from './appendPage';
import { getViewId } from './getViewId';
import { sanitizeItems, sanitizePage, sanitizePaging } from './sanitizePage';
import type {
  CMSView,
  ElementUpdate,
  ListAttributes,
  NextPageContext,
  NextPageResponse,
  ViewFlags,
  ViewResponse,
  ViewState,
} from './types';

export const DEFAULT_FLAGS: ViewFlags = {
  error: false,
  isInitial: true,
  isFetching: false,
  isFetchingNext: false,
  isUpdating: false,
  isFormLoading: false,
  isFormSuccess: false,
  isFormError: false,
};

/** Returns the view's elements with the next page of one list appended. */
export type NextPageNormalizer = (
  response: unknown,
  context: NextPageContext,
  state: ViewState,
) => CMSElement[];

/**
 * Also works while `data` is null, since spreading null adds nothing. The other views keep their
 * identity.
 */
export const storeView = (state: ViewState, key: string, view: CMSView): ViewState => ({
  data: { ...state.data, [key]: view },
});

const getElements = (state: ViewState, { viewTemplate, id }: NextPageContext): CMSElement[] =>
  state.data?.[getViewId(viewTemplate, id)]?.elements ?? [];

/**
 * Only top-level elements in the `list` zone count towards page sizes.
 */
const countEntries = (elements: CMSElement[] = []): number =>
  sumArray(elements.filter(({ $zone }) => $zone === 'list').map(list => getEntries(list).length));

function normalize({ id, viewTemplate, ...page }: ViewResponse, state: ViewState): ViewState {
  const key = getViewId(viewTemplate, id);
  const stored = { ...DEFAULT_FLAGS, ...state.data?.[key] };
  const { isFormLoading, isFormSuccess, isFormError, requestedUrl } = stored;
  // The order decides what wins. Flags start from their defaults, which clears `error` and the
  // fetching flags, but the form's state and the selected tab are carried over. The page comes
  // after them, so page sizes it brings replace the counted one. The facets come last, because
  // those of the first load must outlive later, filtered pages. `failedRequest` isn't carried
  // over.
  return storeView(state, key, {
    ...DEFAULT_FLAGS,
    isInitial: false,
    isFormLoading,
    isFormSuccess,
    isFormError,
    fetchedAt: stored.fetchedAt,
    rejectedFormData: stored.rejectedFormData,
    selectedTab: stored.selectedTab,
    requestedUrl,
    sourceUrl: requestedUrl,
    fetchedPageSizes: [countEntries(page.elements)],
    ...page,
    initialAvailableFacets: stored.initialAvailableFacets ?? page.initialAvailableFacets,
  });
}

function normalizeNext(response: NextPageResponse, state: ViewState): ViewState {
  const key = getViewId(response.viewTemplate, response.id);
  const stored = state.data?.[key];
  // The view may be gone by now; a next page alone can't recreate it.
  if (!stored) return state;
  // `newElements` holds old and new entries together, so the difference is the size of this page.
  // If `a, b` is stored and `b, c` arrives, the merged list has 3 entries and 3 - 2 = 1 is
  // recorded.
  const added = countEntries(response.newElements) - countEntries(stored.elements);
  return storeView(state, key, {
    ...stored,
    elements: response.newElements,
    fetchedPageSizes: [...(stored.fetchedPageSizes ?? []), added],
    isFetchingNext: false,
  });
}

/** For lists of content items, whose endpoints each name the items differently. */
const byCursor =
  (...fields: string[]): NextPageNormalizer =>
  (response, context, state) => {
    const body = isRecord(response) && isRecord(response['videos']) ? response['videos'] : response;
    const page = isRecord(body) ? body : {};
    // Takes the first field that holds an array, even an empty one, so a last page without items
    // isn't an error.
    const items = fields.map(field => page[field]).find(Array.isArray);
    if (!items) throw new Error('The next page has no items');

    const elements = getElements(state, context);
    // The id alone isn't enough: a season list and a related list in one view can share it.
    const list = elements.find(element => {
      const { id, tab, type } = getAttributes<ListAttributes>(element);
      const wanted = context.attributes;
      return (
        element.$zone === 'list' && type === wanted.type && id === wanted.id && tab === wanted.tab
      );
    });
    // The cursor has moved on if the same page was requested twice.
    const cursor = getAttributes<ListAttributes>(list).paging?.lastSeen;
    // Returning the elements unchanged makes a late or repeated page harmless: if the list has
    // moved from `c1` to `c2`, a response to `c1` adds nothing.
    if (!list || cursor !== context.attributes.paging?.lastSeen) return elements;
    const paging = sanitizePaging(page['paging']);
    return replaceElement(elements, list, appendEntries(list, sanitizeItems(items), { paging }));
  };

/** For lists of elements, whose next page is a page itself. */
const byAction =
  (actionType: string): NextPageNormalizer =>
  (response, context, state) => {
    const elements = getElements(state, context);
    // The list is recognised by its next action alone; the attributes in the request aren't
    // compared.
    const list = findElement(elements, element => getNextAction(element)?.type === actionType);
    return list ? appendPage(elements, list, sanitizePage(response).elements) : elements;
  };

function updateElementAttributes(
  { viewType, viewId, elementType, elementId }: ElementUpdate,
  state: ViewState,
  newAttributes: Record<string, unknown>,
): CMSElement[] | undefined {
  // Undefined if the view isn't stored or no element matches, in which case the result is
  // undefined too.
  const elements = state.data?.[getViewId(viewType, viewId)]?.elements;
  const element = findElement(
    elements,
    ({ $type, attributes }) =>
      $type === elementType && (elementId === undefined || attributes?.['id'] === elementId),
  );
  return element && replaceElement(elements, element, withAttributes(element, newAttributes));
}

export const ViewTransformers = {
  normalize,
  normalizeNext,
  normalizePlaylist: byCursor('vods'),
  normalizeRelatedContent: byCursor('contentItems', 'items', 'vods'),
  normalizeReview: byAction(ActionType.REVIEWCARD_PAGE_NEXT),
  normalizeSearch: byAction(ActionType.CARDLIST_PAGE_NEXT),
  normalizeSeason: byCursor('episodes'),
  normalizeSeries: byCursor('seasons'),
  updateElementAttributes,
};
