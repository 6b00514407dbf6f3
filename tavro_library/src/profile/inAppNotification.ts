/*
 * Turns a push message into a notification that can be shown at once, with its texts, products and
 * press handlers ready. The content is parsed and read first, then the offered products are
 * loaded, and the handlers are built last because they close over both. Pressing ends in the
 * caller's navigateTo, which may also be called during the building itself when the message has a
 * target product.
 */
import type { InAppProduct } from '../catalogue/inAppProducts';
import { fetchProductsByIds } from '../catalogue/loadProducts';
import type { CampaignParams } from '../catalogue/productBasketInputs';
import type { ProductData } from '../catalogue/productData';
import { getConfigs } from '../foundation/configuration/configs';
import { type ContentPicture, ImageParser } from '../foundation/helpers/contentPictures';
import {
  mapNotificationProduct,
  normaliseNotificationAction,
} from '../foundation/helpers/notifications';
import { ButtonStyleEnum } from '../foundation/values/buttons';
import { ContentTypeEnum } from '../foundation/values/catalogue';
import { CustomerTypeEnum } from '../foundation/values/customers';
import { NotificationActionType, NotificationType } from '../foundation/values/inbox';
import { OfferExpandEnum } from '../foundation/values/internal/offers';
import type { ServerPushMessage } from './messageCalls';
import { parseMessageContent, requireMessageBody } from './messageBody';
import { findMessageProducts, type MessageReading, readMessage } from './messageContent';

/** Where a message asks the app to go. */
export interface NotificationNavigation {
  /** A link, or the page of the product. */
  url?: string;
  /** The product. */
  id?: string;
  /**
   * Goes along to product pages; a plain link is opened without it.
   */
  campaignProps?: CampaignParams;
  /** The page of the product is opened as it is, without following the link. */
  isInternalNavigation?: boolean;
  /** Nobody has pressed anything: a campaign leads there by itself. */
  isUnasked?: boolean;
}

/** A message that is shown over whatever screen is open. */
export interface InAppNotification {
  id: string;
  type: NotificationType;
  title?: string;
  description?: string;
  /**
   * The first picture, when the message has several.
   */
  image?: ContentPicture;
  /** Absent when there are none. */
  products?: InAppProduct[];
  action: { label?: string; onPress: () => void; style: ButtonStyleEnum };
}

interface NotificationSurroundings extends MessageReading {
  /**
   * Can be called before the notification has been returned, so it must be ready when building
   * starts.
   */
  navigateTo: (navigation: NotificationNavigation) => void;
  isUserAuthenticated: boolean;
  isStocksFeatureAvailable: boolean;
}

/**
 * Plans share one page for each language on the configured host, whatever address the product has.
 * Other products lead to their own page, which may be absent.
 */
function getProductPage({ type, productDetailPageUrl }: ProductData, language: string) {
  if (type !== ContentTypeEnum.PLAN) return productDetailPageUrl;
  return `${getConfigs().services?.hostname ?? ''}/content/tavro/${language}/shop/plans.html`;
}

/** Builds what a push has brought, with the products that it offers. Rejects what can't be read. */
export async function buildInAppNotification(
  id: string,
  { content = '', characteristic }: ServerPushMessage,
  surroundings: NotificationSurroundings,
): Promise<InAppNotification> {
  const { language, navigateTo, isUserAuthenticated, isStocksFeatureAvailable } = surroundings;
  // No ids means no request, and an answer without products counts as an empty list, so callers
  // can index and search the result freely.
  const loadProducts = async (productIds: readonly string[]) => {
    if (productIds.length === 0) return [];
    const customerType = isUserAuthenticated ? CustomerTypeEnum.EXISTING : CustomerTypeEnum.GUEST;
    const products = await fetchProductsByIds({
      productIds,
      context: { customerType },
      language,
      isStocksFeatureAvailable,
      expand: OfferExpandEnum.ALLOWANCE,
    });
    return products ?? [];
  };

  // Parsing and the check of the body come before any request, so content that can't be read
  // rejects without loading products.
  const body = requireMessageBody((parseMessageContent(content) as { message?: unknown }).message);
  // The search works on a list of messages, as the inbox has them; a push is passed as a list of
  // one.
  const contents = await findMessageProducts([{ characteristic }], surroundings);
  const message = readMessage(body, characteristic, contents, surroundings);
  const { target, campaignParams: campaignProps } = message;
  const { title, description, images, ...button } = message.content;
  const products = await loadProducts(message.content.products ?? []);

  // Returns the handler rather than running it. A product without a page gets a handler that does
  // nothing when pressed.
  const openProduct = (product: ProductData) => () => {
    const url = getProductPage(product, language);
    if (url) navigateTo({ url, id: product.id, campaignProps });
  };
  // A target product wins over a plain link and is opened as a page inside the app. The flag tells
  // a press from the campaign's own opening; it isn't passed on for a plain link, which is
  // followed on a press alone. With neither there is nothing to do.
  const openTarget = (isUnasked: boolean) => {
    if (target?.productId)
      navigateTo({
        url: target.productURL,
        id: target.productId,
        campaignProps,
        isInternalNavigation: true,
        isUnasked,
      });
    else if (target?.productURL) navigateTo({ url: target.productURL });
  };

  // Whatever action remains after normalising, other than going to a page, is taken as an offer of
  // a product.
  const offersProduct =
    normaliseNotificationAction(button.primaryButtonType) !== NotificationActionType.GOTO_PAGE;
  const { primaryButtonTarget = '' } = button;
  // The button's product is looked for among those already loaded, and fetched separately only
  // when it isn't one of them. A message can thus offer through its button a product that it
  // doesn't list.
  const product = offersProduct
    ? (products.find((each) => each.id === primaryButtonTarget) ??
      (await loadProducts([primaryButtonTarget]))[0])
    : undefined;
  // A missing product is no reason to reject: the message is still shown, and its button does
  // nothing.
  if (offersProduct && !product)
    console.warn('response was not valid. Product was not found for action');
  const openOffered = product ? openProduct(product) : () => {};

  // A campaign leads to its product before anything is pressed.
  if (target?.productId) openTarget(true);

  // A type other than MODAL falls back to ALERT. The picture may come singly or in a list, so it
  // is wrapped and flattened before the first is taken. The button steps back to the tertiary
  // style as soon as a product is shown or offered, and is primary otherwise.
  return {
    id,
    type: body.type === NotificationType.MODAL ? NotificationType.MODAL : NotificationType.ALERT,
    title,
    description,
    image: images && ImageParser.parseRenditionImages([images].flat()[0] ?? {}),
    products:
      products.length > 0
        ? products.map((each) => mapNotificationProduct(each, openProduct(each)))
        : undefined,
    action: {
      label: button.primaryButtonName,
      onPress: offersProduct ? openOffered : () => openTarget(false),
      style: products.length > 0 || product ? ButtonStyleEnum.Tertiary : ButtonStyleEnum.Primary,
    },
  };
}
