/*
 * Chooses a label key and its string tokens from the first three entries of a video's context
 * list. The first entry decides the label unless it is a watchlist, in which case the entries
 * after it do. Null means that no label fits.
 */
import type { WatchContext } from './types';
import { WatchContextType } from './vocabulary';

/** `type` is any string, since the API may send collection types that the app doesn't know. */
type Context = Omit<WatchContext, 'id' | 'type'> & { type: string };

interface WatchedContent {
  title?: string;
  contentContext?: Context[];
}

export interface ContentContextTitle {
  /** A label key. */
  key: string;
  tokens: Record<string, string>;
}

/**
 * Uses `??`, so 0 becomes "0" and only null or undefined becomes an empty string.
 */
const text = (value?: string | number): string => String(value ?? '');

const seasonTokens = (context: Context) => ({
  episodeNumber: text(context.episodeNumber),
  seasonNumber: text(context.seasonNumber),
  seriesTitle: text(context.seriesTitle),
});

const playlistTokens = (context: Context) => ({
  playlistTitle: text(context.playlistTitle),
  vodOrder: text(context.vodOrder),
});

/** The title label of a video within the playlist, season, series or watchlist it is watched in. */
export function parseContentContext(content: WatchedContent): ContentContextTitle | null {
  const [first, second, third] = content.contentContext ?? [];
  const contentTitle = text(content.title);
  const titled = (key: string, tokens: Record<string, string> = {}) => ({
    key,
    tokens: { contentTitle, ...tokens },
  });

  switch (first?.type) {
    case WatchContextType.PLAYLIST:
      return first.playlistTitle ? titled('playlistContextTitle', playlistTokens(first)) : null;
    case WatchContextType.SEASON:
      return titled('seasonContextTitle', seasonTokens(first));
    case WatchContextType.SERIES:
      // Season tokens are spread last, so the season's `seriesTitle` replaces the one from the
      // series. Without a season the spread of `false` adds nothing.
      return titled('seriesContextTitle', {
        seriesTitle: text(first.seriesTitle),
        ...(second?.type === WatchContextType.SEASON && seasonTokens(second)),
      });
    case WatchContextType.WATCHLIST:
      // Leaves the switch so that the checks below can look at what follows the watchlist.
      break;
    default:
      return null;
  }

  if (!second) return titled('watchlistVodContextTitle');
  if (second.type === WatchContextType.PLAYLIST) {
    return titled('watchlistPlaylistContextTitle', playlistTokens(second));
  }
  if (second.type === WatchContextType.SEASON) {
    return titled('watchlistSeasonContextTitle', seasonTokens(second));
  }
  // A series inside a watchlist needs its season as the third entry, since the tokens come from
  // there; otherwise the result is null.
  if (second.type === WatchContextType.SERIES && third?.type === WatchContextType.SEASON) {
    return titled('watchlistSeriesContextTitle', seasonTokens(third));
  }
  return null;
}
