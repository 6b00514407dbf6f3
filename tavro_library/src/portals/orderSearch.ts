/*
 * Turns what an agent searches for into a query for orders, and turns the replies into rows and
 * counts made of plain texts. buildOrderSearchQuery picks a filter by the field's name, adds a
 * time window, the products and the attributes wanted, and joins them. mapOrderManagementRows and
 * mapOrderStatusCounts take what comes back, with labels from tables of translation keys; what a
 * table does not know becomes an empty text. No state is kept, but the query depends on the clock.
 */
import type { OrderSummary } from '../foundation/calls/shoppingCart';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { formatDate } from '../foundation/helpers/dates';
import { getCharacteristicValue } from '../foundation/helpers/entries';
import { ORDERS_PER_PAGE } from '../foundation/helpers/histories';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { CartActionEnum } from '../foundation/values/cart';
import {
  ORDER_MANAGEMENT_STATUS_BY_STATE,
  OrderManagementStatusEnum,
  OrderSearchFieldEnum,
} from '../foundation/values/internal/orders';

const YEARS_SEARCHED = 3;

/** What orders can be sorted by, as the server names it. */
export enum OrderSortingFieldsEnum {
  ORDER_NUMBER = 'productOrder.id',
  ORDER_STATUS = 'productOrder.displayStatusCode',
  CREATED_DATE = 'createdDate',
  PAYMENT_TYPE = 'payment.paymentMethod.type',
  REFUND_STATUS = 'refund.status',
  PROVISIONING_DATE = 'tracking.deliveryDate',
}

export enum OrderSortingTypeEnum {
  ASC = 'asc',
  DESC = 'desc',
}

/**
 * The template types take the enum members and their plain texts alike, so 'createdDate' with
 * 'asc' will do.
 */
export interface OrderSorting {
  field: `${OrderSortingFieldsEnum}`;
  sortType: `${OrderSortingTypeEnum}`;
}

const Status = OrderManagementStatusEnum;

/**
 * satisfies makes a status without a label fail to compile, while the wider declared type lets any
 * text be looked up and makes callers handle undefined.
 */
const statusLabels: Readonly<Partial<Record<string, string>>> = {
  [Status.IN_PROGRESS]: 'customerCare.orderManagement.orderStatus.inProgress',
  [Status.SUSPENDED]: 'customerCare.orderManagement.orderStatus.suspended',
  [Status.CANCELLED_BY_CUSTOMER]: 'customerCare.orderManagement.orderStatus.cancelledByCustomer',
  [Status.CANCELLED_BY_LMD]: 'customerCare.orderManagement.orderStatus.cancelledByLmd',
  [Status.COMPLETED]: 'customerCare.orderManagement.orderStatus.completed',
  [Status.ERROR]: 'customerCare.orderManagement.orderStatus.error',
} satisfies Record<OrderManagementStatusEnum, string>;

/** Empty for what is no status. */
export function getOrderManagementStatusLabel(status: string | undefined, translate: Translate) {
  const label = statusLabels[status ?? ''];
  return label ? translate(label) : '';
}

/** The same for the state that the server gives an order. */
export const getOrderStateLabel = (state: string | undefined, translate: Translate) =>
  getOrderManagementStatusLabel(ORDER_MANAGEMENT_STATUS_BY_STATE[state ?? ''], translate);

export interface OrderStatusSummary {
  id: string;
  status: string;
  statusLabel: string;
  numberOfOrders: string;
}

/**
 * The server's key serves as id and status at once. An unknown key keeps its row and its count,
 * with an empty label.
 */
export const mapOrderStatusCounts = (
  { orders }: OrderSummary,
  translate: Translate,
): OrderStatusSummary[] =>
  orders.map(({ key, value }) => ({
    id: key,
    status: key,
    statusLabel: getOrderManagementStatusLabel(key, translate),
    numberOfOrders: String(value),
  }));

const Field = OrderSearchFieldEnum;

/** What is searched for comes ready to send. Orders of a SIM card are found another way. */
const filters: Readonly<
  Partial<Record<string, (value: string, searchesAllIds: boolean) => string>>
> = {
  [Field.PAYMENT_ID]: (value) => `payment.id=${value}`,
  [Field.PROMO_CODE]: (value) => `coupon.code=${value}`,
  [Field.ORDER_NUMBER]: (value) => `productOrder.id=${value}`,
  [Field.DELIVERY_ORDER_NUMBER]: (value) => `tracking.id=${value}`,
  [Field.CONTACT_NUMBER]: (value) => `relatedParty.id=${value}&relatedParty.type=msisdn`,
  // The value alone could sit in another characteristic of a product, so the query names
  // msisdnNumber beside it.
  [Field.MSISDN]: (value) =>
    `cartItem.product.productCharacteristic.value=${value}` +
    '&cartItem.product.productCharacteristic.name=msisdnNumber&productCharacteristicMatcher=true',
  [Field.ORDER_STATUS]: (value) => `productOrder.displayStatusCode=${value}`,
  // With searchesAllIds the id goes into both conditions of one or[0] group, so that either may
  // match; without it, just the recipient of a personal address is compared.
  [Field.CUSTOMER_ID]: (value, searchesAllIds) =>
    searchesAllIds
      ? `or[0][contactMedium.characteristic.customerIdNumber]=${value}` +
        `&or[0][contactMedium.mediumCharacteristic.recipientId]=${value}`
      : 'contactMedium.mediumType=personal_address' +
        `&contactMedium.mediumCharacteristic.recipientId=${value}`,
};

