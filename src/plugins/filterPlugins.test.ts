import {
  filterOverlayPlugins,
  filterSidebarPlugins,
  filterVideoDetailsPlugins,
} from './filterPlugins';
import { normalisePlugins } from './normalisePlugin';
import type { PluginRecord } from './types';

const page = (id: string, payload: object = {}, subtype = 'sidebar') => ({
  id,
  type: 'iframe',
  subtype,
  payload: JSON.stringify({ pluginSource: 'https://a.example', displayMode: 'all', ...payload }),
});
const engagement = (popupPosition: string) => ({
  id: 'e',
  type: 'livelike',
  subtype: 'sidebar',
  payload: { clientId: 'c', displayMode: 'portrait', popupPosition },
});

it.each([
  ['no plugins', undefined, ['', '', '']],
  ['a broken payload among good ones', [page('a'), { ...page('b'), payload: '{' }], ['', '', '']],
  [
    'entries and payloads that are no objects',
    [null, page('a'), { ...page('b'), payload: 'null' }],
    ['a', 'a', ''],
  ],
  [
    'ranks as numbers, strings and nonsense',
    [
      page('x', { pluginRank: 'top' }),
      page('c', { pluginRank: '10' }),
      page('a', { pluginRank: 0 }),
      page('b', { pluginRank: 2 }),
    ],
    ['abcx', 'abcx', ''],
  ],
  ['a page without a usable URL', [page('a', { pluginSource: {} })], ['', '', '']],
  ['a landscape page', [page('a', { displayMode: 'landscape' })], ['', 'a', '']],
  ['an overlay page', [page('a', {}, 'overlay')], ['', '', 'a']],
  ['engagement with pop-ups', [engagement('bottomLeft')], ['e', '', 'e']],
  ['engagement without pop-ups', [engagement('none')], ['e', '', '']],
  ['statistics without a match', [{ ...page('a'), type: 'brelva' }], ['', '', '']],
])('places %s', (_case, records, expected) => {
  const plugins = normalisePlugins(records as PluginRecord[]);
  const filters = [filterVideoDetailsPlugins, filterSidebarPlugins, filterOverlayPlugins];
  expect(
    filters.map(filter =>
      filter(plugins)
        .map(({ id }) => id)
        .join(''),
    ),
  ).toEqual(expected);
});
