type HeaderRecord = Record<string, string>;

/** Header names are case-insensitive; two spellings in one object would be sent joined. */
function findName(headers: HeaderRecord, name: string): string | undefined {
  return Object.keys(headers).find(key => key.toLowerCase() === name.toLowerCase());
}

export function readHeader(headers: HeaderRecord = {}, name: string): string | undefined {
  const found = findName(headers, name);
  return found === undefined ? undefined : headers[found];
}

export function withoutHeader(headers: HeaderRecord = {}, name: string): HeaderRecord {
  const { [findName(headers, name) ?? name]: _removed, ...others } = headers;
  return others;
}

export function withHeader(headers: HeaderRecord = {}, name: string, value: string): HeaderRecord {
  return { ...withoutHeader(headers, name), [name]: value };
}

/** Adds the defaults that have a value and aren't already set. */
export function withDefaultHeaders(
  headers: HeaderRecord = {},
  defaults: Record<string, string | null | undefined>,
): HeaderRecord {
  const missing = Object.entries(defaults).filter(
    (entry): entry is [string, string] =>
      Boolean(entry[1]) && findName(headers, entry[0]) === undefined,
  );
  return { ...headers, ...Object.fromEntries(missing) };
}
