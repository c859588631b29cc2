export interface Watched {
  videoId: number;
  /** Seconds. */
  progress: number;
  /** Epoch milliseconds. */
  at: number;
}

export interface WatchlistItem {
  contentType: string;
  id: number;
}

export interface Watchlist {
  id: number;
  name: string;
  items: WatchlistItem[];
  systemDefinedType?: 'FAVOURITES';
  /** The account id of the owner, if another user shared the list. */
  sharedBy?: string;
}

/** One profile's watch history, favourites and watchlists, newest first. */
export class Library {
  favourites: number[] = [];
  readonly favouriteChannels = new Set<number>();
  watchlists: Watchlist[] = [
    { id: 1, name: 'My List', items: [], systemDefinedType: 'FAVOURITES' },
  ];
  watched: Watched[] = [];
  /** Acknowledged promotions, so that each is shown once. */
  readonly seenPromotions = new Set<number>();
  private nextWatchlist = 2;

  setFavourite(videoId: number, isFavourite: boolean): void {
    this.favourites = this.favourites.filter(id => id !== videoId);
    if (isFavourite) this.favourites.unshift(videoId);
  }

  watch(entry: Watched): void {
    this.watched = [entry, ...this.watched.filter(({ videoId }) => videoId !== entry.videoId)];
  }

  createWatchlist(name: string): Watchlist {
    const watchlist = { id: this.nextWatchlist, name, items: [] };
    this.nextWatchlist += 1;
    this.watchlists.unshift(watchlist);
    return watchlist;
  }
}
