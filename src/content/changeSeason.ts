import type { WatchContext } from './types';
import { WatchContextType } from './vocabulary';

/** The watch context after the user picks another season, which is not the one in a watchlist. */
export function changeSeason(contexts: WatchContext[] = [], seasonId: string): WatchContext[] {
  return contexts
    .filter(({ type }) => type !== WatchContextType.WATCHLIST)
    .map(context =>
      context.type === WatchContextType.SEASON ? { ...context, id: seasonId } : context,
    );
}
