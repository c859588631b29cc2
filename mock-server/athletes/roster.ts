import { createFighter, divisions, type Fighter, fighters } from '../content/fighters';

/** Lightweights who aren't on any card yet, so they have no videos. They fill a second page. */
const NEWCOMERS = `
Idris Abernoth "Lantern", Milo Achterveld "Dynamo", Remy Aldecourt "Paperweight", Osric Amberlune "Dusk",
Tobias Eskerholt "Drift", Joaquin Echevarro "Relay", Felix Gantrow "Gantry", Nils Jorvasson "Longship",
Kofi Jantuah "Daybreak", Ilya Ulmarov "Tundra", Sami Ullervik "Sleet", Haru Yamakiri "Mist",
Emre Yaldiran "Bolt", Cian Dunmorrow "Peat", Lazlo Fenyvari "Pine", Matias Gorrosti "Holly",
Noor Haddaran "Ember", Piet Kloosterin "Abbot", Ravi Sundarel "Monsoon", Wes Winterbourn "Chalk"`;

const [, , , , lightweight] = divisions;
const LAST_RANK = 5;

const newcomers = NEWCOMERS.split(',')
  .map((entry, index) =>
    createFighter(entry, lightweight, fighters.length + index, LAST_RANK + 1 + index),
  )
  .map((fighter, index) => ({ ...fighter, wins: 12 - (index >> 1), losses: index % 4 }));

export const roster: readonly Fighter[] = [...fighters, ...newcomers];

const PHOTOS = ['image', 'fighterGallery'];
const MEASURES = ['weight', 'height', 'armReach'].flatMap(name => [name, `${name}Metric`]);
const CAREER = ['rank', 'ringfoldDebut', 'significantStrikes', 'grappling', 'records', 'fights'];

/** Real profiles have gaps. By slug. */
const MISSING_FIELDS: Record<string, string[]> = {
  abernoth: [...PHOTOS, ...MEASURES, ...CAREER, 'nickname', 'age'],
  achterveld: [...PHOTOS, 'grappling'],
  aldecourt: ['nickname', 'armReach', 'armReachMetric'],
};

export const getMissingFields = ({ slug }: Fighter): string[] => MISSING_FIELDS[slug] ?? [];

/** Results that the season's events never produce, against opponents from outside the roster. */
export function getUnusualFights({ slug }: Fighter) {
  if (slug !== 'achterveld') return [];
  return [
    ['2025-03-05', 'DRAW', 'DECISION_MAJORITY', 'Jon', 'Verrick'],
    ['2024-10-12', 'NO_CONTEST', 'OVERTURNED', 'Aldo', 'Penhallow'],
    ['2024-04-20', 'WIN', 'DQ', 'Rory', 'Stannick'],
  ].map(([date, outcome, winMethod, firstName, lastName], index) => ({
    date,
    endRound: 3 - index,
    outcome,
    winMethod,
    opponent: { fighterID: 900 + index, firstName, lastName, image: '' },
  }));
}

export function getRanking(weightClass: string): Fighter[] {
  if (!weightClass.endsWith('POUND_FOR_POUND')) {
    return roster.filter(
      fighter =>
        fighter.division.code === weightClass && !getMissingFields(fighter).includes('rank'),
    );
  }
  const isWomens = weightClass.startsWith('WOMENS');
  return fighters
    .filter(({ division, rank }) => division.code.startsWith('WOMENS') === isWomens && rank < 4)
    .sort((left, right) => left.rank - right.rank || right.wins - left.wins);
}
