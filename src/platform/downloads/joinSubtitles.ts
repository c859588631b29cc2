const TIMESTAMP = /(?:(\d+):)?(\d\d):(\d\d)\.(\d{3})/g;
const MPEG_TICKS_PER_MS = 90;

function toMilliseconds(timestamp: string): number {
  const seconds = timestamp.split(':').reduce((sum, part) => sum * 60 + Number(part), 0);
  return Math.round(seconds * 1000);
}

function toTimestamp(milliseconds: number): string {
  const time = Math.max(0, Math.round(milliseconds));
  const hours = String(Math.floor(time / 3_600_000)).padStart(2, '0');
  return hours + new Date(time).toISOString().slice(13, 23);
}

/** Milliseconds from a segment's cue times to the media's timeline. */
function getOffset(segment: string): number {
  const map = /^X-TIMESTAMP-MAP=.*$/m.exec(segment)?.[0] ?? '';
  const ticks = Number(/MPEGTS:(\d+)/.exec(map)?.[1] ?? 0);
  return ticks / MPEG_TICKS_PER_MS - toMilliseconds(/LOCAL:([\d:.]+)/.exec(map)?.[1] ?? '0');
}

/** Joins the WebVTT segments of one language into one file that starts with the first segment. */
export function joinSubtitles(segments: string[]): string {
  const origin = getOffset(segments[0] ?? '');
  // A cue that spans several segments is repeated in each.
  const cues = new Set<string>();
  for (const segment of segments) {
    const shift = getOffset(segment) - origin;
    for (const block of segment.replace(/\r\n?/g, '\n').split(/\n{2,}/)) {
      const lines = block.trim().split('\n');
      const [timing, ...text] = lines.slice(lines.findIndex(line => line.includes('-->')));
      if (!timing?.includes('-->')) continue;
      const shifted = timing.replace(TIMESTAMP, time => toTimestamp(toMilliseconds(time) + shift));
      cues.add([shifted, ...text].join('\n'));
    }
  }
  return `${['WEBVTT', ...cues].join('\n\n')}\n`;
}
