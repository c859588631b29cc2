import { Screens } from '#/navigation/Screens';
import { stops } from '../../e2e/stops/stops';
import { featureScreenOptions } from './featureScreenOptions';
import { featureScreens } from './featureTable';
import { screenTable } from './screenTable';

const names = Object.keys(featureScreens);

it('lists the static options of every feature screen outside its chunk', () => {
  const unlisted = names.filter(
    name => featureScreens[name]?.().options !== featureScreenOptions[name]?.(),
  );
  expect(unlisted).toEqual([]);
});

it('lists each feature screen once, under a name that the browser registers', () => {
  expect(names.filter(name => name in screenTable)).toEqual([]);
  expect(Object.values(Screens)).toEqual(expect.arrayContaining(names));
});

it('has a stop of the native smoke test for every registered screen', () => {
  const visited = new Set(stops.flatMap(stop => stop.screens));
  const unvisited = [...Object.keys(screenTable), ...names].filter(name => !visited.has(name));
  expect(unvisited).toEqual([]);
});
