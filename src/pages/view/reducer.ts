/*
 * Keeps pages by view key and follows them through loading, paging, tab choice and forms. A
 * request action raises a flag that its success or failure ends. Fetched content comes in through
 * `ViewTransformers`, while most other changes are laid over the stored page by `patchView`.
 */
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { ViewActionTypes as Types, type ViewActions } from './actions';
import { getViewId } from './getViewId';
import { DEFAULT_FLAGS, storeView, ViewTransformers } from './transformers';
import type { CMSView, FormTarget, ViewState, ViewTarget } from './types';

const initialState: ViewState = { data: null };

const NO_ERROR: CMSView = { error: false, failedRequest: undefined };

/**
 * Payloads name their page either as `viewType` and `viewId` or as `type` and `id`; both lead to
 * the same kind of key.
 */
const getKey = (target: ViewTarget | FormTarget): string =>
  'viewType' in target
    ? getViewId(target.viewType, target.viewId)
    : getViewId(target.type, target.id);

function patchView(state: ViewState, target: ViewTarget | FormTarget, change: CMSView): ViewState {
  const key = getKey(target);
  // The order counts: defaults fill the gaps, the stored page covers them and the change wins. A
  // page that isn't stored yet gets an entry this way.
  return storeView(state, key, { ...DEFAULT_FLAGS, ...state.data?.[key], ...change });
}

export function viewReducer(state: ViewState = initialState, action: AppAction): ViewState {
  const { type, payload } = action as ActionOf<typeof ViewActions>;
  switch (type) {
    case Types.EMPTY:
      return initialState;
    case Types.RESET_VIEW_BY_ID:
      return storeView(state, getKey(payload), DEFAULT_FLAGS);
    case Types.FETCH_REQUEST:
      // Built from the defaults alone, so nothing of the stored page is carried into this entry,
      // unlike in an update.
      return storeView(state, getKey(payload), { ...DEFAULT_FLAGS, isFetching: true });
    case Types.UPDATE_REQUEST:
      return patchView(state, payload, {
        ...NO_ERROR,
        // A next page that is on its way is dropped.
        isFetchingNext: false,
        isUpdating: true,
        requestedUrl: payload.newUrl,
      });
    case Types.FETCH_SUCCESS:
    case Types.UPDATE_SUCCESS:
      return ViewTransformers.normalize(payload, state);
    case Types.FETCH_NEXT_REQUEST:
      // Asking for a next page also forgets an earlier failure.
      return patchView(state, payload, { ...NO_ERROR, isFetchingNext: true });
    case Types.FETCH_NEXT_SUCCESS:
      return ViewTransformers.normalizeNext(payload, state);
    case Types.FETCH_FAILURE:
      // The same action reports a failed fetch, update or next page, so all three flags are
      // lowered, whichever was raised.
      return patchView(state, payload, {
        error: true,
        failedRequest: payload,
        isFetching: false,
        isFetchingNext: false,
        isUpdating: false,
      });
    case Types.SELECT_TAB:
      return patchView(state, payload, { selectedTab: payload.tab });
    case Types.UPDATE_ELEMENT: {
      const { newAttributes } = payload;
      const elements = ViewTransformers.updateElementAttributes(payload, state, newAttributes);
      // Without elements to store, the page is patched with no change of its own.
      return patchView(state, payload, elements ? { elements } : {});
    }
    case Types.FORM_SUBMIT_REQUEST:
      return patchView(state, payload, { isFormLoading: true });
    case Types.FORM_SUBMIT_SUCCESS:
      // Drops the rejected input and renews `fetchedAt`, although no new elements come with this
      // action.
      return patchView(state, payload, {
        isFormLoading: false,
        isFormSuccess: true,
        fetchedAt: Date.now(),
        rejectedFormData: undefined,
      });
    case Types.FORM_SUBMIT_FAILURE:
      return patchView(state, payload, {
        isFormLoading: false,
        isFormError: true,
        rejectedFormData: payload.formData,
      });
    case Types.FORM_SUBMIT_RESET:
      // `rejectedFormData` isn't touched, so the rejected input outlives the reset.
      return patchView(state, payload, { isFormSuccess: false, isFormError: false });
    default:
      // Returning the same object tells Redux that nothing changed.
      return state;
  }
}
