import { http } from '#/realm/DependencyManager';
import type { RequestOptions } from '#/realm/http/types';
import { sanitizeContent } from './sanitizeContent';
import { withoutNulls } from './withoutNulls';

export type Query = NonNullable<RequestOptions['queryParams']>;

/** GETs a JSON object from the API. */
export async function getRecord<Data>(url: string, queryParams?: Query): Promise<Data> {
  const options = queryParams && { queryParams };
  const { parsedData } = await http().get<Data>(url, options);
  // Captive portals respond to every URL with their own page.
  if (!parsedData || typeof parsedData !== 'object') {
    throw new Error('The response has no record');
  }
  return withoutNulls(parsedData);
}

/** GETs content (videos, events, collections, rows) and checks its fields. */
export async function getContent<Response>(url: string, queryParams?: Query): Promise<Response> {
  return sanitizeContent(await getRecord<Response>(url, queryParams));
}
