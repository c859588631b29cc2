import type { AccountOptions } from './Account';

export interface SampleUser extends AccountOptions {
  email: string;
}

/** The password of every sample user. */
export const SAMPLE_PASSWORD = 'first-bell';

/**
 * Users available in both realms:
 *
 * fan@vantor.example: a member with full access, watch history and favourites
 * free@vantor.example: no subscription, so members-only content is locked
 * family@vantor.example: a member with a child profile and the PIN 2580
 * collector@vantor.example: a member with 30 watchlists
 * incomplete@vantor.example: is missing required sign-up information
 * consent@vantor.example: has not answered the consent prompt
 * optional@vantor.example: is missing one optional field
 * vpn@vantor.example: is behind a VPN
 * brief@vantor.example: a member whose tokens expire after 15 seconds
 */
export const sampleUsers: readonly SampleUser[] = [
  { id: 'user-fan', email: 'fan@vantor.example', name: 'Robin Vale', plan: 'MEMBER' },
  { id: 'user-free', email: 'free@vantor.example', name: 'Charlie Moss', plan: 'FREE' },
  {
    id: 'user-family',
    email: 'family@vantor.example',
    name: 'Alex Tarn',
    plan: 'MEMBER',
    pin: '2580',
    childName: 'Wren',
  },
  { id: 'user-collector', email: 'collector@vantor.example', name: 'Noor Heath', plan: 'MEMBER' },
  {
    id: 'user-incomplete',
    email: 'incomplete@vantor.example',
    name: 'Sam Fell',
    plan: 'FREE',
    missing: 'ALL',
  },
  {
    id: 'user-consent',
    email: 'consent@vantor.example',
    name: 'Lee Garth',
    plan: 'FREE',
    missing: 'CONSENT',
  },
  {
    id: 'user-optional',
    email: 'optional@vantor.example',
    name: 'Max Holm',
    plan: 'FREE',
    missing: 'OPTIONAL_FIELD',
  },
  {
    id: 'user-vpn',
    email: 'vpn@vantor.example',
    name: 'Jo Beck',
    plan: 'MEMBER',
    country: 'NO',
    usesVpn: true,
  },
  {
    id: 'user-brief',
    email: 'brief@vantor.example',
    name: 'Kit Dale',
    plan: 'MEMBER',
    tokenLife: 15,
  },
];
