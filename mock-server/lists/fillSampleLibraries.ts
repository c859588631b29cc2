import type { Catalogue } from '../content/Catalogue';
import type { Accounts } from '../session/Accounts';
import type { Library, WatchlistItem } from './Library';

const HOUR = 3_600_000;
const MIXED_LIST_SIZE = 60;
const COLLECTOR_LISTS = 30;

const toItems = (contentType: string, entries: { id: number }[]): WatchlistItem[] =>
  entries.map(({ id }) => ({ contentType, id }));

/** Adds a watchlist for each cover layout, a long one and a shared one, and fills My List. */
function addSampleWatchlists(library: Library, catalogue: Catalogue): void {
  const videos = toItems('VOD', catalogue.getReleased());
  const collections = [
    ...toItems('VOD_SERIES', catalogue.series.slice(0, 1)),
    ...toItems('PLAYLIST', catalogue.playlists.slice(0, 1)),
    ...toItems('VOD_SEASON', catalogue.seasons.slice(-1)),
  ];
  const mixed = [...videos.slice(40, 42), ...collections, ...videos.slice(42)];
  const samples: [string, WatchlistItem[]][] = [
    ['Someday', []],
    ['Watch tonight', videos.slice(100, 101)],
    ['Rematches', videos.slice(102, 104)],
    ['Title fights', videos.slice(105, 108)],
    ['The long haul', mixed.slice(0, MIXED_LIST_SIZE)],
  ];
  for (const [name, items] of samples) library.createWatchlist(name).items = items;
  Object.assign(library.createWatchlist('Alex’s picks'), {
    items: videos.slice(110, 118),
    sharedBy: 'user-family',
  });
  const myList = library.watchlists.find(({ systemDefinedType }) => systemDefinedType);
  if (myList) myList.items = [...videos.slice(120, 124), ...collections, ...videos.slice(124, 147)];
}

function findMainLibrary(accounts: Accounts, email: string): Library | undefined {
  const account = accounts.findByEmail(email);
  return account?.getLibrary(account.mainProfile);
}

/** Seeds the sample members with watch history, favourites and watchlists. */
export function fillSampleLibraries(accounts: Accounts, catalogue: Catalogue, now: number): void {
  const released = catalogue.getReleased();
  const fights = released.filter(({ subject }) => subject.startsWith('bout_'));
  const episodes = catalogue.seasons.flatMap(season => season.episodes.slice(1, 2));
  for (const email of ['fan@vantor.example', 'family@vantor.example']) {
    const library = findMainLibrary(accounts, email);
    if (!library) continue;
    const watched = [...fights.slice(6, 10), ...episodes.slice(0, 3), ...fights.slice(20, 32)];
    for (const [index, video] of watched.toReversed().entries()) {
      const age = watched.length - index;
      // The oldest were watched to the end.
      const share = age > 8 ? 1 : 0.15 + ((age * 0.23) % 0.7);
      library.watch({
        videoId: video.id,
        progress: Math.round(video.seconds * share),
        at: now - age * 9 * HOUR,
      });
    }
    for (const video of fights.slice(12, 20)) library.setFavourite(video.id, true);
    if (email === 'fan@vantor.example') addSampleWatchlists(library, catalogue);
    library.createWatchlist('Sunday').items = toItems('VOD', fights.slice(30, 36));
  }

  const collection = findMainLibrary(accounts, 'collector@vantor.example');
  for (let week = 1; collection && week <= COLLECTOR_LISTS; week += 1) {
    const videos = released.slice(4 * week, 4 * week + 4);
    collection.createWatchlist(`Week ${week}`).items = toItems('VOD', videos);
  }
}
