import { textDirection } from '.';

it('changes direction without a restart', () => {
  textDirection.set(true, 'ar');
  expect(textDirection.isRTL).toBe(true);
  textDirection.set(false, 'en');
  expect(textDirection.isRTL).toBe(false);
});
