import { createHmac, timingSafeEqual } from 'node:crypto';

export interface Claims {
  /** The account. */
  sub: string;
  /** The client configuration that the token is for. */
  aud: string[];
  /** Seconds since 1970. */
  iat: number;
  exp: number;
  jti: string;
  use: 'access' | 'refresh';
  [claim: string]: unknown;
}

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const HEADER = encode({ alg: 'HS256', typ: 'JWT' });

/** Writes tokens that anybody can decode and only this service can make. */
export class Tokens {
  constructor(private readonly key: string) {}

  write(claims: Claims): string {
    const content = `${HEADER}.${encode(claims)}`;
    return `${content}.${this.sign(content)}`;
  }

  /** The claims of a token made here, expired or not. */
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
