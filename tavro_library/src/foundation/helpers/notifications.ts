/*
 * Reads what an inbox message points to: the product it links, that product's texts and price, and
 * the action of its button. Missing content gives undefined fields instead of an error.
 */
import { findEnumValue } from '../values/findEnumValue';
import { NotificationActionType } from '../values/inbox';

interface NotificationProduct<Assets, PriceInfo> {
  id: string;
  name: string;
  content?: { assets?: Assets; title?: string; description?: string; smallDescription?: string };
  priceInfo?: PriceInfo;
}

export const mapNotificationProduct = <Assets, PriceInfo, BuyAction>(
  { id, name, content, priceInfo }: NotificationProduct<Assets, PriceInfo>,
  buyAction: BuyAction,
) => ({
  id,
  name,
  assets: content?.assets,
  title: content?.title,
  description: content?.description,
  smallDescription: content?.smallDescription,
  priceInfo,
  buyAction,
});

const DETAILS_PAGE_MARKER = 'link_product_details_';

/** The product whose details a message opens. */
export function getLinkedProductId(characteristics: readonly { value?: unknown }[] = []) {
  // Splitting 'link_product_details_BND1' gives '' and 'BND1', of which slice(1, 2) keeps 'BND1'.
  // A text without the marker has one part and adds nothing.
  const [productId] = characteristics.flatMap(({ value }) =>
    typeof value === 'string' ? value.split(DETAILS_PAGE_MARKER).slice(1, 2) : [],
  );
  return productId || undefined;
}

/**
 * An unknown or missing type falls back to opening a page.
 */
export const normaliseNotificationAction = (buttonType?: string) =>
  findEnumValue(NotificationActionType, buttonType) ?? NotificationActionType.GOTO_PAGE;
