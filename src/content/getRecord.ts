import { http } from '#/realm/DependencyManager';
import type { RequestOptions } from '#/realm/http/types';
import { withoutNulls } from './withoutNulls';

export type Query = NonNullable<RequestOptions['queryParams']>;

/** Asks the web service for a record. */
export async function getRecord<Answer>(url: string, queryParams?: Query): Promise<Answer> {
  const options = queryParams && { queryParams };
  const { parsedData } = await http().get<Answer>(url, options);
  // Some networks answer every address with a page of their own.
  if (!parsedData || typeof parsedData !== 'object') {
    throw new Error('The web service answered without a record');
  }
  return withoutNulls(parsedData);
}
