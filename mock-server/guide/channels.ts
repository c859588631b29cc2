/**
 * Defines the guide's channels from a compact list of entries. Numbers are assigned by position
 * before sorting, so the guide's order by category doesn't affect the ids. Channels are looked up
 * by live event id, which differs from the channel id.
 */
export interface Channel {
  id: number;
  liveEventId: number;
  name: string;
  categoryId: number;
  /** The kind of programmes it shows. */
  slug: 'one' | 'classics' | 'stories' | 'school' | 'talk';
  /** What sets a channel apart, so that each case can be seen. */
  trait?: 'denied' | 'signIn' | 'noLogo' | 'secondaryLogo' | 'gaps' | 'offAir';
}

type Entry = [name: string, categoryId: number, slug: Channel['slug'], trait?: Channel['trait']];

/**
 * Order matters: inserting an entry renumbers those after it, and the first five become the main
 * channels.
 */
const entries: Entry[] = [
  ['One', 1, 'one'],
  ['Classics', 1, 'classics'],
  ['Stories', 2, 'stories'],
  ['School', 3, 'school'],
  ['Talk', 2, 'talk'],
  ['Two', 1, 'one'],
  ['Premium', 1, 'one', 'denied'],
  ['Club', 1, 'one', 'signIn'],
  ['Regional', 1, 'one', 'noLogo'],
  ['Nights', 1, 'classics', 'gaps'],
  ['Legends', 1, 'classics', 'secondaryLogo'],
  ['Extra', 1, 'one', 'offAir'],
  ['Europe', 1, 'one'],
  ['Asia', 1, 'one'],
  ['Americas', 1, 'one'],
  ['Vault', 1, 'classics'],
  ['Docs', 2, 'stories'],
  ['Inside', 2, 'stories'],
  ['Road', 2, 'stories'],
  ['Origins', 2, 'stories'],
  ['Studio', 2, 'talk'],
  ['Corner', 2, 'talk'],
  ['Debate', 2, 'talk'],
  ['Gym', 3, 'school'],
  ['Strike', 3, 'school'],
  ['Ground', 3, 'school'],
  ['Coach', 3, 'school'],
  ['Drills', 3, 'school'],
  ['Fit', 3, 'school'],
  ['Juniors', 3, 'school'],
];

/**
 * The seventh entry, Premium, gets id 7 and live event id 407. The trait stays undefined for
 * regular channels.
 */
const numbered = entries.map(
  ([name, categoryId, slug, trait], index): Channel => ({
    id: index + 1,
    liveEventId: 401 + index,
    name,
    categoryId,
    slug,
    trait,
  }),
);

/** The 24/7 channels that are also listed among the live events. */
export const mainChannels = numbered.slice(0, 5);

/** All channels, in the guide's order. */
export const channels = numbered.toSorted((one, other) => one.categoryId - other.categoryId);

/**
 * Expects the live event id, such as 401, and not the channel id; an unknown one gives undefined.
 */
export const findChannel = (liveEventId: number): Channel | undefined =>
  channels.find(channel => channel.liveEventId === liveEventId);
