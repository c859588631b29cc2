import type { Caller } from '../http/ServiceEnv';
import { getPictureAddress } from '../pictures/getPictureAddress';

/** Who shows what this service may not show here. */
export const getLocalBroadcasters = (caller: Caller) => [
  {
    name: 'Canal Brisa',
    website: 'https://www.canalbrisa.example',
    logo: getPictureAddress(caller, 'logo', 'Canal Brisa'),
  },
];
