/*
 * Turns one order, its basket and, where given, its payment and refund into the nested object that
 * an agent is shown. mapOrderManagementDetails wraps the order once with readOrder and passes that
 * reader on, so the sections look up attributes and related entities in the same way. Nothing is
 * fetched or kept: the result depends on the input and its translate function alone. Fields behind
 * a toggle are left out entirely when it is off, which is not the same as being present without a
 * value.
 */
import type { ServerProductOrder } from '../foundation/calls/orderManagement';
import type { PaymentRecord, PaymentRefund } from '../foundation/calls/paymentManagement';
import { ChannelEnum } from '../foundation/configuration/clientValues';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { getCharacteristicValue } from '../foundation/helpers/entries';
import {
  findRelatedEntity,
  formatAmountWithCurrency,
  getEntityDetailValue,
} from '../foundation/helpers/orders';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { CartActionEnum, ProductCharacteristicEnum } from '../foundation/values/cart';
import { findEnumValue } from '../foundation/values/findEnumValue';
import {
  EntityDetailNameEnum,
  OPEN_ORDER_STATES,
  OrderCharacteristicNameEnum,
  RelatedPartyTypeEnum,
} from '../foundation/values/internal/orders';
import { OrderStateEnum } from '../foundation/values/orders';
import { ORDER_TRACKING_LABELS } from '../profile/userOrders';
import { formatOrderDate, getOrderStateLabel, getPaymentMethodLabel } from './orderSearch';

/**
 * Payment and refund are optional, and without one its section is missing from the result. The
 * toggles count as off when they are not given.
 */
interface DetailsInput {
  orderItemServer: ServerProductOrder;
  basketResponse: ServerShoppingCart;
  paymentInfo?: PaymentRecord;
  paymentRefund?: PaymentRefund;
  translate: Translate;
  /** Shows the transaction of an order that came from elsewhere. */
  orderDetailsFeatureToggle?: boolean;
  isTvr2551Enabled?: boolean;
  isTvr8727Enabled?: boolean;
}

const Attribute = OrderCharacteristicNameEnum;
const Detail = EntityDetailNameEnum;
const Party = RelatedPartyTypeEnum;

/**
 * Compared letter for letter with the order's payment mode; an order paid this way gets no
 * automatic refund.
 */
const PAID_AT_THE_DOOR = 'On Delivery';
/** Of a number that stays within the operator's own networks. */
const OWN_NUMBER_PRODUCT = 'SRV1002767';

/**
 * Keys are in capitals, so an id has to be converted before the lookup. Partial makes the missing
 * label a case that callers must handle.
 */
const deliveryChannelLabels: Readonly<Partial<Record<string, string>>> = {
  STANDARD: 'customerCare.orderManagement.orderDetails.deliveryChannel.standard',
  WALKIN: 'customerCare.orderManagement.orderDetails.deliveryChannel.walkin',
};

/**
 * Looked up in the same way, with the value in capitals.
 */
const simTypeLabels: Readonly<Partial<Record<string, string>>> = {
  SIMCARD: 'customerCare.orderManagement.orderDetails.simType.sim',
  ESIM: 'customerCare.orderManagement.orderDetails.simType.esim',
};

const getItemValue = (name: string, { product }: ServerCartItem) =>
  getCharacteristicValue(name, product?.productCharacteristic);

/** Of the first item that has it, also when it is empty there. */
const findItemValue = (name: string, items: readonly ServerCartItem[]) =>
  items.map((item) => getItemValue(name, item)).find((value) => value !== undefined);

/** The first thing bought that one of the words describes. */
const findBought = (items: readonly ServerCartItem[], words: readonly string[]) =>
  items.find(
    ({ action, product }) =>
      action === CartActionEnum.ADD &&
      product?.productCharacteristic?.some(({ value }) =>
        words.some((word) => value?.includes(word)),
      ),
  );

/**
 * The channel is the product id of the item charged as shipping. An id of 'walkin' becomes WALKIN
 * and gets its label; an id without a label is shown as it stands, and a basket without a shipping
 * item gives an empty text.
 */
