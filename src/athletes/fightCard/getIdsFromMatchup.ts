import type { ContentId, SubEvent } from '#/content/types';

/** The external ids of a bout's two fighters; empty unless there are exactly two. */
export function getIdsFromMatchup(subEvent?: SubEvent): (ContentId | undefined)[] {
  const participants = subEvent?.details?.participants;
  if (participants?.length !== 2) return [];
  return participants.map(({ fighterId: id }) =>
    typeof id === 'string' ? id.replace(/^fm/, '') : id,
  );
}
