/*
 * Turns a text query into pages of hits from a hosted search index. Each change of the query goes
 * through useSelectionLoad, whose loader asks the index for the next page and joins it to the hits
 * already loaded. The last result is kept in state, so a screen has something to show between two
 * answers.
 */
import { useState } from 'react';
import { LanguageEnum, useSelectionLoad } from 'tavro_library';
import { openSearchIndex, type SearchPage } from '../../../platform/hostedSearch';
import { EnvironmentConfig, secureFor } from '../../../settings';

interface Found extends SearchPage {
  pages: number;
}

/** Nothing for a build without the keys of the search service. */
function openIndex() {
  const [appId, apiKey] = [secureFor('ALGOLIA_APP_ID'), secureFor('ALGOLIA_API_KEY')];
  const { ALGOLIA_INDEX_NAME: indexName, ALGOLIA_SERVICES_URL: address } = EnvironmentConfig;
  return appId && apiKey ? openSearchIndex({ appId, apiKey, indexName, address }) : undefined;
}

/** Searches at every change of the query; what was found stays until the next answer is there. */
export function useHostedSearch(language: string) {
  // openIndex is passed, not called, so React runs it once at mount and keeps the search function
  // it returns.
  const [search] = useState(openIndex);
  const [query, setQuery] = useState('');
  const { result, isLoading, hasFailed, reload, loadMore } = useSelectionLoad(
    search && query,
    async (previous: Found | undefined): Promise<Found> => {
      // Pages count from 0: after two loaded pages this is 2, which asks for the third and stores
      // 3. A missing answer adds no hits and sets hasMore to false.
      const pages = previous?.pages ?? 0;
      const queryLanguage = language === LanguageEnum.AR ? 'ar' : 'en';
      const page = await search?.(query, queryLanguage, pages);
      const { hits = [], total = 0, hasMore = false } = page ?? {};
      return { total, hasMore, hits: [...(previous?.hits ?? []), ...hits], pages: pages + 1 };
    },
  );

  const [last, setLast] = useState(result);
  // Setting state while rendering is allowed here because the comparison stops the second pass;
  // without it the render would loop.
  if (result && result !== last) setLast(result);

  return {
    isAvailable: search !== undefined,
    query,
    setQuery,
    found: result ?? last,
    hasFailed,
    reload,
    // Looks at result, not at last, so kept hits of an earlier query can't ask for more.
    loadMore() {
      if (result?.hasMore && !isLoading && !hasFailed) loadMore();
    },
  };
}
