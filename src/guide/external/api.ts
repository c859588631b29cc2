import { replaceApiVersion } from '#/content/endpoints';
import { getRecord } from '#/content/getRecord';
import { createSanitizer } from '#/lib/untrusted';
import { http } from '#/realm/DependencyManager';
import type { ExternalEPGQuery, ExternalEPGResponse } from './types';

const sanitize = createSanitizer({
  text: ['title', 'description', 'location', 'thumbnailImage'],
  record: ['pagingResponse'],
  recordList: ['epg'],
});

export async function getExternalEPG(query: ExternalEPGQuery): Promise<ExternalEPGResponse> {
  const params = Object.entries(query).flatMap(([name, value]) =>
    value ? [[name, String(value)]] : [],
  );
  const url = `${replaceApiVersion(http().baseUrl, 'v3')}/external-table/epg`;
  return sanitize(await getRecord<ExternalEPGResponse>(url, Object.fromEntries(params)));
}
