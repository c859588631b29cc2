import { imageUrlToBase64 } from '#/base/imageUrlToBase64';
import { setupTestStore } from '#/testing/setupTestStore';
import { MenuActions } from './actions';
import { menuReducer, restoreMenuState } from './reducer';
import { menuSagas } from './sagas';
import { MenuSelectors } from './selectors';
import { getDefaultMenuItem, parseMenus } from './transformers';
import { MenuLayoutType, MenuTargetPlatform, type NavigationMenu } from './types';

jest.mock('#/base/imageUrlToBase64', () => ({ imageUrlToBase64: jest.fn() }));
const download = jest.mocked(imageUrlToBase64);

const { BOTTOM, TOP_LEFT, TOP } = MenuLayoutType;
const deviceType = MenuTargetPlatform.MOBILE;

const menu = (layout: string, count: number): NavigationMenu => ({
  type: 'PRIMARY',
  layout,
  items: Array.from({ length: count }, (_, at) => ({
    title: `Item ${at}`,
    type: 'SECTION',
    data: { section: `section ${at}` },
    style: { iconUrl: `/${at}.png`, activeIconUrl: `/${at}.active.png` },
  })),
});

const open = () => setupTestStore({ menu: menuReducer }, menuSagas);
const iconsOf = (test: ReturnType<typeof open>) =>
  MenuSelectors.getMenuState(test.getState(), BOTTOM).data.map(item => item.style?.base64Icon);

beforeEach(() => {
  download.mockReset();
  download.mockImplementation(async url => `data:${url}`);
});

test('inlines the icons of at most five tabs, downloading each once', async () => {
  const test = open();
  expect(MenuSelectors.getMenuState(test.getState(), BOTTOM)).toEqual({
    data: [],
    error: false,
    isFetching: false,
  });

  test.get.mockResolvedValue({ parsedData: { menus: [menu(TOP_LEFT, 7), menu(BOTTOM, 7)] } });
  download.mockResolvedValueOnce('');
  const callback = jest.fn();
  const request = { deviceType, downloadBottomTabIcons: true, callback };
  await test.dispatch(MenuActions.fetchRequest(request));
  expect(test.get).toHaveBeenCalledWith('/navigation/menu/MOBILE');
  expect(iconsOf(test)).toEqual(['', 'data:/1.png', 'data:/2.png', 'data:/3.png', 'data:/4.png']);
  expect(MenuSelectors.getMenuState(test.getState(), TOP_LEFT).data).toHaveLength(7);
  expect(download).toHaveBeenCalledTimes(10);
  expect(callback).toHaveBeenCalledTimes(1);

  // Only the failed icon is requested again.
  await test.dispatch(MenuActions.fetchRequest(request));
  expect(download).toHaveBeenCalledTimes(11);
  expect(iconsOf(test)[0]).toBe('data:/0.png');
});

test('menus fetched without icons keep all their items and the cached icons', async () => {
  const test = open();
  test.get.mockResolvedValue({ parsedData: { menus: [menu(BOTTOM, 7)] } });
  await test.dispatch(MenuActions.fetchRequest({ deviceType }));
  expect(iconsOf(test)).toEqual(Array(7).fill(undefined));

  await test.dispatch(MenuActions.fetchRequest({ deviceType, downloadBottomTabIcons: true }));
  await test.dispatch(MenuActions.fetchRequest({ deviceType }));
  expect(iconsOf(test).slice(3)).toEqual(['data:/3.png', 'data:/4.png', undefined, undefined]);
});

test('a refused fetch still adds the icons to the menus of the start-up data', async () => {
  const test = open();
  await test.dispatch(MenuActions.fetchSuccess({ menus: [menu(BOTTOM, 1)], deviceType }));
  test.get.mockRejectedValueOnce({ response: { status: 403 } });
  await test.dispatch(MenuActions.fetchRequest({ deviceType, downloadBottomTabIcons: true }));
  expect(iconsOf(test)).toEqual(['data:/0.png']);
  expect(MenuSelectors.getMenuState(test.getState(), BOTTOM).error).toBe(true);
});

test.each([
  ['a refusal', () => Promise.reject(new Error('Network request failed'))],
  ['an answer without menus', async () => ({ parsedData: {} })],
  ['no answer at all', async () => ({ parsedData: undefined })],
])('%s keeps the existing menus', async (_case, response) => {
  const test = open();
  test.get.mockResolvedValueOnce({ parsedData: { menus: [menu(BOTTOM, 2)] } });
  await test.dispatch(MenuActions.fetchRequest({ deviceType }));
  test.get.mockImplementationOnce(response);
  const callback = jest.fn();
  await test.dispatch(MenuActions.fetchRequest({ deviceType, callback }));
  expect(MenuSelectors.getMenuState(test.getState(), BOTTOM)).toMatchObject({
    data: [{ title: 'Item 0' }, { title: 'Item 1' }],
    error: true,
    isFetching: false,
  });
  expect(callback).not.toHaveBeenCalled();
});

test('defaults missing item fields to empty values', () => {
  const menus = [
    { ...menu(TOP, 0), items: [{ type: 'VIEW' }] },
    { type: 'PRIMARY', layout: BOTTOM },
  ];
  const items = parseMenus({ menus })?.map(parsed => parsed.items);
  expect(items).toEqual([[{ type: 'VIEW', title: '', data: {} }], []]);
});

test('the splash waits only for icon downloads, and not for those of a previous launch', () => {
  const loading = menuReducer(
    undefined,
    MenuActions.fetchRequest({ deviceType, downloadBottomTabIcons: true }),
  );
  expect(loading.isBottomMenuLoading).toBe(true);
  expect(restoreMenuState(loading)).toMatchObject({
    isBottomMenuLoading: false,
    isFetching: false,
  });
  const withoutIcons = menuReducer(undefined, MenuActions.fetchRequest({ deviceType }));
  expect(withoutIcons.isBottomMenuLoading).toBe(false);
});

test('converts a legacy flat list to the side menu', async () => {
  const test = open();
  const item = { id: 3, title: 'Guide', type: 'VIEW', featured: true };
  const target = { type: 'SCREEN', title: 'epg' };
  test.get.mockResolvedValue({ parsedData: [{ ...item, externalDataTable: target }, item] });
  await test.dispatch(MenuActions.fetchRequest({ deviceType, legacy: true }));
  expect(MenuSelectors.getMenuState(test.getState(), TOP_LEFT).data).toMatchObject([
    { title: 'Guide', data: { type: 'SCREEN', view: 'epg' }, style: { featured: true } },
    { data: {}, style: { featured: true } },
  ]);
});

test('takes the default item from the primary menu of the platform', () => {
  const top = menu(TOP, 3);
  const flagged = top.items.map((item, at) => ({ ...item, default: at === 1 }));
  const named = top.items.map(item => ({ ...item, data: { section: 'HOME' } }));
  const titleOf = (items: NavigationMenu['items'], platform: MenuTargetPlatform) =>
    getDefaultMenuItem([menu(BOTTOM, 1), { ...top, items }], platform).title;
  expect(titleOf(flagged, MenuTargetPlatform.WEB)).toBe('Item 1');
  expect(titleOf(named, MenuTargetPlatform.WEB)).toBe('Item 0');
  expect(titleOf(flagged, MenuTargetPlatform.MOBILE)).toBe('Home');
});
