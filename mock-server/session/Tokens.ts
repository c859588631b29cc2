import { createHmac, timingSafeEqual } from 'node:crypto';

export interface Claims {
  /** The account id. */
  sub: string;
  /** The realm that the token is for. */
  aud: string[];
  /** Epoch seconds. */
  iat: number;
  exp: number;
  jti: string;
  use: 'access' | 'refresh';
  [claim: string]: unknown;
}

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const HEADER = encode({ alg: 'HS256', typ: 'JWT' });

/** Signs and verifies JWTs. */
export class Tokens {
  constructor(private readonly key: string) {}

  write(claims: Claims): string {
    const content = `${HEADER}.${encode(claims)}`;
    return `${content}.${this.sign(content)}`;
  }

  /** Returns the claims if the signature is valid; doesn't check expiry. */
  read(token: string | undefined): Claims | undefined {
    const [header, payload, signature] = (token ?? '').split('.');
    if (!payload || !signature) return undefined;
    const expected = Buffer.from(this.sign(`${header}.${payload}`));
    const given = Buffer.from(signature);
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
    return JSON.parse(Buffer.from(payload, 'base64url').toString()) as Claims;
  }

  private sign(content: string): string {
    return createHmac('sha256', this.key).update(content).digest('base64url');
  }
}
