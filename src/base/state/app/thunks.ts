import { lateImports } from '#/base/lateImports';
import type { AppThunk } from '#/base/store';
import { AppReduxActions } from './creators';
import type { ReinitRequest } from './types';

export const AppThunks = {
  /** Refetches the session's start-up data behind the splash. Never rejects. */
  reinit:
    ({
      shouldShowUserProfilesSelector = false,
      shouldUpdateLanguageAlignment = false,
    }: ReinitRequest = {}): AppThunk<Promise<void>> =>
    async dispatch => {
      try {
        await lateImports.overlays.showSplashScreen({ animateIn: true, animateOut: true });
        dispatch(AppReduxActions.update({ isReloading: true }));
        await lateImports.session.init({
          shouldShowUserProfilesSelector,
          shouldUpdateLanguageAlignment,
        });
      } catch {
        // The session has already shown the error; continue with the existing data.
      } finally {
        dispatch(AppReduxActions.update({ isReloading: false }));
      }
    },
};
