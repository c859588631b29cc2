import { capitalizeFirstLetter, capitalizeFirstLetters, toTitleCase } from './capitalize';

it('writes words with their capitals', () => {
  expect(capitalizeFirstLetters('main eVENT  now')).toBe('Main EVENT  Now');
  expect(capitalizeFirstLetter('MAIN Event')).toBe('Main event');
  expect(toTitleCase('MAIN-event now')).toBe('Main-event Now');
});
