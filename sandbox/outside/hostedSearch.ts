import { Hono } from 'hono';
import { offers } from '../catalogue';
import type { Offer, Translated } from '../records/shop';
import { refuse } from '../refusal';
import { helpTopics } from '../seed/helpTopics';

const PER_PAGE = 20;

type IndexedRecord = { objectID: string; name: string; description: string };

/** What the shop lists, each thing once: a plan is sold with SIM cards and numbers of one's own, too. */
const isListed = ({ categoryId, varietyOf, isForOwnSim, isForOwnNumber }: Offer) =>
  categoryId && !varietyOf && !isForOwnSim && !isForOwnNumber;

const buildIndex = (language: keyof Translated): IndexedRecord[] => [
  ...helpTopics.map(({ id, question, answer }) => ({
    objectID: `${id}-${language}`,
    name: question[language],
    description: answer[language],
  })),
  ...offers.filter(isListed).map(({ id, title, summary }) => ({
    objectID: `${id}-${language}`,
    name: title[language],
    description: summary[language],
  })),
];

const index = { en: buildIndex('en'), ar: buildIndex('ar') };

/** Every word has to begin a word of the record; hits in the name come first. */
const search = (records: IndexedRecord[], query: string) => {
  const wanted = query.toLowerCase().split(/\s+/).filter(Boolean);
  const holdsAll = (text: string) => {
    const words = text.toLowerCase().split(/[^\p{L}\p{N}]+/u);
    return wanted.every((start) => words.some((word) => word.startsWith(start)));
  };
  const isInName = ({ name }: IndexedRecord) => holdsAll(name);
  const found = records.filter(({ name, description }) => holdsAll(`${name} ${description}`));
  return [...found.filter(isInName), ...found.filter((record) => !isInName(record))];
};

type Search = { indexName: string; query?: string; page?: number; queryLanguages?: string[] };

/** The vendor of the search, with an index of what there is to buy and to know. */
export const hostedSearch = () =>
  new Hono().post('/1/indexes/*/queries', async (c) => {
    const { requests } = await c.req.json<{ requests: Search[] }>();
    return c.json({
      results: requests.map(({ indexName, query = '', page = 0, queryLanguages = [] }) => {
        if (indexName !== 'tavro')
          return refuse(404, {
            errorCode: '404',
            errorMessage: `Index ${indexName} does not exist`,
          });
        const hits = search(index[queryLanguages.includes('ar') ? 'ar' : 'en'], query);
        return {
          index: indexName,
          query,
          page,
          hits: hits.slice(page * PER_PAGE, (page + 1) * PER_PAGE),
          nbHits: hits.length,
          nbPages: Math.ceil(hits.length / PER_PAGE),
          hitsPerPage: PER_PAGE,
        };
      }),
    });
  });
