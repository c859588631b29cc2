/*
 * Checks how message programmes are localised and how the placeholder before a channel's first
 * programme is timed.
 */
import { generatePlaceholderProgramme, getProgrammeFromMessage } from './programmes';

// The rows cover an exact locale, a shared language (en_AU finds en_GB through "en"), and a
// language with no translation, which takes the first key.
test.each([
  ['en_US', 'Morning'],
  ['en_AU', 'Morning'],
  ['fr_FR', 'Matin'],
  ['de_DE', 'Morning'],
])('localises a programme from a message for %s', (locale, name) => {
  const programme = { localisedValues: { en_GB: 'Morning', fr_FR: 'Matin' } };
  const message = {
    id: 3,
    startDate: '2030-05-01T10:00:00Z',
    endDate: '2030-05-01T11:00:00Z',
    programme,
    genre: { localisedValues: {} },
  };
  expect(getProgrammeFromMessage(message, locale)).toMatchObject({
    id: 3,
    duration: 3_600_000,
    programme: name,
    genre: undefined,
    episode: undefined,
  });
});

test('a placeholder fills the 90 minutes before the first programme', () => {
  const startDate = Date.UTC(2030, 4, 1);
  const programme = generatePlaceholderProgramme({ startDate });
  expect(programme).toMatchObject({
    placeholder: true,
    startDate: startDate - 5_400_000,
    endDate: startDate,
    duration: 5_400_000,
  });
  // The id is the start time plus a random whole number, so a range is checked.
  expect(programme.id - startDate).toBeGreaterThanOrEqual(0);
  expect(programme.id - startDate).toBeLessThanOrEqual(10_000);
});
