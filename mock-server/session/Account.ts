import { randomUUID } from 'node:crypto';
import { Library } from '../lists/Library';

/** What an account may watch: everything, what costs nothing, or what needs no account at all. */
export type Plan = 'MEMBER' | 'FREE' | 'GUEST';

export type Preferences = Record<string, unknown>;

export interface Profile {
  profileId: string;
  accountId: string;
  category: 'MAIN' | 'SECONDARY';
  type: 'ADULT' | 'CHILD';
  displayName: string;
  avatar: string;
  preferences: Preferences;
}

export interface LinkedAccount {
  provider: string;
  displayName: string;
}

export interface AccountFacts {
  id?: string;
  email?: string;
  name?: string;
  plan?: Plan;
  /** Two letters. */
  country?: string;
  /** Sits behind a VPN, which the client configurations may refuse. */
  usesVpn?: boolean;
  /** Lacks something that the sign-up asks for. */
  isIncomplete?: boolean;
  /** Seconds for which an authorisation token is good. */
  tokenLife?: number;
  pin?: string;
  /** Of a second profile, a child's. */
  childName?: string;
}

const TEN_MINUTES = 600;

/** Somebody whom the service knows: a guest, a sample user or whoever has signed up. */
export class Account {
  readonly id: string;
  email: string | undefined;
  name: string;
  plan: Plan;
  readonly country: string;
  readonly usesVpn: boolean;
  isIncomplete: boolean;
  readonly tokenLife: number;
  /** Guards the way into adult profiles and past the parental control. */
  pin: string | undefined;
  isRestricted = false;
  readonly createdDate: string;
  readonly profiles: Profile[];
  readonly linkedAccounts: LinkedAccount[] = [];
  details: Record<string, unknown> = {};
  /** Partition to the options chosen. */
  partitions: Record<string, string[]> = {};
  consents: Record<string, unknown> = {};
  private readonly libraries = new Map<string, Library>();

  constructor(facts: AccountFacts, now: number) {
    this.id = facts.id ?? randomUUID();
    this.email = facts.email;
    this.name = facts.name ?? '';
    this.plan = facts.plan ?? 'GUEST';
    this.country = facts.country ?? 'GB';
    this.usesVpn = facts.usesVpn ?? false;
    this.isIncomplete = facts.isIncomplete ?? false;
    this.tokenLife = facts.tokenLife ?? TEN_MINUTES;
    this.pin = facts.pin;
    this.createdDate = new Date(now).toISOString();
    this.profiles = [this.makeProfile('main', 'MAIN', 'ADULT', this.name || 'Guest')];
    if (facts.childName) {
      this.profiles.push(this.makeProfile('child', 'SECONDARY', 'CHILD', facts.childName));
    }
  }

  get isGuest(): boolean {
    return this.plan === 'GUEST';
  }

  get mainProfile(): Profile {
    const [main] = this.profiles;
    if (!main) throw new Error('An account always has its main profile');
    return main;
  }

  getProfile(id: string | undefined): Profile {
    return this.profiles.find(({ profileId }) => profileId === id) ?? this.mainProfile;
  }

  makeProfile(
    id: string,
    category: Profile['category'],
    type: Profile['type'],
    displayName: string,
  ): Profile {
    return {
      profileId: `${this.id}-${id}`,
      accountId: this.id,
      category,
      type,
      displayName,
      avatar: '',
      preferences: {},
    };
  }

  /** What one profile has watched and kept. */
  getLibrary(profile: Profile): Library {
    const held = this.libraries.get(profile.profileId);
    if (held) return held;
    const library = new Library();
    this.libraries.set(profile.profileId, library);
    return library;
  }
}
