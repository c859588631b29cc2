import { lateImports } from '#/base/lateImports';
import type { AppThunk } from '#/base/store';
import { AppReduxActions } from './creators';
import type { ReinitRequest } from './types';

export const AppThunks = {
  /** Fetches the session's start-up data again behind the splash. Never fails. */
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
        // The session has told the user; the application goes on with what it has.
      } finally {
        dispatch(AppReduxActions.update({ isReloading: false }));
      }
    },
};
