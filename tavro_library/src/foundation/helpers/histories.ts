import { withLeadingZero } from './dates';

export const ORDERS_PER_PAGE = 10;

/** One part of a call's duration, such as "07m "; a part of 0 is left out. */
export const formatDurationPart = ({
  duration,
  translation,
}: {
  duration: number;
  translation: string;
}) => (duration > 0 ? `${withLeadingZero(duration)}${translation} ` : '');

export function getLastWeekRange() {
  const endDate = new Date();
  const startDate = new Date(endDate);
  startDate.setDate(endDate.getDate() - 7);
  return { startDate, endDate };
}

export function getLastYearRange() {
  const endDate = new Date();
  const startDate = new Date(endDate);
  startDate.setFullYear(endDate.getFullYear() - 1);
  return { startDate, endDate };
}

/** One choice for each page; none when the count isn't known. */
export const buildPageOptions = (pageCount: number) =>
  Array.from({ length: pageCount }, (_, index) => ({ index, label: String(index + 1) }));

export const buildOrderPages = (orderCount: number) =>
  buildPageOptions(Math.ceil(orderCount / ORDERS_PER_PAGE));

interface PaymentItem {
  item?: { '@referredType'?: string };
}

/** The cart that a payment of the history was for. */
export const getPaymentShoppingCartItem = <Item extends PaymentItem>(payment: {
  paymentItem?: readonly Item[];
}): Item['item'] =>
  payment.paymentItem?.find(({ item }) => item?.['@referredType'] === 'shoppingCart')?.item;
