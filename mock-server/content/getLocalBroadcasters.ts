import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';

/** Who shows what this service may not show here. */
export const getLocalBroadcasters = (caller: Caller) => [
  {
    name: 'Canal Brisa',
    website: 'https://www.canalbrisa.example',
    logo: getSampleImageUrl(caller, 'logo', 'Canal Brisa'),
  },
];
