import { type Context, Hono } from 'hono';
import { asRecords, asText, asTexts } from '#/lib/untrusted';
import type { Backend } from '../Backend';
import { readBody } from '../http/readBody';
import { realmIds } from '../realms/realmIds';
import { buildIndex, type IndexEntry } from './buildIndex';
import { matchesFilters } from './matchesFilters';

/** The defaults of the app's build settings. */
const APP_ID = 'VANTOR0001';
const APP_KEY = '00000000000000000000000000004700';
const HITS_PER_PAGE = 20;

/** Browsers send credentials in the query, Node in headers. */
const readCredential = ({ req }: Context, name: string) => req.query(name) ?? req.header(name);

const refuse = (context: Context, status: 400 | 403 | 404, message: string) =>
  context.json({ message, status }, status);

/** Ignores case and accents. */
const fold = (text: string) => text.normalize('NFKD').replace(/\p{M}/gu, '').toLowerCase();

function search(index: IndexEntry[], request: Record<string, unknown>) {
  const words = fold(asText(request['query']) ?? '').split(/\s+/);
  const filters = [asText(request['filters']) ?? '', ...asTexts(request['facetFilters'])];
  const hits = index
    .filter(({ hit }) => filters.every(filter => matchesFilters(hit, filter)))
    .filter(({ text }) => {
      const folded = fold(text);
      return words.every(word => folded.includes(word));
    })
    .map(({ hit }) => hit);
  const page = Number(request['page']) || 0;
  return {
    hits: hits.slice(page * HITS_PER_PAGE, (page + 1) * HITS_PER_PAGE),
    page,
    nbPages: Math.ceil(hits.length / HITS_PER_PAGE),
    nbHits: hits.length,
    hitsPerPage: HITS_PER_PAGE,
  };
}

/** The hosted search service. It has its own credentials and no user session. */
export function createSearchRoutes(backend: Backend) {
  // The client requests a literal asterisk.
  return new Hono().post('/1/indexes/*/queries', async context => {
    const isAuthorised =
      readCredential(context, 'x-algolia-application-id') === APP_ID &&
      readCredential(context, 'x-algolia-api-key') === APP_KEY;
    if (!isAuthorised) return refuse(context, 403, 'Invalid Application-ID or API key');

    const { origin } = new URL(context.req.url);
    const results = [];
    for (const request of asRecords((await readBody(context))['requests'])) {
      const { indexName } = request;
      const realm = realmIds.find(id => indexName === `prod-${id}-livestreaming-events`);
      if (!realm) return refuse(context, 404, `Index ${indexName} does not exist`);
      try {
        results.push(search(buildIndex(backend, realm, origin), request));
      } catch (error) {
        if (!(error instanceof SyntaxError)) throw error;
        return refuse(context, 400, error.message);
      }
    }
    return context.json({ results });
  });
}
