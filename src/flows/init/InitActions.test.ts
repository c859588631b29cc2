/*
 * Runs the real init thunk against a mocked HTTP client and in-memory storage, and checks the
 * request, the actions and their order. Plain actions are recorded instead of reduced, so the
 * state stays as passed in for the whole run and the user never changes midway.
 */
import { type RootState, rootReducer } from '#/app/store/rootReducer';
import type { Action } from '#/base/createAction';
import { type AppDispatch, type AppStore, setStore } from '#/base/store';
import type { NavigationMenu } from '#/flows/menu/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import { InitActions } from './InitActions';
import type { InitResponse } from './types';

/**
 * Builds a token whose middle part holds the claims as base64 JSON; the outer parts are mere
 * filler.
 */
const encode = (claims: object) => `x.${Buffer.from(JSON.stringify(claims)).toString('base64')}.x`;

const get = jest.fn();
const storageService = new MemoryStorageProvider();
// The base URL ends in v2 so that the request to v1 shows the version being replaced.
DependencyManager.init({
  httpService: { baseUrl: 'https://api.example/api/v2', get },
  storageService,
} as unknown as DependencyManager);

const props = { menuTargetPlatform: 'MOBILE', queryParams: 'countEvents=LIVE' } as const;

/**
 * Runs the init thunk, on the initial state by default, and returns the dispatched actions in
 * order.
 */
async function run(response: unknown, state = rootReducer(undefined, { type: 'start' })) {
  get.mockResolvedValueOnce({ parsedData: response });
  setStore({ getState: () => state } as AppStore);
  const actions: Action[] = [];
  // Thunks run at once with this same dispatch, so the actions of nested thunks, such as the menu
  // update, land in the same list.
  const dispatch = ((action: Action | ((...props: unknown[]) => unknown)) => {
    if (typeof action === 'function') return action(dispatch, () => state);
    actions.push(action);
    return action;
  }) as AppDispatch;
  // A rejection becomes its message, which lets the failure cases compare the outcome like any
  // other value.
  const outcome = await dispatch(InitActions.init(props)).catch((error: Error) => error.message);
  return { actions, outcome, types: actions.map(({ type }) => type) };
}

/**
 * The second profile's own autoAdvance is false, so a stored true can only have come from the
 * response.
 */
const profiles = [
  { profileId: 'second', category: 'SECONDARY', preferences: { autoAdvance: false } },
  { profileId: 'main', category: 'MAIN' },
];

it('sends both tokens with the Mixed scheme and stores only what the response contains', async () => {
  const [auth, refresh] = [encode({ sub: 'ann' }), encode({ exp: 1 })];
  await storageService.set('authToken', auth);
  await storageService.set('refresh', refresh);
  // A count of 0 leads to no SET_COUNT, while the account preferences action is dispatched even
  // though the response has no preferences.
  const { outcome, types } = await run({ eventCount: 0 });
  expect(get).toHaveBeenCalledWith('https://api.example/api/v1/init?countEvents=LIVE', {
    headers: { Authorization: `Mixed ${auth} ${refresh}` },
    useAuth: false,
    cache: 'no-store',
  });
  expect(outcome).toEqual({ eventCount: 0 });
  expect(types).toEqual([
    '[Init] INIT_REQUEST',
    '[Account] FETCH_USER_PREFERENCES_SUCCESS',
    '[Init] INIT_SUCCESS',
  ]);
});

it('dispatches each part of the response to its slice, in order', async () => {
  // There is no token in this response, so no profile is in use and the preferences go to the
  // account although profiles are listed.
  const { types } = await run({
    eventCount: 3,
    iconStore: { icons: {} },
    menu: { menus: [] },
    readAuthenticationProvidersResponse: { authenticationProviders: [] },
    userProfiles: { items: profiles },
  });
  expect(types).toEqual([
    '[Init] INIT_REQUEST',
    '[Icons] FETCH_ICONS_SUCCESS',
    '[User Profile] FETCH_LIST_SUCCESS',
    '[Account] FETCH_USER_PREFERENCES_SUCCESS',
    '[Authentication] FETCH_PROVIDERS_SUCCESS',
    '[Menu] FETCH_SUCCESS',
    '[LiveEvent] SET_COUNT',
    '[Init] INIT_SUCCESS',
  ]);
});

// The guest's token names a listed profile, yet the guest flag wins. The id "x" matches no
// profile, so the account is the fallback there too.
it.each([
  ['the profile in use', { pro: { id: 'second' } }, '[User Profile] FETCH_SUCCESS'],
  ['a guest', { pro: { id: 'second' }, gue: true }, '[Account] FETCH_USER_PREFERENCES_SUCCESS'],
  ['an unknown profile', { pro: { id: 'x' } }, '[Account] FETCH_USER_PREFERENCES_SUCCESS'],
])('stores the preferences of %s in the right slice', async (_, claims, expected) => {
  const { actions } = await run({
    authentication: { authorisationToken: encode(claims) },
    preferences: { autoAdvance: true },
    userProfiles: { items: profiles },
  } as unknown as InitResponse);
  const action = actions.find(({ type }) => type === expected);
  expect(JSON.stringify(action?.payload)).toContain('"autoAdvance":true');
});

it('does not download icons cached with the previous menu', async () => {
  const tab = {
    title: 'Home',
    type: 'SECTION',
    data: {},
    style: { iconUrl: 'https://i.example/a' },
  };
  const bottom: NavigationMenu = { type: 'PRIMARY', layout: 'BOTTOM', items: [tab] };
  // The menu already in the state is the same tab with its icon data; the response brings only the
  // icon's URL, so "data:held" in the stored menu must come from the state.
  const held = { ...bottom, items: [{ ...tab, style: { ...tab.style, base64Icon: 'data:held' } }] };
  const start = rootReducer(undefined, { type: 'start' });
  const state: RootState = { ...start, menu: { ...start.menu, menus: [held] } };
  const { actions } = await run({ menu: { menus: [bottom] } }, state);
  const stored = actions.find(({ type }) => type === '[Menu] FETCH_SUCCESS');
  expect(JSON.stringify(stored?.payload)).toContain('data:held');
});

// Neither answer is an object, so the request yields undefined and the thunk throws its own error
// before any slice is touched.
it.each([
  ['an empty answer', undefined, 'initFetchFailed'],
  ['a page in place of the data', '<html>', 'initFetchFailed'],
])('fails on %s', async (_, response, message) => {
  const { outcome, types } = await run(response);
  expect(types).toEqual(['[Init] INIT_REQUEST', '[Init] INIT_FAILURE']);
  expect(outcome).toBe(message);
});
