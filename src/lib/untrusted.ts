import { isRecord } from './isRecord';

/** A string as it is, a number as its digits, anything else as missing. */
export function asText(value: unknown): string | undefined {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
}

/** The strings and numbers of a list, as strings; empty if the value isn't a list. */
export function asTexts(value: unknown): string[] {
  return Array.isArray(value) ? value.flatMap(element => asText(element) ?? []) : [];
}

/** The objects of a list; empty if the value isn't a list. */
export function asRecords<Element = Record<string, unknown>>(value: unknown): Element[] {
  return Array.isArray(value) ? (value.filter(isRecord) as Element[]) : [];
}

const COERCIONS = {
  text: asText,
  scalar: (value: unknown) => (asText(value) === undefined ? undefined : value),
  textList: (value: unknown) => (Array.isArray(value) ? asTexts(value) : undefined),
  record: (value: unknown) => (isRecord(value) ? value : undefined),
  recordList: (value: unknown) => (Array.isArray(value) ? asRecords(value) : undefined),
};

/** Field names by expected type. Nothing inside an `opaque` field is checked. */
export type FieldTypes = Partial<Record<keyof typeof COERCIONS | 'opaque', readonly string[]>>;

/**
 * Creates a function that copies a response and checks the named fields at any depth. A field of
 * the wrong type (including null) becomes undefined, so that defaults and `?.` apply to it.
 * `keepNulls` is for partial updates, in which null clears a field.
 */
export function createSanitizer({ opaque, ...types }: FieldTypes, { keepNulls = false } = {}) {
  const skipped = new Set(opaque);
  const coercions = new Map<string, (value: unknown) => unknown>();
  for (const type of Object.keys(COERCIONS) as (keyof typeof COERCIONS)[]) {
    for (const name of types[type] ?? []) coercions.set(name, COERCIONS[type]);
  }

  function sanitize(value: unknown): unknown {
    if (Array.isArray(value)) return value.map(sanitize);
    if (!isRecord(value)) return value;
    const copy = { ...value };
    for (const name in copy) {
      const original = copy[name];
      if (keepNulls && original === null) continue;
      const coerce = coercions.get(name);
      const coerced = coerce ? coerce(original) : original;
      const field = typeof coerced !== 'object' || skipped.has(name) ? coerced : sanitize(coerced);
      if (field !== original) copy[name] = field;
    }
    return copy;
  }

  return <Response>(response: Response) => sanitize(response) as Response;
}
