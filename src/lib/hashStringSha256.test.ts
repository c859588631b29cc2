import { createHash } from 'node:crypto';
import { hashStringSha256 } from './hashStringSha256';

it('hashes the UTF-8 bytes of the trimmed, lower-cased text', () => {
  const digest = createHash('sha256').update('zoë@example.com').digest('hex');
  expect(hashStringSha256(' ZOË@Example.com\n')).toBe(digest);
});

it.each([undefined, '', '  '])('has no digest for %j', text => {
  expect(hashStringSha256(text)).toBeUndefined();
});
