import { webBrowserOptions } from '#/components/web/webBrowserOptions';
import { TOP_BAR_HIDDEN } from '#/navigation/presets';
import { Screens } from '#/navigation/Screens';
import { reviewFormOptions } from '#/pages/screens/reviewFormOptions';
import type { StaticOptions } from '#/platform/navigation/types';
import {
  missingInformationOptions,
  passwordResetConfirmOptions,
} from '#/signin/screens/screenOptions';
import {
  adobeProviderBrowserLoginOptions,
  adobeProviderPromptOptions,
  adobeProviderSelectOptions,
} from '#/signin/tvProvider/screenOptions';

/** The static `options` of feature screens, which the browser needs before it has their code. */
export const featureScreenOptions: Record<string, () => StaticOptions> = {
  [Screens.VIDEO_OVERLAY]: () => TOP_BAR_HIDDEN,
  [Screens.ADOBE_PROVIDER_PROMPT]: () => adobeProviderPromptOptions,
  [Screens.ADOBE_PROVIDER_SELECT]: () => adobeProviderSelectOptions,
  [Screens.LOGIN_ADOBE]: () => adobeProviderBrowserLoginOptions,
  [Screens.MISSING_INFORMATION]: () => missingInformationOptions,
  [Screens.PASSWORD_RESET_CONFIRM]: () => passwordResetConfirmOptions,
  [Screens.REVIEW_USER_FORM]: () => reviewFormOptions,
  [Screens.SEARCH]: () => TOP_BAR_HIDDEN,
  [Screens.WEB_BROWSER]: () => webBrowserOptions,
};
