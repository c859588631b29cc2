import type { Heartbeat } from '#/content/heartbeats/types';
import { reduceHeartbeats } from './reduceHeartbeats';

const watched = (id: number | undefined, title: string | undefined, ...collections: number[]) =>
  ({
    id,
    metadata: title && { title },
    contentContext: collections.map(collection => ({ type: 'SERIES', id: collection })),
  }) as Partial<Heartbeat>;

it('returns the last title of each collection and skips incomplete heartbeats', () => {
  const heartbeats = [
    watched(1, 'One', 7, 9),
    watched(2, 'Two', 8),
    watched(3, 'Three', 7),
    watched(4, 'Alone'),
    watched(undefined, 'Nameless', 7),
    watched(5, undefined, 7),
  ];
  expect(reduceHeartbeats(heartbeats)).toEqual({ SERIES_7_TITLE: 'Three', SERIES_8_TITLE: 'Two' });
});
