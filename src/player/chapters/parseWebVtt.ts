/** One entry of a WebVTT file. */
export interface Cue {
  /** Milliseconds. */
  start: number;
  /** The lines of its text. */
  part: string[];
}

const TIMES = /^(?:(\d{2,}):)?([0-5]\d):([0-5]\d)\.(\d{3})[ \t]+-->/;

function readStart(line: string): number | undefined {
  const match = TIMES.exec(line.trim());
  if (!match) return undefined;
  const [hours = 0, minutes = 0, seconds = 0, milliseconds = 0] = match.slice(1).map(Number);
  return (((hours || 0) * 60 + minutes) * 60 + seconds) * 1000 + milliseconds;
}

/** A block is a cue when its first or second line has times; all others are notes and styles. */
function readCue(block: string): Cue[] {
  const lines = block.split('\n');
  const timesAt = lines.slice(0, 2).findIndex(line => line.includes('-->'));
  const start = readStart(lines[timesAt] ?? '');
  return start === undefined ? [] : [{ start, part: lines.slice(timesAt + 1) }];
}

/** Throws for a text that is no WebVTT: some networks answer every address with a page of their own. */
export function parseWebVtt(text: string): Cue[] {
  const content = text.replace(/^\uFEFF/, '').replace(/\r\n?/g, '\n');
  if (!/^WEBVTT(?:[ \t\n]|$)/.test(content)) throw new Error('The text is no WebVTT file');
  return content
    .trimEnd()
    .split(/\n{2,}/)
    .flatMap(readCue);
}
