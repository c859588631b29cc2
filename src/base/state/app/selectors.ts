import type { RootState } from '#/base/store';
import type { AppState } from './types';

const getState = (state: RootState): AppState => state.data.app;

/** Whether the splash, a sign-in, a sign-out or a reload covers the application. */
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
