import type { ContentId } from '#/content/types';
import { parseStatMessage } from '../parseStatMessage';
import type { ChannelHandler } from '../WebSocketManager';
import {
  BasketballBoxScoreActions,
  BasketballGameInformationActions,
  BasketballMatchUpActions,
  BasketballPlayByPlayActions,
} from './basketballActions';

export const BasketballMessageType = {
  GAME_INFORMATION: 'GAME_INFORMATION',
  PLAY_BY_PLAY: 'PLAY_BY_PLAY',
  BOX_SCORE: 'BOX_SCORE',
  MATCH_UP: 'MATCH_UP',
} as const;

const SUPPORTED_VERSION = 1;

function toAction(message: Record<string, unknown>, id: ContentId) {
  switch (message.statType) {
    case BasketballMessageType.GAME_INFORMATION:
      return BasketballGameInformationActions.updateLiveStat(message.gameInformation);
    case BasketballMessageType.PLAY_BY_PLAY:
      return BasketballPlayByPlayActions.updateLiveStat({ id, data: message.playByPlay });
    case BasketballMessageType.BOX_SCORE:
      return BasketballBoxScoreActions.updateLiveStat({ id, data: message.boxScore });
    case BasketballMessageType.MATCH_UP:
      return BasketballMatchUpActions.updateLiveStat({ id, data: message.matchUp });
    default:
      return undefined;
  }
}

export function createBasketballMessageHandler({ gameId }: { gameId: ContentId }): ChannelHandler {
  return (event, dispatch) => {
    const message = parseStatMessage(event);
    const action = message?.version === SUPPORTED_VERSION && toAction(message, gameId);
    if (action) dispatch(action);
  };
}
