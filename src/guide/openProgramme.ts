import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { EContentType } from '#/content/vocabulary';
import type { AdConfig } from '#/player/video/types';
import { customisation } from './customisation';
import { getTimes } from './getTimes';
import type { SelectedProgramme } from './types';

type ProgrammeLink = Pick<SelectedProgramme, 'id' | 'eventId' | 'categoryId' | 'channelId'>;

/** Whether a programme has started and can still be played from its channel's stream. */
export function isInDvrWindow(startDate: number, now: number): boolean {
  return (
    startDate <= now && customisation.enableEPGPlayback && startDate >= getTimes(false, now).from
  );
}

const getRelatedVideoPayload = ({ categoryId = '', channelId }: ProgrammeLink) => ({
  type: EContentType.EPG,
  id: `${categoryId}.${channelId}`,
});

/** Opens the live event of the programme's channel, if it has one. */
export function openChannel(componentId: string, programme: ProgrammeLink, adConfig?: AdConfig) {
  if (!programme.eventId) return;
  const item = {
    ...(adConfig && { adConfig }),
    id: programme.eventId,
    type: EContentType.LIVE,
    programmeId: programme.id,
    relatedVideoPayload: getRelatedVideoPayload(programme),
  };
  void navigateToVideoIfHasAccess(componentId, item, { trackingPayload: {} });
}

/** Opens the channel for a programme that is playable or upcoming, else its recording. */
export function openProgramme(
  componentId: string,
  programme: SelectedProgramme,
  adConfig?: AdConfig,
): void {
  const { eventId, isLive, startDate, vodId } = programme;
  const now = Date.now();
  if (startDate > now || (eventId && (isLive || isInDvrWindow(startDate, now)))) {
    openChannel(componentId, programme, adConfig);
  } else if (!isLive && vodId) {
    const item = {
      ...(adConfig && { adConfig }),
      id: vodId,
      type: EContentType.VOD,
      relatedVideoPayload: getRelatedVideoPayload(programme),
    };
    void navigateToVideoIfHasAccess(componentId, item, { trackingPayload: {} });
  }
}
