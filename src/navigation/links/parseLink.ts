import { DynalinkPages, LinkKeys } from './pages';

export type LinkQuery = Record<string, string | undefined>;

export interface ParsedLink {
  hasArgs: boolean;
  /** The last step of the path, as "shop.html". */
  page: string;
  args: LinkQuery;
}

const hasArgs = (link: string): boolean => link.includes('?');

export const getPage = (link: string): string =>
  link.slice(link.lastIndexOf('/') + 1).split('?')[0] ?? '';

/** The query's values as they stand in the link; nothing is decoded. */
function getArgs(link: string): LinkQuery {
  const query = link.split('?')[1];
  if (query === undefined) return {};
  return Object.fromEntries(
    query.split('&').map((pair) => {
      const [key = '', value] = pair.split('=');
      return [key, value];
    }),
  );
}

export const parseURL = (link: string): ParsedLink => ({
  hasArgs: hasArgs(link),
  page: getPage(link),
  args: getArgs(link),
});

/** Whether a link opens the list of what there is to buy, and not one product. */
export function isLinkToShopList(link: string): boolean {
  const { page, args } = parseURL(link);
  return page === DynalinkPages.SHOP && !args[LinkKeys.ItemId];
}
