import { ContentActions } from '#/content/actions';
import { heartbeatsReducer } from '#/content/heartbeats/reducer';
import { contentReducer } from '#/content/reducer';
import { hostedSearch } from '#/platform/search';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestStore } from '#/testing/setupTestStore';
import { LegacySearchActions } from './actions';
import { searchReducer } from './reducer';
import { searchSagas } from './sagas';
import { SearchSelectors } from './selectors';

const index = jest.spyOn(hostedSearch, 'search');
const { fetchSearchRequest, fetchSearchNextPageRequest } = LegacySearchActions;

const hits = (...ids: number[]) => ({
  hits: ids.map(id => ({ id, type: 'VOD_VIDEO' })),
  page: 0,
  nbPages: 2,
});

/** Holds the next request until the returned function is called with its response. */
function holdNextRequest() {
  let respond: (response: object) => void = () => {};
  index.mockReturnValueOnce(new Promise(resolve => (respond = resolve)));
  return (response: object) => {
    respond(response);
    return flushPromises();
  };
}

function setup() {
  const slices = { content: contentReducer, heartbeats: heartbeatsReducer, search: searchReducer };
  const { dispatch, getState } = setupTestStore(slices, searchSagas);
  const getItems = () => SearchSelectors.getBuckets(getState()).flatMap(row => row.contentList);
  return { dispatch, getState, getItems, getIds: () => getItems().map(({ id }) => id) };
}

beforeEach(() => index.mockReset());

it.each([
  ['first page', fetchSearchRequest({ query: 'old' })],
  ['next page', fetchSearchNextPageRequest({ query: 'old', page: 1 })],
])('drops a %s that arrives after a new search', async (_name, oldRequest) => {
  const { dispatch, getIds, getState } = setup();
  const respond = holdNextRequest();
  await dispatch(oldRequest);
  index.mockResolvedValue(hits(2));
  await dispatch(fetchSearchRequest({ query: 'new' }));
  await respond(hits(1));
  expect(getIds()).toEqual([2]);
  expect(getState().search).toMatchObject({ query: 'new', isFetchingNext: false });
});

it('appends only new hits, keeps the rows if a next page fails, and drops them if a search fails', async () => {
  const { dispatch, getIds, getState } = setup();
  index.mockResolvedValueOnce(hits(1, 2)).mockResolvedValueOnce({ ...hits(2, 3), page: 1 });
  await dispatch(fetchSearchRequest({ query: 'a' }));
  await dispatch(fetchSearchNextPageRequest({ query: 'a', page: 1 }));
  expect(getState().search.results[0]?.data.paging.moreDataAvailable).toBe(false);

  index.mockResolvedValue({ hits: null });
  await dispatch(fetchSearchNextPageRequest({ query: 'a', page: 2 }));
  expect(getIds()).toEqual([1, 2, 3]);
  await dispatch(fetchSearchRequest({ query: 'b' }));
  expect(getState().search).toMatchObject({ error: true, query: 'b', results: [] });
});

it('merges a hit into the stored item and skips malformed hits', async () => {
  const { dispatch, getItems } = setup();
  const series = { id: 1, type: 'VOD_SERIES' };
  const stored = { accessLevel: 'GRANTED', posterUrl: 'poster' };
  await dispatch(ContentActions.fetchContentByIdSuccess({ ...series, ...stored }));
  index.mockResolvedValue({
    hits: [null, { id: 2 }, { ...series, name: 'Camp', posterUrl: null }],
  });
  await dispatch(fetchSearchRequest({ query: 'camp' }));
  expect(getItems()).toMatchObject([{ ...stored, title: 'Camp' }]);
});

it.each([
  ['pt_BR', { pt_PT: { title: 'pt_PT' }, pt_BR: { title: 'pt_BR' } }],
  ['pt_PT', { en_US: { title: 'en_US' }, pt_PT: { title: 'pt_PT' } }],
  ['en_US', { fr_FR: { title: 'fr_FR' }, en_US: { title: 'en_US' } }],
  ['name', { pt_BR: { title: {} } }],
  ['name', null],
])('titles a hit for pt-BR with %s', async (title, localisations) => {
  const { dispatch, getItems } = setup();
  index.mockResolvedValue({ hits: [{ id: 1, type: 'VOD_VIDEO', name: 'name', localisations }] });
  await dispatch(fetchSearchRequest({ query: 'a', locale: 'pt-BR' }));
  expect(getItems()).toMatchObject([{ title }]);
});
