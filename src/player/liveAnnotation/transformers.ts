import {
  type LiveAnnotation,
  type LiveAnnotationSuccess,
  type MatchEvent,
  MatchEventType,
  MatchPeriodEvent,
} from './types';

const isPeriodEvent = ({ metadata }: MatchEvent, event: string): boolean =>
  metadata?.type === MatchEventType.PERIOD && metadata.event === event;

export const FootballLiveAnnotationUtils = {
  isFirstHalfEnd: (event: MatchEvent) => isPeriodEvent(event, MatchPeriodEvent.FIRST_HALF_END),
  isSecondHalfEnd: (event: MatchEvent) => isPeriodEvent(event, MatchPeriodEvent.SECOND_HALF_END),
};

const { isFirstHalfEnd, isSecondHalfEnd } = FootballLiveAnnotationUtils;

/** The event that ends a half belongs to that half; events after the second half are dropped. */
function normalizeData({
  annotations = [],
  live,
  metadata,
  sessionId,
  type,
}: LiveAnnotationSuccess): LiveAnnotation {
  const halves: [first: MatchEvent[], second: MatchEvent[]] = [[], []];
  const endTimes: [first: string, second: string] = ['', ''];
  // End index of each half found so far.
  const ends: [first: number, second: number] = [
    Number.POSITIVE_INFINITY,
    Number.POSITIVE_INFINITY,
  ];
  for (const [position, event] of annotations.entries()) {
    const ended = [isFirstHalfEnd, isSecondHalfEnd].findIndex(isEnd => isEnd(event));
    if (ended >= 0) {
      ends[ended] = position;
      endTimes[ended] = event.metadata?.matchTime ?? '';
    }
    if (position <= ends[1]) halves[position > ends[0] ? 1 : 0].push(event);
  }
  return {
    firstHalfAnnotations: halves[0],
    firstHalfEndTime: endTimes[0],
    secondHalfAnnotations: halves[1],
    secondHalfEndTime: endTimes[1],
    sessionId,
    type,
    homeTeam: metadata?.homeTeam,
    awayTeam: metadata?.awayTeam,
    live: live?.channelName,
  };
}

export const LiveAnnotationTransformers = { normalizeData };
