import type { ContentId } from './types';
import { Endpoints } from './vocabulary';

/** Scheme and host, which determine who receives the bearer token. */
const ORIGIN = /^(?:[a-z][\w+.-]*:)?\/\/[^/?#]*/i;

/** Replaces the version segment of the API base URL. */
export function replaceApiVersion(url: string, version?: string): string {
  if (!url || !version) return url;
  const origin = ORIGIN.exec(url)?.[0] ?? '';
  return origin + url.slice(origin.length).replace(/\/v\d/, () => `/${version}`);
}

/** Sets query parameters on an absolute URL; any other string is returned unchanged. */
export function setUrlParams(url: string, params: Record<string, string>): string {
  try {
    const parsed = new URL(url);
    for (const [name, value] of Object.entries(params)) parsed.searchParams.set(name, value);
    return parsed.toString();
  } catch {
    return url;
  }
}

/** Names taken from a link's path are already encoded. */
export function decodeIfEncoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/**
 * Encodes a name or id as one path segment. They come from links and responses, so they must not be
 * able to alter the path.
 */
export function encodePathSegment(value: ContentId): string {
  const piece = decodeIfEncoded(String(value));
  if (piece === '.' || piece === '..') throw new Error(`"${piece}" is not a valid path segment`);
  return encodeURIComponent(piece);
}

interface EndpointTarget {
  section?: string;
  endpoint?: string;
  /** A playlist id. */
  id?: ContentId;
  bucketExid?: ContentId | null;
  bucket?: string;
}

/** The path of a section, one of its rows, or a list with its own endpoint. */
export function getEndpointUrl(target: EndpointTarget): string {
  const { section = '', endpoint = Endpoints.CONTENT, id = '', bucketExid, bucket } = target;
  if (endpoint === Endpoints.PLAYLIST) return `${endpoint}/${encodePathSegment(id)}`;
  if (endpoint === Endpoints.HISTORY || endpoint === Endpoints.FAVOURITE) return endpoint;

  const path = `${endpoint}/${encodePathSegment(section)}`;
  if (bucketExid) return `${path}/bucket/${encodePathSegment(bucketExid)}`;
  return bucket ? `${path}/${encodePathSegment(bucket)}` : path;
}
