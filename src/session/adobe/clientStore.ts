import { deviceStore } from '#/session/deviceStore';
import type { AdobeClient } from './types';

export const AdobeDcrStorageKeys = {
  ACCESS_TOKEN: 'ADOBE_DCR_ACCESS_TOKEN',
  CLIENT_GRANT_TYPE: 'ADOBE_DCR_CLIENT_GRANT_TYPE',
  CLIENT_ID: 'ADOBE_DCR_CLIENT_ID',
  CLIENT_SECRET: 'ADOBE_DCR_CLIENT_SECRET',
  /** The provider's API version that the client was registered for. */
  CLIENT_VERSION: 'CLIENT_VERSION',
} as const;

const read = async (key: string) => (await deviceStore().get(key)) ?? '';

/** The stored client registration; empty strings when not registered. */
export async function readClient(): Promise<AdobeClient> {
  return {
    clientId: await read(AdobeDcrStorageKeys.CLIENT_ID),
    clientGrantType: await read(AdobeDcrStorageKeys.CLIENT_GRANT_TYPE),
    clientSecret: await read(AdobeDcrStorageKeys.CLIENT_SECRET),
  };
}

export const readClientVersion = () => read(AdobeDcrStorageKeys.CLIENT_VERSION);

export async function writeClient(client: AdobeClient, version = ''): Promise<void> {
  const store = deviceStore();
  await Promise.all([
    store.set(AdobeDcrStorageKeys.CLIENT_ID, client.clientId),
    store.set(AdobeDcrStorageKeys.CLIENT_GRANT_TYPE, client.clientGrantType),
    store.set(AdobeDcrStorageKeys.CLIENT_SECRET, client.clientSecret),
    store.set(AdobeDcrStorageKeys.CLIENT_VERSION, version),
  ]);
}

export async function clearClient(): Promise<void> {
  const store = deviceStore();
  await Promise.all(Object.values(AdobeDcrStorageKeys).map(key => store.remove(key)));
}

export const readAccessToken = () => read(AdobeDcrStorageKeys.ACCESS_TOKEN);
export const writeAccessToken = (token: string) =>
  deviceStore().set(AdobeDcrStorageKeys.ACCESS_TOKEN, token);
