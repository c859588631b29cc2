import { isIos } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { EContentType } from '#/content/vocabulary';
import { NavigationState } from '#/navigation/NavigationState';
import type { GroupSession } from '#/platform/player/groupWatching';
import { RNShareplayModule } from './RNShareplayModule';

function joinSession({ groupSessionStreamId, isLive }: GroupSession): void {
  const type = isLive ? EContentType.LIVE : EContentType.VOD;
  const video = { id: Number(groupSessionStreamId), type, resumePosition: 0 };
  navigateToVideoIfHasAccess(NavigationState.componentId, video).catch(payload =>
    LoggerService.logError({ message: 'ShareplayManager:joinSession', payload }),
  );
}

export const ShareplayManager = {
  /** Opens the video of a group session that others start with this user. */
  onNewShareplayGroupSession(): void {
    if (!isIos) return;
    RNShareplayModule.onNewSession = joinSession;
    RNShareplayModule.startListeningForGroupSessions();
  },
};
