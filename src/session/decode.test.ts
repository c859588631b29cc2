import { makeToken } from '#/testing/makeToken';
import { decode, decodeUser } from './decode';

describe('decode', () => {
  it('reads the claims of a token, letters outside ASCII included', () => {
    const claims = { sub: 'ann|7', email: 'Zoë@例.example', gue: true };
    expect(decode(makeToken(claims))).toEqual(claims);
  });

  it('gives nothing for an empty token, where a user is an error', () => {
    expect(decode('')).toBeUndefined();
    expect(decode(null)).toBeUndefined();
    expect(() => decodeUser('')).toThrow('invalidToken');
  });

  it.each(['opaque', 'a.b', 'header.!!!.signature', `header.${btoa('"text"')}.signature`])(
    'refuses %s without quoting it',
    token => expect(() => decode(token)).toThrow(/^invalidToken$/),
  );
});

describe('decodeUser', () => {
  it('turns the partition choices into lists by key', () => {
    expect(decodeUser(makeToken({ rpd: ['clb:red,blue', 'team:9', 'loose'] })).rpd).toEqual({
      clb: ['red', 'blue'],
      team: ['9'],
      loose: [],
    });
    expect(decodeUser(makeToken({ sub: 'ann' })).rpd).toEqual({});
  });
});
