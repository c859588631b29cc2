/*
 * Lets callers request menus, promos and live events without a store or hook at hand, through the
 * shared dispatch. The menu request first waits for the session state; the other two are
 * dispatched synchronously.
 */
import { dispatch } from '#/base/store';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { LiveEventActions } from './liveEvent/actions';
import { MenuActions } from './menu/actions';
import { MenuTargetPlatform } from './menu/types';
import { PromoActions } from './promo/actions';

const LIVE_EVENTS_PER_PAGE = 20;

/** Requests the menus of the signed-in user or guest. Does nothing without a token. */
export async function dispatchFetchMenu(downloadBottomTabIcons = false): Promise<unknown> {
  const { tokens } = await AuthenticationManager.getState();
  // An empty string counts as no token, and the promise then resolves to undefined.
  if (!tokens.authorisationToken) return undefined;
  return dispatch(
    MenuActions.fetchRequest({
      deviceType: MenuTargetPlatform.MOBILE,
      legacy: false,
      downloadBottomTabIcons,
    }),
  );
}

export function dispatchFetchPromo(): void {
  dispatch(PromoActions.fetchPromoRequest());
}

export function dispatchFetchLiveEvents(): void {
  dispatch(LiveEventActions.fetchRequest({ rpp: LIVE_EVENTS_PER_PAGE }));
}
