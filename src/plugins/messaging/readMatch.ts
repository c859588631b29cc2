import { isRecord } from '#/lib/isRecord';
import { asRecords, asText, asTexts } from '#/lib/untrusted';

export interface MatchSide {
  name: string;
  imageUrl?: string;
}

export interface MatchFigure {
  label: string;
  left: number;
  right: number;
}

export interface MatchEvent {
  time: string;
  text: string;
  /** An index into `sides`. */
  side?: number;
}

export interface Match {
  sides: [MatchSide, MatchSide];
  score: string[];
  figures: MatchFigure[];
  /** Newest first. */
  events: MatchEvent[];
}

const asCount = (value: unknown) =>
  Number.isFinite(Number(value)) ? Math.max(Number(value), 0) : 0;

/** Undefined unless the record names both sides. */
export function readMatch(record: unknown, language: string): Match | undefined {
  if (!isRecord(record)) return undefined;
  // One live message serves all viewers, so a string may come as a map by language code.
  const translate = (value: unknown) =>
    asText(isRecord(value) ? (value[language] ?? value['en']) : value) ?? '';
  const [left, right] = asRecords(record['sides']).map(({ name, imageUrl }) => ({
    name: translate(name),
    imageUrl: asText(imageUrl),
  }));
  if (!left || !right) return undefined;
  return {
    sides: [left, right],
    score: asTexts(record['score']),
    figures: asRecords(record['figures']).map(figure => ({
      label: translate(figure['label']),
      left: asCount(figure['left']),
      right: asCount(figure['right']),
    })),
    events: asRecords(record['events']).map(({ side, text, time }) => ({
      time: asText(time) ?? '',
      text: translate(text),
      side: side === 0 || side === 1 ? side : undefined,
    })),
  };
}
