import type { ContentId } from './types';
import { Endpoints } from './vocabulary';

/** Scheme and host: they decide who gets the bearer token. */
const ORIGIN = /^(?:[a-z][\w+.-]*:)?\/\/[^/?#]*/i;

/** Puts the version segment that an endpoint needs into the web service's base URL. */
export function replaceApiVersion(url: string, version?: string): string {
  if (!url || !version) return url;
  const origin = ORIGIN.exec(url)?.[0] ?? '';
  return origin + url.slice(origin.length).replace(/\/v\d/, () => `/${version}`);
}

/** Sets query parameters of an absolute URL; any other text comes back as it is. */
export function setUrlParams(url: string, params: Record<string, string>): string {
  try {
    const parsed = new URL(url);
    for (const [name, value] of Object.entries(params)) parsed.searchParams.set(name, value);
    return parsed.toString();
  } catch {
    return url;
  }
}

/** The names in a link's own path are encoded already. */
export function decodeIfEncoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Names and ids come from links and records: as one piece of a path they can't change its course. */
export function pathPiece(value: ContentId): string {
  const piece = decodeIfEncoded(String(value));
  if (piece === '.' || piece === '..') throw new Error(`"${piece}" can't stand in a path`);
  return encodeURIComponent(piece);
}

interface EndpointTarget {
  section?: string;
  endpoint?: string;
  /** A playlist. */
  id?: ContentId;
  bucketExid?: ContentId | null;
  bucket?: string;
}

/** The path of a section, of one of its rows, or of a list that has a path of its own. */
export function getEndpointUrl(target: EndpointTarget): string {
  const { section = '', endpoint = Endpoints.CONTENT, id = '', bucketExid, bucket } = target;
  if (endpoint === Endpoints.PLAYLIST) return `${endpoint}/${pathPiece(id)}`;
  if (endpoint === Endpoints.HISTORY || endpoint === Endpoints.FAVOURITE) return endpoint;

  const path = `${endpoint}/${pathPiece(section)}`;
  if (bucketExid) return `${path}/bucket/${pathPiece(bucketExid)}`;
  return bucket ? `${path}/${pathPiece(bucket)}` : path;
}
