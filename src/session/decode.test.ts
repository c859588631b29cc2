import { makeToken } from '#/testing/makeToken';
import { decode, decodeUser } from './decode';

describe('decode', () => {
  it('decodes token claims, including non-ASCII characters', () => {
    const claims = { sub: 'ann|7', email: 'Zoë@例.example', gue: true };
    expect(decode(makeToken(claims))).toEqual(claims);
  });

  it('returns undefined for an empty token, while decodeUser throws', () => {
    expect(decode('')).toBeUndefined();
    expect(decode(null)).toBeUndefined();
    expect(() => decodeUser('')).toThrow('invalidToken');
  });

  it.each(['opaque', 'a.b', 'header.!!!.signature', `header.${btoa('"text"')}.signature`])(
    'rejects %s without including it in the error',
    token => expect(() => decode(token)).toThrow(/^invalidToken$/),
  );
});

describe('decodeUser', () => {
  it('parses the partition choices into arrays by key', () => {
    expect(decodeUser(makeToken({ rpd: ['clb:red,blue', 'team:9', 'loose'] })).rpd).toEqual({
      clb: ['red', 'blue'],
      team: ['9'],
      loose: [],
    });
    expect(decodeUser(makeToken({ sub: 'ann' })).rpd).toEqual({});
  });
});
