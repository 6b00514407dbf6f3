/*
 * Reads the loyalty programme's content from the AEM content server: what its pages show, and its
 * partners. Both calls go through `loyaltyUrl`, which makes the language a part of the path, and
 * both check only the outline of the reply, so most fields may be missing.
 */
import type { ContentPicture } from '../helpers/contentPictures';
import { hasId, isListOf, isOptional, isRecord, isValue } from '../requests/answers';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl, ExternalServiceEnum } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';

/**
 * Encodes the language only; `path` is inserted as given, so a caller must encode any variable
 * segment itself.
 */
const loyaltyUrl = (language: string, path: string, query?: string) =>
  buildServiceUrl({
    externalService: ExternalServiceEnum.Aem,
    path: `content/tavro/${encodeSegment(language)}/loyalty/${path}`,
    query,
  });

/** What the pages of the loyalty programme show. */
export interface MirelJoinContent {
  loyaltyItems?: { description?: string; image?: ContentPicture }[];
  bannerCarouselItems?: { url?: string; image?: ContentPicture }[];
}

/**
 * Both lists are optional in the rule, so a record with neither is still accepted.
 */
export const fetchMirelContent = ({ language }: { language: string }) =>
  httpGet<MirelJoinContent>(
    loyaltyUrl(language, 'jcr:content/root/responsivegrid/loyalty.model.json'),
    {
      answer: isRecord({
        loyaltyItems: isOptional(isListOf()),
        bannerCarouselItems: isOptional(isListOf()),
      }),
    },
  );

/** Where members earn or redeem points, as the content server tells it. */
export interface ServerMirelPartner {
  id: string;
  partnername?: string;
  aboutpartner?: string;
  logoimage?: ContentPicture;
  backgroundimage?: ContentPicture;
  thumbnailimage?: ContentPicture;
  isRedeem?: boolean;
  isEarn?: boolean;
  redeemdescription?: string;
  earndescription?: string;
  earnbuttonlabel?: string;
  earnurl?: string;
  url?: string;
  partnernameid?: string;
  partnercategoryid?: string;
}

export interface MirelPartnersContent {
  categories?: { type: string; name?: string }[];
  /** How many there are of what was asked for. */
  pages?: number;
  partners?: ServerMirelPartner[];
}

interface PartnersRequest {
  language: string;
  category?: string | undefined;
  /** Of one partner in the category. */
  id?: string;
  /** What was searched for. */
  name?: string;
  service?: 'earn' | 'redeem' | undefined;
  /**
   * Zero is dropped from the address just like a missing page.
   */
  page?: number;
}

/** The loyalty programme's partners, 25 a page. Answers 404 when there are none. */
export const fetchMirelPartnersContent = ({
  language,
  category,
  id,
  name,
  service,
  page,
}: PartnersRequest) => {
  // An id counts only together with a category; without one it is ignored and the request is for
  // the home level.
  const steps = category ? ['partners-home', category, ...(id ? [id] : [])] : ['partners-home'];
  // Filtering drops absent parts, so no empty selector is left between dots. Category "food", id
  // "7", service "earn" and page 2 give `partners-home/food/7.partners.earn.2.json`; with no
  // filters it is `partners-home.partners.json`.
  const selectors = ['partners', service, page, 'json'].filter(Boolean);
  // Segments are encoded before they are joined, which keeps the slashes between them as
  // separators. The name travels in the query instead of the path.
  return httpGet<MirelPartnersContent>(
    loyaltyUrl(
      language,
      `${steps.map(encodeSegment).join('/')}.${selectors.join('.')}`,
      buildQuery({ name: name || undefined }),
    ),
    {
      answer: isRecord({
        categories: isOptional(isListOf(isRecord({ type: isValue }))),
        partners: isOptional(isListOf(hasId)),
      }),
    },
  );
};