function getDeliveryChannel(items: readonly ServerCartItem[], translate: Translate) {
  const shipping = items.find((item) => getItemValue('chargeType', item) === 'shipping');
  const id = shipping?.product?.id ?? '';
  const label = deliveryChannelLabels[id.toUpperCase()];
  return label ? translate(label) : id;
}

/**
 * The operator's own number product decides before anything else is read. After that an empty
 * donor counts as missing, because || passes over '' where ?? would keep it, and the operator id
 * is used instead.
 */
function findDonor(items: readonly ServerCartItem[]) {
  if (items.some(({ product }) => product?.id === OWN_NUMBER_PRODUCT)) return 'VEK';
  return (
    findItemValue(ProductCharacteristicEnum.DONOR_OPERATOR, items) ||
    findItemValue(ProductCharacteristicEnum.OPERATOR_ID, items)
  );
}

/**
 * A missing amount as a whole is taken as an empty object, and a missing figure as an empty text,
 * so callers can pass on optional totals unchecked.
 */
const formatMoney = (
  { amount = '', units }: { amount?: number | string; units?: string } = {},
  translate: Translate,
) => formatAmountWithCurrency({ amount, units }, translate);

/** Reads an order's attributes and what it says of those whom it concerns. */
function readOrder({ attrs, relatedEntities = raise() }: ServerProductOrder) {
  const find = (type: RelatedPartyTypeEnum, name?: string) =>
    findRelatedEntity({ relatedEntities }, type, name);
  // The entities themselves are handed out too, because describeCustomer has to search by a
  // detail, which find cannot do.
  return {
    relatedEntities,
    find,
    attribute: (name: string) => getCharacteristicValue(name, attrs),
    // The third argument picks one entity among several of a type by name, as with
    // 'shippingAddress' among the places.
    detail: (type: RelatedPartyTypeEnum, name: EntityDetailNameEnum, of?: string) =>
      getEntityDetailValue(name, find(type, of)),
  };
}

type OrderReader = ReturnType<typeof readOrder>;

const isOpenOrder = ({ state }: ServerProductOrder) =>
  OPEN_ORDER_STATES.some((open) => open === state);

/**
 * An order without a payer has no price at all, so the total stays undefined. A payer whose amount
 * or currency is missing gives empty texts instead.
 */
function readPrice({ find, detail }: OrderReader) {
  if (!find(Party.PayerAccount)) return undefined;
  return {
    value: detail(Party.PayerAccount, Detail.Amount) ?? '',
    currency: detail(Party.PayerAccount, Detail.Currency) ?? '',
  };
}

/**
 * Used for every order that is no longer open, also one that was not cancelled. The date is that
 * of the last change, so it is given only if there is a reason or a description; otherwise a
 * finished order would seem to have been cancelled on that day.
 */
function describeCancellation(
  { lastModifiedDate }: ServerProductOrder,
  { attribute }: OrderReader,
) {
  const cancellationReason = attribute(Attribute.CancellationReason);
  const cancellationDescription = attribute(Attribute.CancellationDescription);
  // Name and code are joined by a space and trimmed, so either may be missing: 'A' and '7' give 'A
  // 7', 'A' alone gives 'A', and neither gives an empty text.
  const canceller = [attribute(Attribute.CancellerName), attribute(Attribute.CancellerCode)];
  return {
    cancellationReason,
    cancellationDescription,
    cancellationDate:
      cancellationReason || cancellationDescription ? formatOrderDate(lastModifiedDate) : undefined,
    cancelledBy: canceller
      .map((part) => part ?? '')
      .join(' ')
      .trim(),
  };
}

/**
 * Draws on both sources: states, dates, parties and attributes come from the order, while the
 * delivery, the donor and the product come from the basket.
 */
