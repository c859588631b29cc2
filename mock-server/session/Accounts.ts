import { randomUUID, scryptSync, timingSafeEqual } from 'node:crypto';
import type { RealmId } from '../realms/realmIds';
import { Account, type Profile } from './Account';
import { SAMPLE_PASSWORD, sampleUsers } from './sampleUsers';
import { type Claims, Tokens } from './Tokens';

export interface TokenPair {
  authorisationToken: string;
  refreshToken: string;
}

/** How a session was started; the tokens carry it as `ap.apt`. */
export type SignInMethod = 'ID' | 'FIREBASE' | 'OPENID_CONNECT' | 'GENERIC_OAUTH' | 'ADOBE_DCR';

export interface Session {
  method?: SignInMethod;
  account: Account;
  profile: Profile;
  /** The token's plan no longer matches the account's. */
  isOutdated?: boolean;
}

const REFRESH_LIFE = 30 * 24 * 3600;

const digest = (password: string) => scryptSync(password, 'vantor', 32, { N: 1024 });

/** Stores accounts and issues their tokens. */
export class Accounts {
  private readonly accounts = new Map<string, Account>();
  private readonly passwords = new Map<string, Buffer>();
  /** Refresh tokens that have already been used. */
  private readonly spent = new Set<string>();
  private readonly tokens: Tokens;
  /** Token generations: tokens from an earlier one are invalid. */
  private readonly eras = { access: 0, refresh: 0 };

  constructor(
    tokenKey: string,
    private readonly now: () => number,
  ) {
    this.tokens = new Tokens(tokenKey);
    for (const user of sampleUsers) this.register(new Account(user, now()), SAMPLE_PASSWORD);
  }

  createGuest(): Account {
    const guest = new Account({}, this.now());
    this.accounts.set(guest.id, guest);
    return guest;
  }

  /** Returns undefined if the email is taken. */
  signUp(email: string, password: string, name: string): Account | undefined {
    if (this.findByEmail(email)) return undefined;
    const account = new Account({ email, name, plan: 'FREE' }, this.now());
    this.register(account, password);
    return account;
  }

  signIn(email: unknown, password: unknown): Account | undefined {
    if (typeof email !== 'string' || typeof password !== 'string') return undefined;
    const account = this.findByEmail(email);
    const expected = account && this.passwords.get(account.id);
    return expected && timingSafeEqual(expected, digest(password)) ? account : undefined;
  }

  findByEmail(email: string): Account | undefined {
    const wanted = email.toLowerCase();
    return [...this.accounts.values()].find(account => account.email?.toLowerCase() === wanted);
  }

  delete(account: Account): void {
    this.accounts.delete(account.id);
    this.passwords.delete(account.id);
  }

  issue(
    account: Account,
    realm: RealmId,
    profile = account.mainProfile,
    method: SignInMethod = 'ID',
  ): TokenPair {
    return {
      authorisationToken: this.issueAccessToken({ account, profile, method }, realm),
      refreshToken: this.write(account, realm, profile, 'refresh', REFRESH_LIFE, {
        ap: { apt: method },
      }),
    };
  }

  issueAccessToken({ account, profile, method = 'ID' }: Session, realm: RealmId): string {
    return this.write(account, realm, profile, 'access', account.tokenLife, {
      gue: account.isGuest || undefined,
      apr: account.isGuest ? undefined : 'ID',
      ap: account.isGuest ? undefined : { apt: method },
      plan: account.plan,
      pro: { id: profile.profileId, tp: profile.type === 'CHILD' ? 'c' : 'a' },
      par: account.isRestricted || undefined,
      lo2: `${account.country}:ALL`,
      email: account.email,
      rpd: Object.entries(account.partitions).map(([key, values]) => `${key}:${values.join(',')}`),
    });
  }

  /** Returns an access token's session; undefined if it is forged, expired or for another realm. */
  authorise(token: string | undefined, realm: RealmId): Session | undefined {
    const claims = this.tokens.read(token);
    return claims?.use === 'access' && this.isGood(claims, realm)
      ? this.getSession(claims)
      : undefined;
  }

  /**
   * Exchanges a single-use refresh token for a new pair. A profile switch replaces only the access
   * token, so the expired one names the profile: otherwise a child would become the main adult.
   */
  refresh(token: string | undefined, realm: RealmId, accessToken?: string): TokenPair | undefined {
    const claims = this.tokens.read(token);
    if (claims?.use !== 'refresh' || this.spent.has(claims.jti)) return undefined;
    if (!this.isGood(claims, realm)) return undefined;
    const session = this.getSession(claims);
    if (!session) return undefined;
    this.spent.add(claims.jti);
    const expired = this.tokens.read(accessToken);
    const { profile } = (expired?.sub === claims.sub && this.getSession(expired)) || session;
    return this.issue(session.account, realm, profile, session.method);
  }

  /** Expires every access token issued so far; they can still be refreshed. */
  expireTokens(): void {
    this.eras.access += 1;
  }

  /** Invalidates all access and refresh tokens. */
  endSessions(): void {
    this.expireTokens();
    this.eras.refresh += 1;
  }

  private register(account: Account, password: string): void {
    this.accounts.set(account.id, account);
    this.passwords.set(account.id, digest(password));
  }

  private isGood({ aud, exp, era, use }: Claims, realm: RealmId): boolean {
    return aud.includes(realm) && exp * 1000 > this.now() && Number(era) >= this.eras[use];
  }

  private getSession({ ap, gue, plan, pro, sub }: Claims): Session | undefined {
    const account = this.accounts.get(sub) ?? (gue ? this.restoreGuest(sub) : undefined);
    return (
      account && {
        account,
        profile: account.getProfile((pro as { id?: string })?.id),
        method: (ap as { apt?: SignInMethod })?.apt,
        isOutdated: plan !== account.plan,
      }
    );
  }

  /** Guests exist only in memory, but their tokens survive a server restart. */
  private restoreGuest(id: string): Account {
    const guest = new Account({ id }, this.now());
    this.accounts.set(id, guest);
    return guest;
  }

  private write(
    account: Account,
    realm: RealmId,
    profile: Profile,
    use: Claims['use'],
    life: number,
    claims: Record<string, unknown> = {},
  ): string {
    const seconds = Math.floor(this.now() / 1000);
    return this.tokens.write({
      sub: account.id,
      aud: [realm],
      iat: seconds,
      exp: seconds + life,
      jti: randomUUID(),
      use,
      era: this.eras[use],
      gue: account.isGuest || undefined,
      pro: { id: profile.profileId },
      ...claims,
    });
  }
}
