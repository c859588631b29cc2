import { playerSdk } from '#/platform/player';
import type { PlayerApiConfig, TokenRequests, TokenResponse } from '#/platform/player/types';
import { toEnvelope } from './envelope';

type Handler<Name extends keyof TokenRequests> = (request: TokenRequests[Name]) => void;

/** The app's side of the player bridge. A request without a handler is dropped. */
export class RNCorvaneSDKModule {
  static onGetAuthToken: Handler<'onGetAuthToken'> | undefined;
  static onGetRefreshToken: Handler<'onGetRefreshToken'> | undefined;
  static onRefreshAuthToken: Handler<'onRefreshAuthToken'> | undefined;

  static setup(apiConfig: PlayerApiConfig): void {
    playerSdk.setup(toEnvelope(apiConfig));
  }

  static sendAuthToken(response: TokenResponse): void {
    playerSdk.sendAuthToken(toEnvelope(response));
  }

  static sendRefreshToken(response: TokenResponse): void {
    playerSdk.sendRefreshToken(toEnvelope(response));
  }

  static sendRefreshedAuthToken(response: TokenResponse): void {
    playerSdk.sendRefreshedAuthToken(toEnvelope(response));
  }
}

playerSdk.listen('onGetAuthToken', request => RNCorvaneSDKModule.onGetAuthToken?.(request));
playerSdk.listen('onGetRefreshToken', request => RNCorvaneSDKModule.onGetRefreshToken?.(request));
playerSdk.listen('onRefreshAuthToken', request => RNCorvaneSDKModule.onRefreshAuthToken?.(request));
