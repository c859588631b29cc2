import type { ContentId, Paging } from '#/content/types';
import type { CMSElement } from '#/uikit/elements/types';

/** The facets returned by a page's first load. */
export interface AvailableFacets {
  facets?: Record<string, string[]>;
  preserve?: boolean;
}

export interface ViewMetadata {
  pageTitle?: string;
  accessibilityTags?: string[];
}

/** A page as the API describes it, after validation. */
export interface ViewPage {
  elements?: CMSElement[];
  metadata?: ViewMetadata;
  /** The item count of each fetched page, in order. */
  fetchedPageSizes?: number[];
  initialAvailableFacets?: AvailableFacets;
  /** Shown by a card list that has no results of its own. */
  fallbackCards?: CMSElement[];
}

export interface ViewFlags {
  error: boolean;
  isInitial: boolean;
  isFetching: boolean;
  isFetchingNext: boolean;
  /** The page is being refetched while its old content stays in the store. */
  isUpdating: boolean;
  isFormLoading: boolean;
  isFormSuccess: boolean;
  isFormError: boolean;
}

export interface CMSView extends ViewPage, Partial<ViewFlags> {
  /** When a form was last submitted. */
  fetchedAt?: number;
  selectedTab?: string;
  /** The request behind `error`, so that it can be retried. */
  failedRequest?: ViewRequest;
  /** The form that the API refused, so that the user needn't fill it in again. */
  rejectedFormData?: Record<string, unknown>;
  /** The URL of the latest update. It differs from `sourceUrl` until that update succeeds. */
  requestedUrl?: string;
  /** The URL of the update that returned `elements`. */
  sourceUrl?: string;
}

export interface ViewState {
  /** By view key. */
  data: Record<string, CMSView> | null;
}

export interface ViewTarget {
  type: string;
  id?: ContentId;
}

export interface FetchViewRequest extends ViewTarget {
  timezone: string;
  urlOverride?: string;
  extraParams?: Record<string, string>;
}

export interface UpdateViewRequest extends ViewTarget {
  timezone: string;
  newUrl?: string;
  extraParams?: Record<string, string>;
}

/** The attributes of a list that is paged: by cursor (`paging`) or by URL (`newUrl`). */
export interface ListAttributes {
  /** The kind of list, a `ViewType` value. */
  type?: string;
  id?: ContentId;
  tab?: string;
  paging?: Partial<Paging>;
  newUrl?: string;
}

export interface NextPageRequest extends ViewTarget {
  timezone: string;
  attributes: ListAttributes;
  rpp?: number;
  seriesId?: ContentId;
}

export type ViewRequest = FetchViewRequest | UpdateViewRequest | NextPageRequest;

export interface ViewResponse extends ViewPage {
  id?: ContentId;
  /** The view type. */
  viewTemplate: string;
}

export interface NextPageContext extends Pick<NextPageRequest, 'attributes' | 'id' | 'seriesId'> {
  viewTemplate: string;
}

export interface NextPageResponse extends NextPageContext {
  newElements: CMSElement[];
}

export interface FormTarget {
  viewType: string;
  viewId?: ContentId;
}

export interface FormRequest extends FormTarget {
  url: string;
  formData: Record<string, unknown>;
}

export interface ElementUpdate extends FormTarget {
  /** Identifies the element: the first of this type, with this `id` attribute if one is given. */
  elementType: string;
  elementId?: ContentId;
  newAttributes: Record<string, unknown>;
}
