import type { LiteClient } from 'algoliasearch/lite';
import { settings } from '../settings';
import { transport } from '../transport';

export interface SearchParams {
  query: string;
  /** A filter expression, such as "type:VOD_SERIES". */
  filters?: string;
  facets?: string[];
  facetFilters?: string[];
  /** Zero-based. */
  page?: number;
}

type ClientOptions = NonNullable<Parameters<typeof import('algoliasearch/lite').liteClient>[2]>;

/** The client's defaults of one and two seconds are too short for a mobile network. */
const TIMEOUT = 15_000;

/** By default the client keeps every response for the whole run, so "Live" would go stale. */
const noCache: ClientOptions['responsesCache'] = {
  get: (_key, load) => load(),
  set: async (_key, value) => value,
  delete: async () => {},
  clear: async () => {},
};

const requester: ClientOptions['requester'] = {
  async send({ url, method, headers, data, responseTimeout }) {
    const body = typeof data === 'string' ? data : undefined;
    const response = await transport(url, { method, headers, body, timeout: responseTimeout });
    return { status: response.status, content: await response.text(), isTimedOut: false };
  },
};

async function createClient(): Promise<LiteClient> {
  const { liteClient } = await import('algoliasearch/lite');
  const { appId, appKey, origin } = settings.search;
  const { host, protocol } = new URL(origin);
  return liteClient(appId, appKey, {
    // Without a host, the client derives the vendor's hosts from the app id.
    hosts: [{ url: host, protocol: protocol === 'http:' ? 'http' : 'https', accept: 'readWrite' }],
    timeouts: { connect: TIMEOUT, read: TIMEOUT, write: TIMEOUT },
    requester,
    hostsCache: noCache,
    requestsCache: noCache,
    responsesCache: noCache,
  });
}

let client: Promise<LiteClient> | undefined;

/** Loads the client on first use; after a failed load, the next call tries again. */
function getAlgoliaClient(): Promise<LiteClient> {
  client ??= createClient().catch(error => {
    client = undefined;
    throw error;
  });
  return client;
}

/** The hosted search service. */
export const hostedSearch = {
  /** Loads the client ahead of the first search, which reports any failure. */
  preload(): void {
    getAlgoliaClient().catch(() => {});
  },

  /** Resolves to the index's unchecked response. */
  async search(indexName: string, params: SearchParams): Promise<unknown> {
    const algolia = await getAlgoliaClient();
    const { results } = await algolia.search({ requests: [{ indexName, ...params }] });
    return results[0];
  },
};