/** Purchases of SIM cards and lines, and lines that have come or gone. */
const ORDERED_PRODUCTS = [
  'SWAPSIMBNDL',
  'SIMBUNDLE',
  'SWAPESIMBNDL',
  'MOBILE_LINE',
  'PORTOUT',
  'OWNERTRANSFER',
];

/**
 * mapOrderManagementRows reads just these attributes of a cart. A new column needs its attribute
 * added here too, or the server is not asked for it and the cell stays empty.
 */
const FIELDS = [
  'id',
  'productOrder.id',
  'productOrder.status',
  'createdDate',
  'refund.status',
  'tracking.deliveryDate',
  'characteristics.value',
  'characteristics.name',
  'payment.paymentMethod.@type',
  'contactMedium.mediumCharacteristic.street1',
  'contactMedium.mediumCharacteristic.stateOrProvince',
  'contactMedium.mediumCharacteristic.postCode',
  'contactMedium.mediumCharacteristic.country',
  'contactMedium.mediumCharacteristic.contactType',
];

/** The query by which an agent finds orders; empty when there is nothing to search by. */
export function buildOrderSearchQuery({
  name,
  value,
  sort,
  offsetIndex,
  isTvr7364Enabled = false,
}: {
  name: string;
  value: string;
  sort?: OrderSorting;
  /** The page, from 0. */
  offsetIndex?: number;
  isTvr7364Enabled?: boolean;
}) {
  // Encoding comes before the filter is built, so typed text adds no parameters: 'a&b=c' goes out
  // as a%26b%3Dc. A name without a filter, such as iccid, gives undefined here and then the empty
  // query.
  const filter = filters[name]?.(encodeURIComponent(value), isTvr7364Enabled);
  if (!filter) return '';
  const end = new Date();
  const start = new Date(end);
  // setFullYear rolls a missing day over: from 29 February 2024 it lands on 1 March 2021. It
  // changes the date in place, which is why start is a copy and end stays as it was.
  start.setFullYear(end.getFullYear() - YEARS_SEARCHED);
  const { ADD, MODIFY, DELETE } = CartActionEnum;
  // Limit and offset share ORDERS_PER_PAGE, so pages neither overlap nor leave gaps: at 10 a page,
  // offsetIndex 3 gives offset=30. The offset is compared with undefined and not tested for truth,
  // so page 0 still sends offset=0.
  return [
    filter,
    `createdDate.gte=${start.toISOString()}`,
    `createdDate.lte=${end.toISOString()}`,
    'hasProductOrder.id=true',
    `cartItem.action=${[ADD, MODIFY, DELETE].join(',')}`,
    `cartItem.product.productCharacteristic.value.contains=${ORDERED_PRODUCTS.join('|')}`,
    `fields=${FIELDS.join(',')}`,
    `limit=${ORDERS_PER_PAGE}`,
    ...(sort ? [`orderby.${sort.sortType}=${sort.field}`] : []),
    ...(offsetIndex === undefined ? [] : [`offset=${ORDERS_PER_PAGE * offsetIndex}`]),
  ].join('&');
}

/** An order in the agent's table, in texts only. */
export interface OrderManagementRow {
  id: string;
  creationDate: string;
  orderNumber: string;
  orderStatus: string;
  paymentType: string;
  simType: string;
  deliveryAddress: string;
  refundStatus: string;
  provisioningDate: string;
}

const simTypeLabels: Readonly<Partial<Record<string, string>>> = {
  SIMCARD: 'customerCare.orderManagement.table.SIM',
  ESIM: 'customerCare.orderManagement.table.ESIM',
};

/** "05.03.2024 09:07"; empty for what is no date. */
export const formatOrderDate = (date: string | undefined, includeTime = true) =>
  date ? formatDate(new Date(date), { separator: '.', includeTime }) : '';

export const getPaymentMethodLabel = (method: string | undefined, translate: Translate) =>
  method ? translate(`historyPage.transaction.detail.payment.method.${method}`) : '';

/**
 * Takes the first contact marked as shipping. Missing parts become empty texts but keep their
 * spaces, and trim cuts just the ends: 'Road 1' and 'SA' with nothing between them end up three
 * spaces apart. Without such a contact the result is empty.
 */
function getDeliveryAddress({ contactMedium }: ServerShoppingCart) {
  const { street1, stateOrProvince, postCode, country } =
    contactMedium?.find(
      ({ mediumCharacteristic }) => mediumCharacteristic?.contactType === 'shipping',
    )?.mediumCharacteristic ?? {};
  return [street1, stateOrProvince, postCode, country]
    .map((part) => part ?? '')
    .join(' ')
    .trim();
}

export const mapOrderManagementRows = (
  carts: readonly ServerShoppingCart[],
  translate: Translate,
): OrderManagementRow[] =>
  carts.map((cart) => {
    const { id = '', createdDate, productOrder, payment, characteristics, refund, tracking } = cart;
    // Capitals make the lookup blind to case: 'esim' finds the label of ESIM.
    const simType = getCharacteristicValue('simType', characteristics)?.toUpperCase();
    const simTypeLabel = simTypeLabels[simType ?? ''];
    // Just the first refund and the first tracking entry reach the row; an absent or empty list
    // gives an empty cell.
    return {
      id,
      creationDate: formatOrderDate(createdDate),
      orderNumber: productOrder?.id ?? '',
      orderStatus: getOrderStateLabel(productOrder?.status, translate),
      paymentType: getPaymentMethodLabel(payment?.paymentMethod?.['@type'], translate),
      simType: simTypeLabel ? translate(simTypeLabel) : '',
      deliveryAddress: getDeliveryAddress(cart),
      refundStatus: refund?.[0]?.status ?? '',
      provisioningDate: formatOrderDate(tracking?.[0]?.deliveryDate, false),
    };
  });
