/*
 * Defines the actions that move a stored page through fetching, updating, paging, tab choice,
 * element changes and form submission. The creators only wrap their payload; the view reducer
 * derives its action types from `ViewActions`, so changing a payload here changes what it may
 * read.
 */
import { createAction } from '#/base/createAction';
import type {
  ElementUpdate,
  FetchViewRequest,
  FormRequest,
  FormTarget,
  NextPageRequest,
  NextPageResponse,
  UpdateViewRequest,
  ViewRequest,
  ViewResponse,
  ViewTarget,
} from './types';

/**
 * `as const` keeps the values as literal types, by which the reducer's `switch` tells the payloads
 * apart.
 */
export const ViewActionTypes = {
  EMPTY: '[View] EMPTY',
  RESET_VIEW_BY_ID: '[View] RESET_VIEW_BY_ID',
  FETCH_REQUEST: '[View] FETCH_REQUEST',
  FETCH_SUCCESS: '[View] FETCH_SUCCESS',
  UPDATE_REQUEST: '[View] UPDATE_REQUEST',
  UPDATE_SUCCESS: '[View] UPDATE_SUCCESS',
  FETCH_NEXT_REQUEST: '[View] FETCH_NEXT_REQUEST',
  FETCH_NEXT_SUCCESS: '[View] FETCH_NEXT_SUCCESS',
  FETCH_FAILURE: '[View] FETCH_FAILURE',
  SELECT_TAB: '[View] SELECT_TAB',
  UPDATE_ELEMENT: '[View] UPDATE_ELEMENT',
  FORM_SUBMIT_REQUEST: '[View] FORM_SUBMIT_REQUEST',
  FORM_SUBMIT_SUCCESS: '[View] FORM_SUBMIT_SUCCESS',
  FORM_SUBMIT_FAILURE: '[View] FORM_SUBMIT_FAILURE',
  FORM_SUBMIT_RESET: '[View] FORM_SUBMIT_RESET',
} as const;

const Types = ViewActionTypes;

export const ViewActions = {
  /** Clears all pages, so each is refetched the next time it is shown. */
  empty: () => createAction(Types.EMPTY),
  // Names a single page, by the same key under which it was stored, where `empty` drops them all.
  resetViewById: (target: ViewTarget) => createAction(Types.RESET_VIEW_BY_ID, target),
  fetch: (request: FetchViewRequest) => createAction(Types.FETCH_REQUEST, request),
  fetchSuccess: (response: ViewResponse) => createAction(Types.FETCH_SUCCESS, response),
  // The reducer lays an update over the stored page, whereas a fetch starts from the default
  // flags.
  update: (request: UpdateViewRequest) => createAction(Types.UPDATE_REQUEST, request),
  /** `id` is the view key. */
  updateSuccess: (response: ViewResponse) => createAction(Types.UPDATE_SUCCESS, response),
  fetchNext: (request: NextPageRequest) => createAction(Types.FETCH_NEXT_REQUEST, request),
  fetchNextSuccess: (response: NextPageResponse) =>
    createAction(Types.FETCH_NEXT_SUCCESS, response),
  // Ends a fetch, an update or a next page alike: the reducer lowers all three loading flags and
  // keeps the request as `failedRequest`.
  fetchFailure: (request: ViewRequest) => createAction(Types.FETCH_FAILURE, request),
  selectTab: (choice: ViewTarget & { tab: string }) => createAction(Types.SELECT_TAB, choice),
  updateElement: (update: ElementUpdate) => createAction(Types.UPDATE_ELEMENT, update),
  submitForm: (request: FormRequest) => createAction(Types.FORM_SUBMIT_REQUEST, request),
  submitFormSuccess: (response: FormTarget) => createAction(Types.FORM_SUBMIT_SUCCESS, response),
  // Carries the whole request, since the reducer keeps its `formData` as `rejectedFormData`.
  submitFormFailure: (request: FormRequest) => createAction(Types.FORM_SUBMIT_FAILURE, request),
  submitFormReset: (target: ViewTarget) => createAction(Types.FORM_SUBMIT_RESET, target),
};
