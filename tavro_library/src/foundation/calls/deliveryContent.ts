import type { ContentPicture } from '../helpers/contentPictures';
import { hasId, isListOf, isOptional, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl, ExternalServiceEnum } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { MediumTypeEnum } from '../values/profile';

/** On the web portal, content may have an address of its own. */
export const contentUrl = (path: string, query?: string) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.DeliveryContent,
    path,
    query,
    externalService: ExternalServiceEnum.ApiContentAem,
  });

/** Some lists stay with the gateway there too. */
const gatewayContentUrl = (path: string, language: string) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.DeliveryContent,
    path: `content/${path}`,
    query: buildQuery({ lang: language }),
  });

export interface DeliveryLocation {
  locationId: string;
  city: string;
  cityCode?: string;
}

export const fetchDeliveryLocations = (language: string) =>
  httpGet<{ deliveryLocation: DeliveryLocation[] }>(
    contentUrl('content/delivery-content', buildQuery({ lang: language })),
    {
      answer: isRecord({
        deliveryLocation: isListOf(isRecord({ locationId: isValue, city: isValue })),
      }),
    },
  );

/** What the shop shows of a category. */
export interface CategoryContent {
  id: string;
  title?: string;
  banner?: ContentPicture;
  productUrl?: string;
  backgroundColor?: string;
  sortWeight?: number | string;
}

export const fetchCategoryCatalog = ({
  language,
  channel,
}: {
  language: string;
  channel: 'app' | 'portal';
}) =>
  httpGet<CategoryContent[]>(
    contentUrl('category-catalog/category', buildQuery({ lang: language, channel, sort: 'desc' })),
    { answer: isListOf(hasId) },
  );

/** Something on the help page that leads elsewhere. */
export interface HelpPageLink {
  title?: string;
  icon?: ContentPicture;
  url?: string;
  /** Opens outside the app. */
  external?: boolean;
}

export interface ServerHelpPage {
  id?: string;
  backgroundColor?: string;
  banner?: ContentPicture;
  tabCommunity?: { communityItemResource?: (HelpPageLink & { isTroubleshooting?: boolean })[] };
  tabSocial?: { socialItemResource?: (HelpPageLink & { isChat?: boolean })[] };
  tabHowTo?: {
    howToItemResource?: {
      title?: string;
      videoUrl?: string;
      thumbnail?: ContentPicture;
      openExternally?: boolean;
    }[];
  };
}

export const fetchHelpPages = (query: { lang: string; channel: 'app' | 'portal' }) =>
  httpGet<ServerHelpPage[]>(contentUrl('content/help-page', buildQuery(query)), {
    answer: isListOf(),
  });

/** What the shop says of a payment method. */
export interface PaymentMethodContent {
  id: string;
  title?: string;
  subTitle?: string;
  /** In a few words, at the end of the method's line. */
  description?: string;
  isHighlighted?: boolean;
  /** On the content server. */
  imagePath?: string;
}

export const fetchPaymentMethodsContent = (language: string, isDark = false) =>
  httpGet<PaymentMethodContent[]>(
    contentUrl(
      'content/payment-methods',
      buildQuery({ lang: language, isDark: isDark || undefined }),
    ),
    { answer: isListOf(hasId) },
  );

/** What is said of a channel by which customers are written to. */
export interface CommunicationChannelContent {
  id: `${MediumTypeEnum}`;
  title?: string;
  description?: string;
  /** On the content server. */
  imagePath?: string;
}

export const fetchCommunicationChannels = (language: string) =>
  httpGet<CommunicationChannelContent[]>(
    gatewayContentUrl('manage-communication-preferences', language),
    { answer: isListOf(hasId) },
  );

/** A nationality as the content server names it. */
export interface NationalityContent {
  /** What identities and orders are sent with; see `DEFAULT_SAUDI_COUNTRY_ID`. */
  isoNumber: string;
  title?: string;
  line?: string;
  isoCode?: string;
}

export const fetchNationalities = (language: string) =>
  httpGet<NationalityContent[]>(
    contentUrl('content/nationalities', buildQuery({ lang: language, sort: 'desc' })),
    { answer: isListOf(isRecord({ isoNumber: isValue })) },
  );

/** One nationality, by the code that orders have. */
export const fetchNationality = (code: string, language: string) =>
  httpGet<{ title?: string }>(
    contentUrl(`content/nationalities/${encodeSegment(code)}`, buildQuery({ lang: language })),
    { answer: isRecord() },
  );

/** A country as the call control knows it. */
export interface CountryContent {
  isoCode: string;
  title: string;
  /** Its calling code. */
  isoNumber?: string;
}

export const fetchCountriesContent = (language: string) =>
  httpGet<CountryContent[]>(
    contentUrl('content/countries', buildQuery({ lang: language, sort: 'desc' })),
    { answer: isListOf(isRecord({ isoCode: isValue, title: isValue })) },
  );

/** Identity documents, by the numbers that the servers give them. */
export const fetchIdTypes = (language: string) =>
  httpGet<{ id: string; title?: string; sortWeight?: string }[]>(
    gatewayContentUrl('id-types', language),
    { answer: isListOf(hasId) },
  );

/** Why money goes back to a customer. */
export interface RefundReason {
  id: string;
  title?: string;
}

export const fetchRefundReasons = (language: string) =>
  httpGet<RefundReason[]>(gatewayContentUrl('reasons', language), { answer: isListOf(hasId) });

/** How the classes of free numbers are shown. */
export interface MsisdnCategoriesContent {
  msisdnCategoryList?: {
    /** That of the offer that numbers of this class are bought with. */
    id: string;
    letteringColor?: string;
    /** By language. */
    titles?: Partial<Record<string, string>>;
    /** On the content server. */
    imagePath?: string;
    defaultTabDisplayed?: boolean;
  }[];
  /** How many numbers are shown at first, and how many more each time. */
  defaultInternalShowMsisdns?: number;
  defaultPageSize?: number;
}

export const fetchMsisdnCategoriesContent = () =>
  httpGet<MsisdnCategoriesContent>(contentUrl('content/msisdn-categories'), {
    answer: isRecord({ msisdnCategoryList: isOptional(isListOf(hasId)) }),
  });
