/*
 * Decides how a history item looks and whether its row can be opened. Type codes lead through one
 * table to icon names and through another to the rule for opening, while colours come from the
 * theme by a fixed precedence. The functions are pure and share only these constant tables, so an
 * unknown type yields no icon and a row that stays shut.
 */
import {
  CallType,
  DetailsIconTypeEnum,
  HistoryFilterValueEnum,
  HistoryTypeElementEnum,
  type UsageHistoryItem,
} from 'tavro_library';
import type { Theme } from '../../../theme';

/** What the small icons before the lines of a row stand for. */
export enum ContentType {
  NUMBERIN = 'NumberIn',
  NUMBEROUT = 'NumberOut',
  PLAN = 'Plan',
  DURATION = 'Duration',
  CREDIT_CARD = 'credit-card',
  USAGE = 'Usage',
  OTHER = '',
}

/** Keys of the icon table, by the codes of both histories. */
const icons = new Map<string, string>([
  [HistoryFilterValueEnum.DATA, 'Wifi'],
  [ContentType.USAGE, 'Wifi'],
  [HistoryFilterValueEnum.VOICE, 'Voice'],
  [DetailsIconTypeEnum.VOICE, 'Voice'],
  [HistoryFilterValueEnum.SMS, 'Sms'],
  [DetailsIconTypeEnum.SMS, 'Sms'],
  [HistoryTypeElementEnum.SHOPPING_CART, 'Cart'],
  [HistoryTypeElementEnum.MANAGE_OFFER, 'Cart'],
  [DetailsIconTypeEnum.SHOPPING_ITEM, 'Cart'],
  [HistoryTypeElementEnum.RECHARGE, 'Recharge'],
  [HistoryTypeElementEnum.MANAGE_ACCOUNT_BALANCE, 'Recharge'],
  [HistoryTypeElementEnum.GIFT, 'Gift'],
  [HistoryTypeElementEnum.RENEW, 'renewNow'],
  [DetailsIconTypeEnum.RENEW, 'renewNow'],
  [DetailsIconTypeEnum.WALLET, 'Wallet'],
  [DetailsIconTypeEnum.CREDIT_CARD, 'Wallet'],
  [DetailsIconTypeEnum.INCOMING_CALL, 'NumberIn'],
  [DetailsIconTypeEnum.OUTGOING_CALL, 'NumberOut'],
  [DetailsIconTypeEnum.SIM_CARD, 'SIM'],
  [ContentType.DURATION, 'Duration'],
  [ContentType.NUMBERIN, 'NumberIn'],
  [ContentType.NUMBEROUT, 'NumberOut'],
  [ContentType.PLAN, 'Plan'],
]);

/** Nothing for types without an icon of their own. */
export const getIconNameByItemType = (type: string) => icons.get(type);

interface ItemColor {
  theme: Theme;
  isRoaming?: boolean | undefined;
  isOutgoing?: boolean | undefined;
  isTitle?: boolean;
  isDescription?: boolean;
}

/** What is likely to cost something stands out. */
export function getColorFromProps({
  theme,
  isRoaming,
  isOutgoing,
  isTitle,
  isDescription,
}: ItemColor) {
  // The order of the checks is the precedence: roaming or outgoing beats title, and title beats
  // description. A roaming title therefore gets the roaming colour, and a call with no flags gets
  // the plain text colour.
  const { roaming, title, description, text } = theme.history.usage;
  if (isRoaming || isOutgoing) return roaming;
  if (isTitle) return title;
  return isDescription ? description : text;
}

/**
 * Items without voice details, such as messages, have neither warning flag and fall through to the
 * title colour.
 */
export const getTitleColor = (theme: Theme, { voice }: UsageHistoryItem) =>
  getColorFromProps({
    theme,
    isRoaming: voice?.isRoaming,
    isOutgoing: voice?.callType === CallType.OUT,
    isTitle: true,
  });

/**
 * Both parts are needed: a number without its country doesn't count as a destination.
 */
const hasDestination = ({ destinationPhoneNumber, destinationCountry }: UsageHistoryItem) =>
  Boolean(destinationPhoneNumber && destinationCountry);

const hasPlans = ({ associatedPlans }: UsageHistoryItem) => associatedPlans.length > 0;

/**
 * Looked up by the item's type. A type that isn't listed can't be opened, even with a destination
 * and plans.
 */
const expandable: Partial<Record<string, (item: UsageHistoryItem) => boolean>> = {
  [HistoryFilterValueEnum.DATA]: hasPlans,
  // Plans alone open only outgoing calls. An incoming call with a plan stays shut, but a duration
  // such as '05s' is enough to open it.
  [HistoryFilterValueEnum.VOICE]: (item) =>
    hasDestination(item) ||
    Boolean(item.voice?.duration) ||
    (hasPlans(item) && item.voice?.callType === CallType.OUT),
  [HistoryFilterValueEnum.SMS]: (item) => hasDestination(item) || hasPlans(item),
};

/** Whether an opened row has anything more to show. */
export const checkIfItemCanExpand = (item: UsageHistoryItem) =>
  expandable[item.type]?.(item) ?? false;
