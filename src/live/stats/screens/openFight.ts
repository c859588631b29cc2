import type { ContentId } from '#/content/types';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import type { LiveStatFight } from '../types';

export interface FightProps {
  componentId: string;
  eventId: ContentId;
  fight: LiveStatFight;
}

/** Opens a fight's statistics, or the comparison of its fighters if it has none yet. */
export function openFight({ componentId, eventId, fight }: FightProps): void {
  const { blue, fightId, hasFinalStats, live, red } = fight;
  if (live || hasFinalStats) {
    const passProps = { eventId, fightId, isLive: Boolean(live) };
    navigate({ componentId, screen: Screens.LIVE_STAT_FIGHT_STAT, passProps });
  } else {
    const passProps = { id1: red?.fighterId, id2: blue?.fighterId };
    navigate({ componentId, screen: Screens.FIGHTER_STATS, passProps });
  }
}
