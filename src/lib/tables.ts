/** The union of the values of an `as const` table. */
export type ValueOf<Table> = Table[keyof Table];

/** An enumeration whose values are the keys of a table. */
export function enumOfKeys<Table extends object>(table: Table) {
  return Object.fromEntries(Object.keys(table).map(key => [key, key])) as {
    readonly [Key in keyof Table]: Key;
  };
}

/** Reads a table with an untrusted key, which may be "constructor". */
export function lookUp<Value>(
  table: Readonly<Record<string, Value>>,
  key: string | null | undefined,
): Value | undefined {
  return key && Object.hasOwn(table, key) ? table[key] : undefined;
}
