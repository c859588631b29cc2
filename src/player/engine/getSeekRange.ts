import type { StreamTime } from '#/platform/player/view/types';
import type { VideoResolvableSource } from '../config/types';

interface SeekRange {
  /** What the seek bar spans, on the stream's time line. */
  start: number;
  end: number;
  /** What can be reached of it now. */
  from: number;
  to: number;
}

/** Of a guide channel only the programme is spanned, for as long as it is that which plays. */
export function getSeekRange(
  time: StreamTime,
  programme: VideoResolvableSource['limitedSeekableRange'],
): SeekRange {
  const { position, start, end, date } = time;
  const whole = { start, end, from: start, to: end };
  if (!programme || date === undefined) return whole;
  if (date < programme.start || date >= programme.end) return whole;
  const toPosition = (moment: number) => position + moment - date;
  const range = { start: toPosition(programme.start), end: toPosition(programme.end) };
  return { ...range, from: Math.max(start, range.start), to: Math.min(end, range.end) };
}
