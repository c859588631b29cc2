import { getType } from '#/lib/getType';

type Path = (string | number)[];

const SUBSTITUTES: unknown[] = [null, 7, 'text', { a: 1 }, [null, 1]];

function getPaths(value: unknown): Path[] {
  return Object.entries(typeof value === 'object' ? (value ?? {}) : {}).flatMap(([key, member]) => [
    [key],
    ...getPaths(member).map(path => [key, ...path]),
  ]);
}

function replaceAt(value: unknown, [key, ...rest]: Path, substitute: unknown): unknown {
  if (key === undefined) return substitute;
  const copy = (Array.isArray(value) ? [...value] : { ...Object(value) }) as Record<
    string,
    unknown
  >;
  copy[key] = replaceAt(copy[key], rest, substitute);
  return copy;
}

/**
 * Copies of a response, each with one field replaced by a value of another type. Every entry has a
 * description for the failure message.
 */
export function damage<Response>(response: Response): [description: string, damaged: Response][] {
  return getPaths(response).flatMap(path => {
    const original = path.reduce<unknown>((value, key) => Object(value)[key], response);
    return SUBSTITUTES.filter(
      value => Array.isArray(value) || getType(value) !== getType(original),
    ).map((value): [string, Response] => [
      `${path.join('.')}: ${JSON.stringify(value)}`,
      replaceAt(response, path, value) as Response,
    ]);
  });
}
