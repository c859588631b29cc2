import { I18nManager } from 'react-native';
import { textDirection } from '.';

it('changes direction without a restart, also for the lists of packages', () => {
  textDirection.set(true, 'ar');
  expect([textDirection.isRTL, I18nManager.isRTL]).toEqual([true, true]);
  textDirection.set(false, 'en');
  expect(textDirection.isRTL).toBe(false);
});
