import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import { getRecord } from '#/content/getRecord';
import { createSanitizer } from '#/lib/untrusted';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type { ConsentPromptField } from '#/session/authentication/types';
import { sanitizeSession } from '#/session/sanitizeSession';
import type { AuthenticationProviderField } from '#/session/types';
import type {
  AccountInformationRecord,
  ParentalControlStatus,
  UserPreferenceRecord,
} from './types';

const Paths = {
  accountInformation: '/user/profile',
  billingDetails: '/user/billing-details',
  deleteAccount: '/user',
  missingInformation: '/user/missing-information',
  parentalControlForgottenPin: '/parental-control/pin',
  pinLogin: '/token/alt/pin/redeem',
  unlinkProvider: '/realm/authentication-providers',
  updateParentalControl: '/parental-control',
  userPreferences: '/user/preferences',
};

/**
 * Information the account still lacks; the sign-in flow that collects it reads the remaining
 * fields.
 */
export interface MissingInformation {
  signUpFields?: AuthenticationProviderField[];
  consentFields?: ConsentPromptField[];
  [member: string]: unknown;
}

const sanitizeAccount = createSanitizer({
  text: ['contactEmail', 'firstName', 'fullName', 'id', 'lastName', 'phoneNumber'],
  scalar: ['createdDate'],
  record: ['name'],
});

const onVersion = (version: string, path: string) =>
  `${replaceApiVersion(http().baseUrl, version)}${path}`;

export const AccountApi = {
  deleteAccount: (): Promise<HttpResult> => http().delete(onVersion('v4', Paths.deleteAccount)),

  getUserPreferences: (): Promise<HttpResult<UserPreferenceRecord>> =>
    http().get(Paths.userPreferences),

  updateUserPreferences: (preferences: UserPreferenceRecord): Promise<HttpResult> =>
    http().put(Paths.userPreferences, preferences),

  getAccountInformation: async () =>
    sanitizeAccount(await getRecord<AccountInformationRecord>(Paths.accountInformation)),

  updateBillingDetails: async (metaFields: Record<string, unknown>): Promise<unknown> =>
    (await http().put(Paths.billingDetails, metaFields)).parsedData,

  getMissingInformation: async (deviceTarget?: string) =>
    sanitizeSession(
      await getRecord<MissingInformation>(Paths.missingInformation, {
        deviceTarget: deviceTarget || undefined,
      }),
    ),

  /** Signs in the TV that shows the code. */
  pinLogin: (body: { pin: string; refreshToken: string }): Promise<HttpResult> =>
    http().post(Paths.pinLogin, body),

  updateParentalControl: async (body: {
    pin: string;
    status: ParentalControlStatus;
  }): Promise<{ authToken?: string }> => {
    const url = onVersion('v1', Paths.updateParentalControl);
    return (await http().post<{ authToken?: string }>(url, body)).parsedData;
  },

  parentalControlForgottenPin: (): Promise<HttpResult> =>
    http().post(onVersion('v1', Paths.parentalControlForgottenPin), ''),

  unlinkProvider: async (providerName: string): Promise<unknown> =>
    (await http().delete(`${Paths.unlinkProvider}/${encodePathSegment(providerName)}`)).parsedData,
};
