/** One envelope of the error-reporting client: its header, and items with headers of their own. */
export interface ReportEnvelope {
  header: Record<string, unknown>;
  items: { type: string; payload: unknown }[];
}

const LIMIT = 500;

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Parses an envelope: newline-delimited JSON in which each item's header precedes its payload. */
function readEnvelope(text: string): ReportEnvelope {
  const [first = '', ...lines] = text.split('\n').filter(Boolean);
  const items: ReportEnvelope['items'] = [];
  for (let index = 0; index + 1 < lines.length; index += 2) {
    const header = Object(parse(lines[index] ?? '')) as { type?: string };
    items.push({ type: String(header.type ?? ''), payload: parse(lines[index + 1] ?? '') });
  }
  return { header: Object(parse(first)) as Record<string, unknown>, items };
}

/** Error reports received from the app. */
export class ErrorReports {
  readonly envelopes: ReportEnvelope[] = [];

  add(text: string): void {
    this.envelopes.push(readEnvelope(text));
    if (this.envelopes.length > LIMIT) this.envelopes.shift();
  }

  /** Only the error events, without traces and session counts. */
  getEvents(): Record<string, unknown>[] {
    return this.envelopes
      .flatMap(({ items }) => items)
      .filter(({ type }) => type === 'event')
      .map(({ payload }) => Object(payload) as Record<string, unknown>);
  }
}
