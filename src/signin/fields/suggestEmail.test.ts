import { suggestEmail } from './suggestEmail';

it.each([
  ['Ann@gmial.com', 'Ann@gmail.com'],
  ['ann@hotmail.co', 'ann@hotmail.com'],
  ['ann@Gmail.com', undefined],
  ['ann@mail.com', undefined],
  ['ann@vantor.example', undefined],
  ['ann@b@gmial.com', undefined],
  ['gmial.com', undefined],
])('for %s suggests %s', (typed, suggestion) => {
  expect(suggestEmail(typed)).toBe(suggestion);
});
