import type { Catalogue } from '../content/Catalogue';
import type { Accounts } from '../session/Accounts';

const HOUR = 3_600_000;

/** Seeds the sample members with watch history, favourites and a custom watchlist. */
export function fillSampleLibraries(accounts: Accounts, catalogue: Catalogue, now: number): void {
  const released = catalogue.getReleased();
  const fights = released.filter(({ subject }) => subject.startsWith('bout_'));
  const episodes = catalogue.seasons.flatMap(season => season.episodes.slice(1, 2));
  for (const email of ['fan@vantor.example', 'family@vantor.example']) {
    const account = accounts.findByEmail(email);
    if (!account) continue;
    const library = account.getLibrary(account.mainProfile);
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
    const watchlist = library.createWatchlist('Sunday');
    watchlist.items = fights.slice(30, 36).map(({ id }) => ({ contentType: 'VOD', id }));
  }
}