function describePurchase(input: DetailsInput, order: OrderReader) {
  const { orderItemServer, basketResponse, translate } = input;
  const { orderDetailsFeatureToggle, isTvr2551Enabled, isTvr8727Enabled } = input;
  const { cartItem = [], characteristics, tracking } = basketResponse;
  const { attribute, detail } = order;
  const price = readPrice(order);
  // Taken from the first tracking entry, whereas describeDelivery reads its state from the last.
  const deliveryDate = tracking?.[0]?.deliveryDate;
  // Stands among the characteristics of the basket, not of one of its items. Without it the lookup
  // below uses an empty key, which has no label, so simType stays undefined.
  const simType = getCharacteristicValue('simType', characteristics)?.toUpperCase();
  const simTypeLabel = simTypeLabels[simType ?? ''];
  // The total is formatted only if there is a price. The cancellation fields are added only once
  // the order is no longer open, so they are absent from an open one.
  return {
    orderNumber: orderItemServer.id,
    orderStatus: getOrderStateLabel(orderItemServer.state, translate),
    creationDate: formatOrderDate(orderItemServer.createdDate),
    deliveryAddress: detail(Party.Place, Detail.Address, 'shippingAddress'),
    paymentType: attribute(Attribute.PaymentMode),
    provisioningDate: deliveryDate ? formatOrderDate(deliveryDate, false) : undefined,
    total: price && formatMoney({ amount: price.value, units: price.currency }, translate),
    ...(isTvr2551Enabled && { nprStatus: attribute(Attribute.NprStatus) }),
    deliveryChannel: getDeliveryChannel(cartItem, translate),
    customerName: detail(Party.User, Detail.Name),
    orderType: attribute(Attribute.OrderType),
    ...(isTvr2551Enabled && { donor: findDonor(cartItem) }),
    productName: findBought(cartItem, ['SIMBUNDLE', 'SWAPSIMBNDL'])?.product?.name,
    simType: simTypeLabel && translate(simTypeLabel),
    ...(!isOpenOrder(orderItemServer) && describeCancellation(orderItemServer, order)),
    ...(orderDetailsFeatureToggle && {
      transactionId: attribute(Attribute.TransactionId),
      transactionDate: attribute(Attribute.TransactionDate),
      authenticationStatus: attribute(Attribute.AuthenticationStatus),
    }),
    ...(isTvr8727Enabled && { agentReferralCode: detail(Party.Agent, Detail.AgentReferralCode) }),
  };
}

function describeDelivery({ basketResponse, translate }: DetailsInput, order: OrderReader) {
  const { attribute, detail, find } = order;
  const { cartItem = [], tracking } = basketResponse;
  // The last tracking entry is the current one. Its message is put in lower case to match the
  // enum's values, and a message that matches none leaves lmdStatus without a label.
  const state = findEnumValue(OrderStateEnum, tracking?.at(-1)?.message?.toLowerCase());
  const phoneNumber = detail(Party.Agent, Detail.PhoneNumber);
  // Only added items count, and a word may stand anywhere within a characteristic's value. The
  // iccid is then read from this same item, not from the first one that has any.
  const sim = findBought(cartItem, ['ESIM', 'SIMCARD']);
  return {
    deliveryOrderNumber: attribute(Attribute.DeliveryOrderId),
    lmdStatus: state && translate(ORDER_TRACKING_LABELS[state]),
    orderCity: detail(Party.Place, Detail.City, 'shippingAddress'),
    shippingAgent: `${find(Party.Agent)?.name ?? ''}${phoneNumber ? ` (${phoneNumber})` : ''}`,
    iccid: sim && getItemValue('iccid', sim),
    fulfiller: attribute(Attribute.Fulfiller),
  };
}

/**
 * The new line is the subscriber whose LoggedIn detail is the text 'false'. One without that
 * detail is not picked, and then msisdn stays undefined.
 */
