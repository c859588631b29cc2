import { unbuilt } from '#/app/unbuilt';

export class DeepLinkManager {
  static init(): void {
    unbuilt('init');
  }
  static createListener(): void {
    unbuilt('createListener');
  }
  static handleLink(_url: string): void {
    unbuilt('handleLink');
  }
  static async handleInitialUrl(): Promise<void> {
    unbuilt('handleInitialUrl');
  }
}
