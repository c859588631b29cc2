import type { StreamTime } from '#/platform/player/view/types';
import type { VideoResolvableSource } from '../config/types';

interface SeekRange {
  /** The seek bar's range on the stream's timeline. */
  start: number;
  end: number;
  /** The currently seekable part of it. */
  from: number;
  to: number;
}

/** For an EPG channel the range is limited to the programme, while the position is inside it. */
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
