export interface MParticleSdk {
  logPushRegistration(token: string, senderId: string | undefined): void;
}
