/** The 24/7 channels. */
export const channels = [
  { id: 1, liveEventId: 401, name: 'One', categoryId: 1, slug: 'one' },
  { id: 2, liveEventId: 402, name: 'Classics', categoryId: 1, slug: 'classics' },
  { id: 3, liveEventId: 403, name: 'Stories', categoryId: 2, slug: 'stories' },
  { id: 4, liveEventId: 404, name: 'School', categoryId: 2, slug: 'school' },
  { id: 5, liveEventId: 405, name: 'Talk', categoryId: 2, slug: 'talk' },
] as const;
export type Channel = (typeof channels)[number];

export const findChannel = (liveEventId: number): Channel | undefined =>
  channels.find(channel => channel.liveEventId === liveEventId);
