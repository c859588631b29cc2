/** One WebVTT cue. */
export interface Cue {
  /** Milliseconds. */
  start: number;
  end: number;
  /** The cue's text lines. */
  part: string[];
}

const TIME = /^(?:(\d{2,}):)?([0-5]\d):([0-5]\d)\.(\d{3})(?:\s|$)/;

function readTime(text: string): number | undefined {
  const match = TIME.exec(text.trim());
  if (!match) return undefined;
  const [hours = 0, minutes = 0, seconds = 0, milliseconds = 0] = match.slice(1).map(Number);
  return (((hours || 0) * 60 + minutes) * 60 + seconds) * 1000 + milliseconds;
}

/** A block is a cue if its first or second line has timings; other blocks are notes and styles. */
function readCue(block: string): Cue[] {
  const lines = block.split('\n');
  const timesAt = lines.slice(0, 2).findIndex(line => line.includes('-->'));
  const [start, end = 0] = (lines[timesAt] ?? '').split('-->').map(readTime);
  return start === undefined ? [] : [{ start, end, part: lines.slice(timesAt + 1) }];
}

/** Throws if the text isn't WebVTT: captive portals respond to every URL with their own page. */
export function parseWebVtt(text: string): Cue[] {
  const content = text.replace(/^\uFEFF/, '').replace(/\r\n?/g, '\n');
  if (!/^WEBVTT(?:[ \t\n]|$)/.test(content)) throw new Error('The text is no WebVTT file');
  return content
    .trimEnd()
    .split(/\n{2,}/)
    .flatMap(readCue);
}
