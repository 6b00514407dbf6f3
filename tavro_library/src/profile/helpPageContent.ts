/*
 * Loads the help page in a given language and brings it into the shape that the screen lists. The
 * server's nested item lists are flattened to one array for each tab, with a fresh id on every
 * entry, and in the app the troubleshooting entry gets a translated title. The platform, app or
 * portal, decides both which page is requested and whether that title applies.
 */
import { v4 as createUuid } from 'uuid';
import { fetchHelpPages, type ServerHelpPage } from '../foundation/calls/deliveryContent';
import { getConfigs, isAppSystem } from '../foundation/configuration/configs';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';

type Listed<Item> = Item & { /** Differs from one load to the next. */ id: string };
/**
 * Derives the entry type from the server's own type: it looks up the tab, takes the element type
 * of the named list and adds the id. A list name that doesn't fit the tab gives never.
 */
type Items<Tab extends keyof ServerHelpPage, List extends string> =
  Required<ServerHelpPage>[Tab] extends Partial<Record<List, (infer Item)[]>>
    ? Listed<Item>[]
    : never;

export type HelpCommunityEntry = Items<'tabCommunity', 'communityItemResource'>[number];
/** A way to reach the support: a chat, or an address. */
export type HelpSupportOption = Items<'tabSocial', 'socialItemResource'>[number];
type HelpVideo = Items<'tabHowTo', 'howToItemResource'>[number];

export interface HelpPageContent extends Pick<ServerHelpPage, 'backgroundColor' | 'banner'> {
  tabCommunity: HelpCommunityEntry[];
  tabSocial: HelpSupportOption[];
  tabHowTo: HelpVideo[];
}

/**
 * The id is written after the item's own fields and so replaces one that the server sent. A
 * missing list becomes an empty one.
 */
const listItems = <Item extends object>(items: Item[] = []): Listed<Item>[] =>
  items.map((item) => ({ ...item, id: createUuid() }));

function mapHelpPageContent(
  { backgroundColor, banner, tabCommunity, tabSocial, tabHowTo }: ServerHelpPage,
  troubleshootingTitle: string,
): HelpPageContent {
  return {
    backgroundColor,
    banner,
    tabCommunity: listItems(tabCommunity?.communityItemResource).map((entry) =>
      entry.isTroubleshooting && isAppSystem() ? { ...entry, title: troubleshootingTitle } : entry,
    ),
    tabSocial: listItems(tabSocial?.socialItemResource),
    tabHowTo: listItems(tabHowTo?.howToItemResource),
  };
}

/** Rejects when there is none. The form's name says when it takes only unwanted calls and messages. */
export async function loadHelpPageContent(language: string, enableSpammerCaseSupport: boolean) {
  const channel = isAppSystem() ? 'app' : 'portal';
  const pages = await requireAnswer(fetchHelpPages({ lang: language, channel }));
  // Takes the first page that has an id and passes over those without. If none is left, loading
  // fails instead of showing an empty page.
  const page = pages.find(({ id }) => id) ?? raise();
  const { translate } = getConfigs();
  return mapHelpPageContent(
    page,
    enableSpammerCaseSupport
      ? translate('helpPage.troubleShooting.label.reportSpam')
      : translate('helpPage.troubleShooting.option.title'),
  );
}