function describeCustomer({ attribute, detail, relatedEntities }: OrderReader) {
  const newLine = relatedEntities.find(
    (entity) =>
      entity.type === Party.Subscriber && getEntityDetailValue(Detail.LoggedIn, entity) === 'false',
  );
  // The customer's id and first name fall back to an empty text; the other fields may be
  // undefined.
  return {
    customerId: detail(Party.Customer, Detail.CustomerId) ?? '',
    firstName: detail(Party.Customer, Detail.FirstName) ?? '',
    fatherName: detail(Party.Customer, Detail.FatherName),
    /** A code, until its name has been read. */
    nationality: detail(Party.Customer, Detail.Nationality),
    msisdn: newLine?.reference,
    firstTimeLogin: attribute(Attribute.FirstTimeLogin),
    firstAccountMsisdn: attribute(Attribute.FirstAccountMsisdn),
    pin1: attribute(Attribute.PIN1),
    pin2: attribute(Attribute.PIN2),
    puk1: attribute(Attribute.PUK1),
    puk2: attribute(Attribute.PUK2),
  };
}

/**
 * The status becomes the last part of a translation key, and a record without one shows an empty
 * text and asks for no translation. The external id appears only with its toggle.
 */
const describePayment = (
  { id, totalAmount, paymentDate, status, characteristic }: PaymentRecord,
  { translate, isTvr2551Enabled }: DetailsInput,
) => ({
  paymentId: id,
  amount: formatMoney(totalAmount, translate),
  creationDate: formatOrderDate(paymentDate),
  status: status ? translate(`customerCare.orderManagement.paymentStatus.${status}`) : '',
  ...(isTvr2551Enabled && {
    payfortId: getCharacteristicValue('externalPaymentId', characteristic),
  }),
});

/**
 * Built like a payment, with its own group of status texts and the label of the method by which
 * the money goes back.
 */
const describeRefund = (
  { id, totalAmount, paymentMethod, refundDate, status }: PaymentRefund,
  { translate }: DetailsInput,
) => ({
  refundId: id,
  using: getPaymentMethodLabel(paymentMethod?.type, translate),
  amount: formatMoney(totalAmount, translate),
  creationDate: formatOrderDate(refundDate),
  status: status ? translate(`customerCare.orderManagement.refundStatus.${status}`) : '',
});

/** All that an agent sees of one order. An order that says nothing of whom it concerns is an error. */
export function mapOrderManagementDetails(input: DetailsInput) {
  const { orderItemServer, paymentInfo, paymentRefund, isTvr2551Enabled } = input;
  // Fails here, before any section is built, if the order has no related entities.
  const order = readOrder(orderItemServer);
  const { attribute, detail, find } = order;
  const paymentMode = attribute(Attribute.PaymentMode);
  // A channel name that is not among the known values counts as no channel, and an automatic
  // refund is then not offered, however the order was paid.
  const channel = findEnumValue(ChannelEnum, find(Party.Channel)?.name);
  // The price is given twice: as bare value and currency under purchaseOrder, and formatted for
  // display within details.
  return {
    id: orderItemServer.id,
    isOpen: isOpenOrder(orderItemServer),
    isCancellable: attribute(Attribute.Cancellable) === 'true',
    purchaseOrder: {
      total: readPrice(order),
      totalPaidAmount: detail(Party.PayerAccount, Detail.TotalPaidAmount),
    },
    payment: { id: detail(Party.PayerAccount, Detail.UniqueTransactionId) ?? '', paymentMode },
    refund: {
      isAutomaticRefundAvailable: channel !== undefined && paymentMode !== PAID_AT_THE_DOOR,
    },
    details: {
      purchaseOrder: describePurchase(input, order),
      deliveryOrder: describeDelivery(input, order),
      ...(isTvr2551Enabled && {
        customerInformation: describeCustomer(order),
        fingerPrint: {
          fingerprintError: attribute(Attribute.AuthenticationErrorCode),
          fingerprintStatus: attribute(Attribute.AuthenticationStatus),
        },
      }),
      ...(paymentInfo && { payment: describePayment(paymentInfo, input) }),
      ...(paymentRefund && { refund: describeRefund(paymentRefund, input) }),
    },
  };
}

/**
 * Derived from the mapper, so a field added there appears in the type without a second edit.
 */
export type OrderManagementDetails = ReturnType<typeof mapOrderManagementDetails>;
