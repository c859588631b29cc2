import { unbuilt } from '#/app/unbuilt';

export class PushNotificationManager {
  static init(): void {
    unbuilt('init');
  }
  static createListeners(): void {
    unbuilt('createListeners');
  }
  static async checkAndRequestPermission(): Promise<void> {
    unbuilt('checkAndRequestPermission');
  }
  static async checkAndRequestPermissionBraze(): Promise<void> {
    unbuilt('checkAndRequestPermissionBraze');
  }
  static async requestInitialTokenRegistrationIfNeeded(): Promise<void> {
    unbuilt('requestInitialTokenRegistrationIfNeeded');
  }
  static async handleInitialNotification(): Promise<void> {
    unbuilt('handleInitialNotification');
  }
}
