import { randomUUID } from 'node:crypto';
import { Library } from '../lists/Library';

/** What an account may watch: everything, free content, or only content that needs no account. */
export type Plan = 'MEMBER' | 'FREE' | 'GUEST';

/** What an account still owes: the sign-up fields with consent, consent alone, or one optional field. */
export type MissingInformation = 'ALL' | 'CONSENT' | 'OPTIONAL_FIELD';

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

export interface AccountOptions {
  id?: string;
  email?: string;
  name?: string;
  plan?: Plan;
  /** Two-letter country code. */
  country?: string;
  /** Is behind a VPN, which a realm may block. */
  usesVpn?: boolean;
  missing?: MissingInformation;
  /** Access token lifetime in seconds. */
  tokenLife?: number;
  pin?: string;
  /** Adds a child profile with this name. */
  childName?: string;
}

const TEN_MINUTES = 600;

/** A guest, a sample user or a user who has signed up. */
export class Account {
  readonly id: string;
  email: string | undefined;
  name: string;
  plan: Plan;
  readonly country: string;
  readonly usesVpn: boolean;
  missing: MissingInformation | undefined;
  readonly tokenLife: number;
  /** Protects adult profiles and parental controls. */
  pin: string | undefined;
  isRestricted = false;
  readonly createdDate: string;
  readonly profiles: Profile[];
  readonly linkedAccounts: LinkedAccount[] = [];
  details: Record<string, unknown> = {};
  /** Selected options by partition. */
  partitions: Record<string, string[]> = {};
  consents: Record<string, unknown> = {};
  private readonly libraries = new Map<string, Library>();

  constructor(facts: AccountOptions, now: number) {
    this.id = facts.id ?? randomUUID();
    this.email = facts.email;
    this.name = facts.name ?? '';
    this.plan = facts.plan ?? 'GUEST';
    this.country = facts.country ?? 'GB';
    this.usesVpn = facts.usesVpn ?? false;
    this.missing = facts.missing;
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

  /** One profile's watch history, favourites and watchlists. */
  getLibrary(profile: Profile): Library {
    const held = this.libraries.get(profile.profileId);
    if (held) return held;
    const library = new Library();
    this.libraries.set(profile.profileId, library);
    return library;
  }
}
