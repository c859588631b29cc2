import type { AnalyticsEventOverride } from '#/analytics/types';
import type { IconsState } from '#/base/state/icons/types';
import type { MenuTargetPlatform, NavigationMenu } from '#/flows/menu/types';
import type { LabelBundle } from '#/labels/language/types';
import type { UserPreferenceRecord } from '#/profiles/account/types';
import type { UserProfileListResponse } from '#/profiles/userProfile/types';
import type { RealmDataRaw } from '#/realm/types';
import type { AuthenticationProvider, StoredTokens } from '#/session/types';

/** What the web service has to say at every start; it leaves out what doesn't concern the user. */
export interface InitResponse {
  analyticsEvents?: { items?: AnalyticsEventOverride[] };
  /** The pair to go on with. */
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
  /** Ready encoded. */
  queryParams: string;
}

export interface InitInputs extends InitRequest {
  menuTargetPlatform: MenuTargetPlatform;
}
