import { getLanguageNumberAgreement } from './countLabels';

test.each([
  [0, 'plural', 'plural'],
  [1, 'singular', 'singular'],
  [2, 'plural', 'dual'],
  [3, 'plural', 'plural'],
  [10, 'plural', 'plural'],
  [11, 'plural', 'singular'],
  [100, 'plural', 'singular'],
])('a count of %i takes the %s, in Arabic the %s', (count, form, arabicForm) => {
  expect(getLanguageNumberAgreement(count, false)).toBe(form);
  expect(getLanguageNumberAgreement(count, true)).toBe(arabicForm);
});
