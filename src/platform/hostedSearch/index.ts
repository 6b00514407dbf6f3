import { liteClient } from 'algoliasearch/lite';

export interface SearchHit {
  objectID: string;
  name?: string;
  description?: string;
}

export interface SearchPage {
  hits: SearchHit[];
  /** How many there are on all pages. */
  total: number;
  hasMore: boolean;
}

interface SearchSettings {
  appId: string;
  apiKey: string;
  indexName: string;
  /** In place of the vendor's own servers. */
  address?: string;
}

const toHosts = (address: string) => {
  const { protocol, host, pathname } = new URL(address);
  return [
    {
      url: host + pathname,
      accept: 'readWrite' as const,
      protocol: protocol === 'http:' ? ('http' as const) : ('https' as const),
    },
  ];
};

/** The vendor's servers share a search's time among them; the only one gets all of it. */
const TIMEOUTS = { connect: 15_000, read: 15_000, write: 15_000 };

/** The search service: gives a page of what an index holds. Rejects when it can't be asked. */
export function openSearchIndex({ appId, apiKey, indexName, address }: SearchSettings) {
  const own = address ? { hosts: toHosts(address), timeouts: TIMEOUTS } : undefined;
  const client = liteClient(appId, apiKey, own);

  return async (query: string, language: 'en' | 'ar', page: number): Promise<SearchPage> => {
    const { results } = await client.searchForHits<SearchHit>({
      requests: [{ indexName, query, page, queryLanguages: [language] }],
    });
    const { hits = [], nbHits = 0, nbPages = 0 } = results[0] ?? {};
    return { hits, total: nbHits, hasMore: page + 1 < nbPages };
  };
}
