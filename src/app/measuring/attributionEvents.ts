/*
 * Turns the app's analytics events into events of the attribution service and sends them if
 * tracking is authorised. A purchase becomes one event for the whole and one for each item; other
 * events are looked up in a table and carry nothing but their id. Names without an entry there are
 * dropped before the status is asked for.
 */
import { AnalyticsEventNamesEnum } from 'tavro_library';
import {
  getTrackingStatus,
  sendAttributionEvent,
  TrackingStatus,
  type AttributionEvent,
} from '../../platform/attribution';
import { EnvironmentConfig } from '../../settings';

/**
 * Limits both tables to existing settings, so a misspelt name fails to compile instead of giving
 * an event without an id.
 */
type Setting = keyof typeof EnvironmentConfig;

/** The setting with each event's name at the attribution service. */
const settingOfEvent: Partial<Record<string, Setting>> = {
  [AnalyticsEventNamesEnum.LOGIN]: 'ADJUST_LOGIN',
  [AnalyticsEventNamesEnum.BEGIN_CHECKOUT]: 'ADJUST_CHECKOUT_OTP',
  [AnalyticsEventNamesEnum.ADD_NUMBER_TYPE_CHECKOUT]: 'ADJUST_CHECKOUT_NUMBER',
  [AnalyticsEventNamesEnum.ADD_SHIPPING_INFO]: 'ADJUST_CHECKOUT_DELIVERY',
  [AnalyticsEventNamesEnum.ADD_PAYMENT_INFO]: 'ADJUST_CHECKOUT_PAYMENT',
  [AnalyticsEventNamesEnum.VIEW_ITEM]: 'ADJUST_VIEW_PRODUCT_DETAIL',
  [AnalyticsEventNamesEnum.ADD_TO_CART]: 'ADJUST_ADD_TO_BASKET',
  [AnalyticsEventNamesEnum.VIEW_ITEM_LIST]: 'ADJUST_VIEW_ITEM_LISTING',
  [AnalyticsEventNamesEnum.ADD_TO_WISHLIST]: 'ADJUST_ADD_TO_FAVORITES',
  [AnalyticsEventNamesEnum.VIEW_CART]: 'ADJUST_VIEW_BASKET',
  [AnalyticsEventNamesEnum.REMOVED_NUMBER_FROM_ACCOUNT]: 'ADJUST_REMOVED_MSISDN',
  [AnalyticsEventNamesEnum.MOVED_NUMBER_FROM_ACCOUNT]: 'ADJUST_MOVED_MSISDN',
  [AnalyticsEventNamesEnum.TRANSFERRED_NUMBER_FROM_ACCOUNT]: 'ADJUST_TRANSFERRED_MSISDN',
};

const settingOfItem = {
  Sim: 'ADJUST_PURCHASE_SIM_ITEM',
  eSim: 'ADJUST_PURCHASE_ESIM_ITEM',
  Other: 'ADJUST_PURCHASE_OTHER_ITEM',
} as const satisfies Record<string, Setting>;

/** What a purchase event carries, as the library builds it. */
interface Purchase {
  /**
   * May be text such as '270.50', so it is parsed before it serves as revenue.
   */
  value?: number | string;
  currency?: string;
  transaction_id?: string;
  items?: { item_id?: string; price?: number | string }[];
}

/**
 * Tests for undefined and not for falsy values, so a price of 0 stays '0'.
 */
const asText = (value?: number | string) => (value === undefined ? '' : String(value));

/**
 * Upper and lower case matter, and eSIM wins when an id has both. The pattern needs a character
 * other than e before SIM: 'TVR-SIM' is Sim, while 'SIM-2', with nothing before it, is Other.
 */
function getItemType(id: string): keyof typeof settingOfItem {
  if (id.includes('eSIM')) return 'eSim';
  return /[^e]SIM/.test(id) ? 'Sim' : 'Other';
}

/** The purchase as a whole, then each of its items. */
function describePurchase({
  value,
  currency = '',
  transaction_id = '',
  items = [],
}: Purchase): AttributionEvent[] {
  // The ids A and B give '[{A}{B}]' with the quantity '2'. Repeated ids count each time, and an
  // empty list gives '[]' and '0'.
  const describe = (ids: string[]) => ({
    item_id: `[${ids.map((id) => `{${id}}`).join('')}]`,
    content_type: 'product',
    quantity: String(ids.length),
    currency,
  });

  const all = describe(items.map(({ item_id = '' }) => item_id));
  // A missing or unreadable value parses to NaN, which is turned into a revenue of 0.
  const purchase: AttributionEvent = {
    id: EnvironmentConfig.ADJUST_PURCHASE,
    revenue: { amount: Number.parseFloat(asText(value)) || 0, currency },
    transactionId: transaction_id,
    partnerParameters: all,
    callbackParameters: { value: asText(value), ...all },
  };

  // These carry no revenue, so the amount is told once, with the whole purchase; the item's price
  // goes along as text.
  const single = items.map(({ item_id = '', price }): AttributionEvent => {
    const type = getItemType(item_id);
    const item = describe([item_id]);
    return {
      id: EnvironmentConfig[settingOfItem[type]],
      partnerParameters: { ...item, item_type: `{${type}}` },
      callbackParameters: { value: asText(price), ...item },
    };
  });
  return [purchase, ...single];
}

/**
 * A purchase has to be caught before the lookup, because the table has no entry for it.
 */
function describeEvent(name: string, parameters: object): AttributionEvent[] {
  if (name === AnalyticsEventNamesEnum.PURCHASE) return describePurchase(parameters);
  const setting = settingOfEvent[name];
  return setting ? [{ id: EnvironmentConfig[setting] }] : [];
}

/** Tells the attribution service of the events that it counts, if the user lets the app do so. */
export async function logAdjustEvent(name: string, parameters: object = {}): Promise<void> {
  const events = describeEvent(name, parameters);
  // The status is read anew for each counted event, so a changed decision holds from the next one
  // on.
  if (events.length === 0 || (await getTrackingStatus()) !== TrackingStatus.AUTHORISED) return;
  events.forEach(sendAttributionEvent);
}
