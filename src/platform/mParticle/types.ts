type Attributes = Record<string, unknown>;

export type MParticleIdentityName =
  | 'Other'
  | 'CustomerId'
  | 'Facebook'
  | 'Twitter'
  | 'Google'
  | 'Microsoft'
  | 'Yahoo'
  | 'Email'
  | 'FacebookCustomAudienceId'
  | `Other${2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`
  | 'MobileNumber'
  | 'PhoneNumber2'
  | 'PhoneNumber3';

export interface MParticleUser {
  /** The identities are keyed by their `UserIdentityType` codes. */
  getUserIdentities(callback: (identities: Partial<Record<string, string>>) => void): void;
  setUserAttribute?(key: string, value: string): void;
}

export interface MParticleIdentityRequest {
  setCustomerID(value: string): unknown;
  setEmail(value: string): unknown;
  setUserIdentity(value: string, code: number): unknown;
}

/** No package provides it; see docs/analytics.md. */
export interface MParticleSdk {
  logEvent(name: string, type: number, attributes?: Attributes): void;
  logScreenEvent(name: string, attributes?: Attributes): void;
  getOptOut(callback: (isOptedOut: boolean) => void): void;
  setOptOut(isOptedOut: boolean): void;
  logPushRegistration(token: string, senderId: string | undefined): void;
  Identity: {
    getCurrentUser(callback: (user?: MParticleUser | null) => void): void;
    login(request: MParticleIdentityRequest, callback: (error?: unknown) => void): void;
    logout(request: MParticleIdentityRequest, callback: (error?: unknown) => void): void;
  };
  IdentityRequest: new () => MParticleIdentityRequest;
  UserIdentityType: Record<MParticleIdentityName, number>;
}
