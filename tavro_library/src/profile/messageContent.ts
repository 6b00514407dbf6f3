import { findCatalogueProducts } from '../catalogue/contentCalls';
import { mapCatalogueProduct } from '../catalogue/mapCatalogueProduct';
import type { CampaignParams } from '../catalogue/productBasketInputs';
import type { ProductData } from '../catalogue/productData';
import { getConfigs } from '../foundation/configuration/configs';
import { getLinkedProductId } from '../foundation/helpers/notifications';
import { InboxNotificationCharacteristicType } from '../foundation/values/inbox';
import type { MessageBody, MessageCharacteristic } from './messageBody';

/** Where the main button of a message leads. */
export interface InboxNotificationTarget {
  productURL?: string;
  productDetailsPagePath?: string;
  productId?: string;
}

/** How messages are read. */
export interface MessageReading {
  language: string;
  /** Puts the names of products into the texts that leave room for them. */
  shouldTranslateProducts: boolean;
  /** Lets messages lead to the pages of products. */
  shouldFetchProductsDetailsPage: boolean;
}

const PRODUCT = 'productOffering';

/** The products to look up for all that the messages say of them. */
const collectNotificationProductIds = (
  messages: readonly { characteristic?: MessageCharacteristic[] }[],
  shouldFetchProductsDetailsPage: boolean,
): string[] => [
  ...new Set(
    messages
      .map(({ characteristic }) => characteristic ?? [])
      .flatMap((characteristics) => [
        ...characteristics
          .filter(({ valueType }) => valueType === PRODUCT)
          .map(({ value }) => value),
        shouldFetchProductsDetailsPage ? getLinkedProductId(characteristics) : undefined,
      ])
      .filter((id): id is string => Boolean(id)),
  ),
];

/** What the messages need of the catalogue; they can be read without it. */
export async function findMessageProducts(
  messages: readonly { characteristic?: MessageCharacteristic[] }[],
  { language, shouldFetchProductsDetailsPage }: MessageReading,
) {
  const ids = collectNotificationProductIds(messages, shouldFetchProductsDetailsPage);
  const contents = await findCatalogueProducts(ids);
  return contents.map((content) => mapCatalogueProduct(content, language));
}

/** Puts the products' names where the texts say "{{content.offer.name}}". */
function translateNotificationContent(
  body: MessageBody,
  characteristics: readonly MessageCharacteristic[],
  products: readonly ProductData[],
): MessageBody {
  const names = characteristics
    .filter(({ valueType }) => valueType === PRODUCT)
    .map(({ name, value }) => ({
      placeholder: `{{content.${name}.name}}`,
      title: products.find(({ id }) => id === value)?.content?.title ?? '',
    }));
  const translate = (text: string) =>
    names.reduce((read, { placeholder, title }) => read.split(placeholder).join(title), text);
  return Object.fromEntries(
    Object.entries(body).map(([field, value]) => [
      field,
      typeof value === 'string' ? translate(value) : value,
    ]),
  );
}

/** Nothing for a product whose page can't be opened. */
function resolveNotificationTarget(
  { primaryButtonTarget }: MessageBody,
  products: readonly ProductData[],
  shouldFetchProductsDetailsPage: boolean,
): InboxNotificationTarget | undefined {
  const productId = getLinkedProductId([{ value: primaryButtonTarget }]);
  if (!productId) return { productURL: primaryButtonTarget };
  const path = products.find(({ id }) => id === productId)?.productDetailPageUrl;
  if (!shouldFetchProductsDetailsPage || !path) return undefined;
  const { hostname } = getConfigs().services ?? {};
  return {
    productURL: hostname && hostname + path,
    productDetailsPagePath: path,
    productId,
  };
}

function getNotificationCampaignProps(
  characteristics?: readonly MessageCharacteristic[],
): CampaignParams | undefined {
  const find = (wanted: InboxNotificationCharacteristicType) =>
    characteristics?.find(({ name }) => name === wanted)?.value;
  return (
    characteristics && {
      campaignId: find(InboxNotificationCharacteristicType.CAMPAIGN_ID),
      campaignSegment: find(InboxNotificationCharacteristicType.CAMPAIGN_SEGMENT),
    }
  );
}

/** The one way from what the back end sends to what a message says and where it leads. */
export function readMessage(
  body: MessageBody,
  characteristics: MessageCharacteristic[] | undefined,
  products: readonly ProductData[],
  { shouldTranslateProducts, shouldFetchProductsDetailsPage }: MessageReading,
) {
  const content =
    shouldTranslateProducts && characteristics
      ? translateNotificationContent(body, characteristics, products)
      : body;
  return {
    content,
    target: resolveNotificationTarget(content, products, shouldFetchProductsDetailsPage),
    campaignParams: getNotificationCampaignProps(characteristics),
  };
}
