import { LiveAnnotationTransformers } from './transformers';
import { type MatchEvent, MatchEventType, MatchPeriodEvent } from './types';

const end = (event: string, matchTime: string): MatchEvent => ({
  metadata: { type: MatchEventType.PERIOD, event, matchTime },
});
const firstEnd = end(MatchPeriodEvent.FIRST_HALF_END, "45'+2");
const secondEnd = end(MatchPeriodEvent.SECOND_HALF_END, "90'+4");
const [kickOff, goal, penalty]: MatchEvent[] = [{}, { metadata: { type: 'GOAL' } }, {}];

it.each([
  ['both halves', [kickOff, goal, firstEnd, goal, secondEnd, penalty], 3, 2, ["45'+2", "90'+4"]],
  ['a late start', [firstEnd, goal], 1, 1, ["45'+2", '']],
  ['no end yet', [kickOff, goal], 2, 0, ['', '']],
  ['no events', undefined, 0, 0, ['', '']],
])('splits the timeline of a match with %s', (_case, annotations, first, second, ends) => {
  const record = LiveAnnotationTransformers.normalizeData({
    annotations: annotations as MatchEvent[] | undefined,
    sessionId: 7,
  });
  expect(record.firstHalfAnnotations).toHaveLength(first);
  expect(record.secondHalfAnnotations).toHaveLength(second);
  expect([record.firstHalfEndTime, record.secondHalfEndTime]).toEqual(ends);
});
