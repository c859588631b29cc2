import { capitalizeFirstLetter, capitalizeFirstLetters, toTitleCase } from './capitalize';

it('capitalises words', () => {
  expect(capitalizeFirstLetters('main eVENT  now')).toBe('Main EVENT  Now');
  expect(capitalizeFirstLetter('MAIN Event')).toBe('Main event');
  expect(toTitleCase('MAIN-event now')).toBe('Main-event Now');
});
