import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';

/** Local broadcasters that carry geoblocked content. */
export const getLocalBroadcasters = (caller: Caller) => [
  {
    name: 'Canal Brisa',
    website: 'https://www.canalbrisa.example',
    logo: getSampleImageUrl(caller, 'logo', 'Canal Brisa'),
  },
];
