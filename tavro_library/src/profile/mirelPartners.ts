/*
 * Loads the loyalty partners page by page and turns the content server's answer into what a screen
 * can show. A caller states its criteria; these become the query's fields, and the answer holds
 * partners, categories and the number of pages. The mapping functions then work on that answer
 * separately, without any further request. They also accept an answer without lists, which is what
 * a search that finds nothing gives.
 */
import {
  fetchMirelPartnersContent,
  type MirelPartnersContent,
  type ServerMirelPartner,
} from '../foundation/calls/contentServer';
import { getConfigs } from '../foundation/configuration/configs';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { type ContentPicture, ImageParser } from '../foundation/helpers/contentPictures';
import { HttpStatusCodeEnum } from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';

/** Where members of the loyalty programme earn or redeem points. */
export interface MirelPartner {
  id: string;
  partnerName: string;
  aboutPartner: string;
  logoImage?: ContentPicture | undefined;
  backgroundImage?: ContentPicture | undefined;
  /** Wide, and with more to see than the logo. */
  thumbnailImage?: ContentPicture | undefined;
  isRedeem: boolean;
  isEarn: boolean;
  redeemDescription: string;
  earnDescription: string;
  /** Of the button that opens `earnUrl`. */
  earnButtonLabel?: string | undefined;
  earnUrl?: string | undefined;
  url?: string | undefined;
  partnerNameid?: string | undefined;
  partnerCategoryid?: string | undefined;
}

/**
 * The `id` is the server's `type` for a category, or `ALL_CATEGORIES` for the entry put before
 * them.
 */
export interface MirelPartnerCategory {
  id: string;
  value: string;
}

/** What can be done with points at a partner. */
export enum RewardTypeEnum {
  ALL = 'ALL',
  REDEEM = 'REDEEM',
  EARN = 'EARN',
}

/** Stands for partners of every category. */
export const ALL_CATEGORIES = 'ALL';

export interface MirelPartnersCriteria {
  rewardType: RewardTypeEnum;
  searchValue: string;
  categoryId: string;
}

/**
 * Gives nothing for a missing picture, so the parser is never called without one.
 */
const parse = (picture?: ContentPicture) => picture && ImageParser.parseRenditionImages(picture);

/**
 * Missing texts become empty and missing flags false, so these can be read without a check. The
 * pictures, the links, the button's label and the two ids that end in `id` stay undefined when the
 * server leaves them out.
 */
export const mapAemMirelPartnerDetails = (partner: ServerMirelPartner): MirelPartner => ({
  id: partner.id,
  partnerName: partner.partnername ?? '',
  aboutPartner: partner.aboutpartner ?? '',
  logoImage: parse(partner.logoimage),
  backgroundImage: parse(partner.backgroundimage),
  thumbnailImage: parse(partner.thumbnailimage),
  isRedeem: partner.isRedeem ?? false,
  isEarn: partner.isEarn ?? false,
  redeemDescription: partner.redeemdescription ?? '',
  earnDescription: partner.earndescription ?? '',
  earnButtonLabel: partner.earnbuttonlabel,
  earnUrl: partner.earnurl,
  url: partner.url,
  partnerNameid: partner.partnernameid,
  partnerCategoryid: partner.partnercategoryid,
});

/**
 * The default matters: `loadMirelPartners` answers a search without results with `{ pages: 1 }`,
 * which has no `partners` and gives an empty list here.
 */
export const mapMirelPartnersList = ({ partners = [] }: MirelPartnersContent) =>
  partners.map(mapAemMirelPartnerDetails);

/** The server's categories after one that stands for them all. */
export const mapMirelPartnerCategories = (
  { categories = [] }: MirelPartnersContent,
  translate: Translate,
): MirelPartnerCategory[] =>
  categories.length === 0
    ? []
    : [
        { id: ALL_CATEGORIES, value: translate('mirel.page.partners.categories.default') },
        ...categories.map(({ type, name = '' }) => ({ id: type, value: name })),
      ];

/**
 * No service is named for `ALL`, as the server's words exist just for the two narrower choices.
 */
const SERVICES = {
  [RewardTypeEnum.ALL]: undefined,
  [RewardTypeEnum.REDEEM]: 'redeem',
  [RewardTypeEnum.EARN]: 'earn',
} as const;

/**
 * The value that stands for every category is ours, so it is left undefined rather than sent. For
 * `EARN`, "caf", `ALL_CATEGORIES` and page 2 this gives no category, the name "caf", the service
 * "earn" and page 2.
 */
const buildMirelPartnersQuery = (
  { rewardType, searchValue, categoryId }: MirelPartnersCriteria,
  page = 1,
) => ({
  category: categoryId === ALL_CATEGORIES ? undefined : categoryId,
  name: searchValue,
  service: SERVICES[rewardType],
  page,
});

/** A page of the partners that meet the criteria. That there are none is an answer too. */
export async function loadMirelPartners(
  criteria: MirelPartnersCriteria,
  page: number,
): Promise<MirelPartnersContent> {
  // Kept as a promise, not awaited here: the status check and `requireAnswer` both read this one
  // request.
  const answer = fetchMirelPartnersContent({
    language: getConfigs().language,
    ...buildMirelPartnersQuery(criteria, page),
  });
  // Has to come before `requireAnswer`, so that a 404 counts as one page without partners.
  if ((await answer).statusCode === HttpStatusCodeEnum.NOT_FOUND) return { pages: 1 };
  return requireAnswer(answer);
}
