import { LoggerService } from '#/base/logging/LoggerService';
import type { PlayerApiConfig } from '#/platform/player/types';
import { RNCorvaneSDKModule } from './RNCorvaneSDKModule';

/** Gives the viewer's tokens to the player; each operation fails when there is none. */
export interface TokenProvider {
  getAuthToken(): Promise<string>;
  getRefreshToken(): Promise<string>;
  refreshAuthToken(token: string): Promise<string>;
}

/** A request whose token can't be had stays without an answer. */
function answer(token: Promise<string>, send: (token: string) => void): void {
  token
    .then(send)
    .catch(payload => LoggerService.logError({ message: 'CorvaneSdk:token', payload }));
}

export const CorvaneSdk = {
  /** Runs at each start of the main application: with the language and the realm of that moment. */
  setup({ apiConfig, authManager }: { apiConfig: PlayerApiConfig; authManager: TokenProvider }) {
    RNCorvaneSDKModule.setup(apiConfig);
    RNCorvaneSDKModule.onGetAuthToken = ({ requestId }) =>
      answer(authManager.getAuthToken(), token =>
        RNCorvaneSDKModule.sendAuthToken({ request: { requestId }, token }),
      );
    RNCorvaneSDKModule.onGetRefreshToken = ({ requestId }) =>
      answer(authManager.getRefreshToken(), token =>
        RNCorvaneSDKModule.sendRefreshToken({ request: { requestId }, token }),
      );
    RNCorvaneSDKModule.onRefreshAuthToken = ({ request: { requestId }, token: held }) =>
      answer(authManager.refreshAuthToken(held), token =>
        RNCorvaneSDKModule.sendRefreshedAuthToken({ request: { requestId }, token }),
      );
  },
};
