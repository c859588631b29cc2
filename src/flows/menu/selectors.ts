import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import type { MenuListState, MenuState, NavigationMenu } from './types';

const getState = (state: RootState): MenuState => state.menu;

const ofLayout = (menus: NavigationMenu[] | null, layout: string): NavigationMenu[] =>
  menus?.filter(menu => menu.layout === layout) ?? [];

const toListState = (menu: MenuState, layout: string): MenuListState => ({
  data: ofLayout(menu.menus, layout)[0]?.items ?? [],
  error: menu.error,
  isFetching: menu.isFetching,
});

const layoutOf = (_state: RootState, layout: string) => layout;

export const MenuSelectors = {
  getState,
  getMenusByLayoutType: (state: RootState, layout: string) =>
    ofLayout(getState(state).menus, layout),
  getMenuState: (state: RootState, layout: string) => toListState(getState(state), layout),
  makeGetState: () => getState,
  makeGetMenuByLayoutType: () =>
    createSelector([(state: RootState) => getState(state).menus, layoutOf], ofLayout),
  makeGetMenuState: () => createSelector([getState, layoutOf], toListState),
};
