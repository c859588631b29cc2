import type { AnalyticsEventOverride } from '#/analytics/types';
import type { IconsState } from '#/base/state/icons/types';
import type { MenuTargetPlatform, NavigationMenu } from '#/flows/menu/types';
import type { LabelBundle } from '#/labels/language/types';
import type { UserPreferenceRecord } from '#/profiles/account/types';
import type { UserProfileListResponse } from '#/profiles/userProfile/types';
import type { RealmDataRaw } from '#/realm/types';
import type { AuthenticationProvider, StoredTokens } from '#/session/types';

/** The API's start-up response. Fields that don't apply to the user are omitted. */
export interface InitResponse {
  analyticsEvents?: { items?: AnalyticsEventOverride[] };
  /** The tokens to use from now on. */
  authentication?: { authorisationToken?: string; refreshToken?: string };
  /** The number of live events. */
  eventCount?: number;
  iconStore?: IconsState;
  labels?: LabelBundle;
  menu?: { menus?: NavigationMenu[] };
  preferences?: UserPreferenceRecord;
  readAuthenticationProvidersResponse?: { authenticationProviders?: AuthenticationProvider[] };
  settings?: RealmDataRaw;
  userProfiles?: UserProfileListResponse;
}

export interface InitRequest {
  tokens: StoredTokens;
  /** Already URL-encoded. */
  queryParams: string;
}

export interface InitParams extends Omit<InitRequest, 'tokens'> {
  menuTargetPlatform: MenuTargetPlatform;
  /** The app's language is then aligned with the response's labels. */
  shouldUpdateLanguageAlignment?: boolean;
}
