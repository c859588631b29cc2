import type { RootState } from '#/base/store';
import type { AppState } from './types';

const getState = (state: RootState): AppState => state.data.app;

/** Whether the splash is showing, or a sign-in, sign-out or reload is in progress. */
function getIsAppLoading(state: RootState): boolean {
  const app: AppState | undefined = state.data?.app;
  if (!app) return false;
  return (
    app.isLoggingIn ||
    app.isLoggingOut ||
    app.isReloading ||
    app.showSplashOverlay ||
    app.showSplashRoot
  );
}

export const AppSelectors = {
  getState,
  getIsAppLoading,
  makeGetState: () => getState,
};
