import { unbuilt } from '#/app/unbuilt';

/** The profile of the signed-in user at the engagement platform. */
export class BatchdotcomService {
  static async init(_isTrackingEnabled: boolean): Promise<void> {
    unbuilt('init');
  }
  static async identify(): Promise<void> {
    unbuilt('identify');
  }
  static unidentify(): void {
    unbuilt('unidentify');
  }
}
