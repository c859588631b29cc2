import type { MParticleSdk } from '#/platform/mParticle/types';
import { MParticleIdentityType } from '../mParticleVocabulary';

/** The SDK's code for each identity type; "alias" has none. */
export const getUserIdentityMap = ({ UserIdentityType }: MParticleSdk) => ({
  [MParticleIdentityType.other]: UserIdentityType.Other,
  [MParticleIdentityType.customerId]: UserIdentityType.CustomerId,
  [MParticleIdentityType.facebook]: UserIdentityType.Facebook,
  [MParticleIdentityType.twitter]: UserIdentityType.Twitter,
  [MParticleIdentityType.google]: UserIdentityType.Google,
  [MParticleIdentityType.microsoft]: UserIdentityType.Microsoft,
  [MParticleIdentityType.yahoo]: UserIdentityType.Yahoo,
  [MParticleIdentityType.email]: UserIdentityType.Email,
  [MParticleIdentityType.facebookCustomAudienceId]: UserIdentityType.FacebookCustomAudienceId,
  [MParticleIdentityType.otherId2]: UserIdentityType.Other2,
  [MParticleIdentityType.otherId3]: UserIdentityType.Other3,
  [MParticleIdentityType.otherId4]: UserIdentityType.Other4,
  [MParticleIdentityType.otherId5]: UserIdentityType.Other5,
  [MParticleIdentityType.otherId6]: UserIdentityType.Other6,
  [MParticleIdentityType.otherId7]: UserIdentityType.Other7,
  [MParticleIdentityType.otherId8]: UserIdentityType.Other8,
  [MParticleIdentityType.otherId9]: UserIdentityType.Other9,
  [MParticleIdentityType.otherId10]: UserIdentityType.Other10,
  [MParticleIdentityType.mobileNumber]: UserIdentityType.MobileNumber,
  [MParticleIdentityType.phoneNumber2]: UserIdentityType.PhoneNumber2,
  [MParticleIdentityType.phoneNumber3]: UserIdentityType.PhoneNumber3,
});
