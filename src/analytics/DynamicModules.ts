import { unbuilt } from '#/app/unbuilt';

/** An outside SDK, as its publisher ships it; its users narrow what they call. */
// biome-ignore lint/suspicious/noExplicitAny: these SDKs are optional, and their types come with them.
export type OutsideSdk = any;

/** Hands out the optional outside SDKs; an SDK that is switched off or missing yields nothing. */
export class DynamicModules {
  static async init(): Promise<void> {
    unbuilt('init');
  }
  static facebook(): Record<string, OutsideSdk> {
    return unbuilt('facebook');
  }
  static google(): OutsideSdk | undefined {
    return unbuilt('google');
  }
  static batchdotcom(): OutsideSdk | undefined {
    return unbuilt('batchdotcom');
  }
  static firebase(): Record<string, OutsideSdk> {
    return unbuilt('firebase');
  }
  static mParticle(): OutsideSdk | undefined {
    return unbuilt('mParticle');
  }
}
