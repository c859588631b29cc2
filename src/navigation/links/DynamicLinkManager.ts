import { unbuilt } from '#/app/unbuilt';

export class DynamicLinkManager {
  static init(): void {
    unbuilt('init');
  }
  static async handleInitialLink(): Promise<void> {
    unbuilt('handleInitialLink');
  }
}
