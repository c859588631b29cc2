import { parseStatMessage } from '../parseStatMessage';
import type { ChannelHandler } from '../WebSocketManager';
import { GolfLeaderboardActions, GolfScorecardActions } from './golfActions';

export const GolfMessageStatType = {
  LEADERBOARD_SCORE: 'LEADERBOARD_SCORE',
  LEADERBOARD_PROBABILITY: 'LEADERBOARD_PROBABILITY',
  SCORECARD: 'SCORECARD',
} as const;

function toAction(message: Record<string, unknown>, tournamentExid: string) {
  const { externalSources, rounds } = message;
  const { leaderboardPlayerScores: scores, leaderboardPlayerProbabilities: odds } = message;
  switch (message.statType) {
    case GolfMessageStatType.SCORECARD:
      return rounds && Array.isArray(externalSources) && externalSources[0]?.id
        ? GolfScorecardActions.liveUpdate({ ...message, tournamentExid })
        : undefined;
    case GolfMessageStatType.LEADERBOARD_SCORE:
      return scores ? GolfLeaderboardActions.livePlayerUpdate(scores) : undefined;
    case GolfMessageStatType.LEADERBOARD_PROBABILITY:
      return odds ? GolfLeaderboardActions.liveProbabilityUpdate(odds) : undefined;
    default:
      return undefined;
  }
}

export function createGolfMessageHandler(options: { tournamentExid: string }): ChannelHandler {
  return (event, dispatch) => {
    const message = parseStatMessage(event);
    const action = message && toAction(message, options.tournamentExid);
    if (action) dispatch(action);
  };
}
