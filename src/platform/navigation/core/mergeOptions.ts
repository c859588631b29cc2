/** Props belong to the receiving component, so they are replaced, never merged. */
const WHOLE_VALUES = new Set(['passProps']);

type Fields = Record<string, unknown>;

const isPlainRecord = (value: unknown): value is Fields =>
  typeof value === 'object' &&
  value !== null &&
  [Object.prototype, null].includes(Object.getPrototypeOf(value));

function mergeFields(base: Fields, over: Fields): Fields {
  let merged = base;
  for (const [key, value] of Object.entries(over)) {
    const held = base[key];
    const mixes = isPlainRecord(value) && isPlainRecord(held) && !WHOLE_VALUES.has(key);
    const next = mixes ? mergeFields(held, value) : value;
    if (next === undefined || Object.is(next, held)) continue;
    if (merged === base) merged = { ...base };
    merged[key] = next;
  }
  return merged;
}

/**
 * Merges `over` into `base`: objects are merged deeply, arrays are replaced and undefined values
 * are ignored. Unchanged values keep their identity, so merging the same options twice causes no
 * re-render.
 */
export function mergeOptions<Options extends object>(base: Options, over?: Options): Options {
  return over ? (mergeFields(base as Fields, over as Fields) as Options) : base;
}
