import { PlayerSdk } from './PlayerSdk';

export const playerSdk = new PlayerSdk();
