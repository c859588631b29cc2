import { LoggerService } from '#/base/logging/LoggerService';
import type { PlayerApiConfig } from '#/platform/player/types';
import { RNCorvaneSDKModule } from './RNCorvaneSDKModule';

/** Provides the user's tokens to the player; each method rejects when there is no token. */
export interface TokenProvider {
  getAuthToken(): Promise<string>;
  getRefreshToken(): Promise<string>;
  refreshAuthToken(token: string): Promise<string>;
}

/** Sends no response if the token can't be obtained. */
function respond(token: Promise<string>, send: (token: string) => void): void {
  token
    .then(send)
    .catch(payload => LoggerService.logError({ message: 'CorvaneSdk:token', payload }));
}

export const CorvaneSdk = {
  /** Runs each time the main app starts, with the current language and realm. */
  setup({ apiConfig, authManager }: { apiConfig: PlayerApiConfig; authManager: TokenProvider }) {
    RNCorvaneSDKModule.setup(apiConfig);
    RNCorvaneSDKModule.onGetAuthToken = ({ requestId }) =>
      respond(authManager.getAuthToken(), token =>
        RNCorvaneSDKModule.sendAuthToken({ request: { requestId }, token }),
      );
    RNCorvaneSDKModule.onGetRefreshToken = ({ requestId }) =>
      respond(authManager.getRefreshToken(), token =>
        RNCorvaneSDKModule.sendRefreshToken({ request: { requestId }, token }),
      );
    RNCorvaneSDKModule.onRefreshAuthToken = ({ request: { requestId }, token: held }) =>
      respond(authManager.refreshAuthToken(held), token =>
        RNCorvaneSDKModule.sendRefreshedAuthToken({ request: { requestId }, token }),
      );
  },
};
