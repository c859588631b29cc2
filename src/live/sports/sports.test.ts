import { createBasketballMessageHandler } from './createBasketballMessageHandler';
import { createGolfMessageHandler } from './createGolfMessageHandler';

const handlers = {
  basketball: createBasketballMessageHandler({ gameId: 7 }),
  golf: createGolfMessageHandler({ tournamentExid: 'T' }),
};
const scorecard = { statType: 'SCORECARD', rounds: [], externalSources: [{ id: 'P' }] };

it.each<[keyof typeof handlers, object | null, string?, unknown?]>([
  [
    'basketball',
    { version: 1, statType: 'BOX_SCORE', boxScore: 1 },
    '[BasketballBoxScore] UPDATE_LIVE_STAT',
    { id: 7, data: 1 },
  ],
  ['basketball', { version: 2, statType: 'BOX_SCORE', boxScore: 1 }, undefined, undefined],
  ['basketball', null, undefined, undefined],
  ['golf', scorecard, '[Golf Scorecard] LIVE_UPDATE', { ...scorecard, tournamentExid: 'T' }],
  ['golf', { ...scorecard, externalSources: [] }, undefined, undefined],
  [
    'golf',
    { statType: 'LEADERBOARD_SCORE', leaderboardPlayerScores: [1] },
    '[Golf Leaderboard] LIVE_PLAYER_UPDATE',
    [1],
  ],
])('handles the %s message %j', (sport, message, type, payload) => {
  const dispatch = jest.fn();
  handlers[sport]({ message: JSON.stringify({ message }) }, dispatch, undefined);
  expect(dispatch.mock.calls).toEqual(type ? [[{ type, payload }]] : []);
});
