/*
 * Turns the list of payments into days of display elements and narrows those days by the chosen
 * filters. groupTransactionsByDate drops the payments that aren't shown, maps the others through
 * mapTransactionElement and groups them by local midnight. The basket type and the payment method
 * each pick a look from a table, and the filter values of both looks are stored on the element.
 * filterTransactions reads only those stored values, so it can run again on the same days without
 * a new mapping.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  formatDate,
  formatTime,
  isToday,
  isYesterday,
  startOfDay,
} from '../foundation/helpers/dates';
import { joinDayName } from '../foundation/helpers/dayLabels';
import { getPaymentShoppingCartItem } from '../foundation/helpers/histories';
import { CurrencyHelper } from '../foundation/helpers/money';
import type { Amount } from '../foundation/helpers/numbers';
import { mapReadable } from '../foundation/requests/mapReadable';
import {
  DetailsIconTypeEnum,
  HistoryFilterTypeEnum,
  HistoryFilterValueEnum,
  HistoryTypeElementEnum,
} from '../foundation/values/history';
import { PaymentMethodEnum } from '../foundation/values/payments';
import { groupInOrder } from './groupInOrder';
import type { AppliedHistoryFilter } from './historyFilters';
import { hasDetailRows, type TransactionDetailRow } from './transactionDetails';
import { PaymentBasketTypeEnum } from './transactionValues';

/** A payment as the history gives it. */
export interface ServerPayment {
  paymentDate: string;
  paymentMethod?: { '@type'?: string; details?: { brand?: string; cardNumber?: string } };
  totalAmount?: { amount?: Amount; units?: string };
  /** Among other things, the cart that was paid for. */
  paymentItem?: { item?: { '@referredType'?: string; id?: string; type?: string } }[];
}

/** How a payment was paid. */
export interface TransactionPaymentLine {
  mainLabel: string;
  /** The card, where there was one. */
  subLabel: string;
  iconType: DetailsIconTypeEnum;
  data: { unit: string; value: string; label?: string };
}

/** A payment as the screens show it. */
export interface TransactionElement {
  type: HistoryTypeElementEnum;
  /** Of the basket; empty without one. */
  id: string;
  time: string;
  /**
   * Missing when the payment has no basket or one of a type that BASKET_LOOKS lacks.
   */
  label?: string;
  /**
   * Missing for the types in TRANSACTION_TYPES_WITHOUT_PAYMENT_LINE.
   */
  firstLine?: TransactionPaymentLine;
  /** What was paid for, once it was asked for. */
  content?: TransactionDetailRow[];
  /** Whether there is anything to ask for. */
  hasDetails: boolean;
  /** What it counts as, in each group of filters. */
  filterValues: Partial<Record<string, string>>;
}

export interface TransactionDay {
  date: string;
  elements: TransactionElement[];
}

/**
 * Without a filterValue the basket matches no option of the transaction type group, so any choice
 * in that group hides it.
 */
interface BasketLook {
  type: HistoryTypeElementEnum;
  title: string;
  filterValue?: HistoryFilterValueEnum;
}

/**
 * Shared by BASKET and BUY_NOW, so a change here shows in both.
 */
const SHOPPING: BasketLook = {
  type: HistoryTypeElementEnum.SHOPPING_CART,
  title: 'historyPage.transaction.title.Shopping',
  filterValue: HistoryFilterValueEnum.CART,
};
/**
 * Has its own type and title but the filter value of SHOPPING, so the cart option finds these
 * payments as well.
 */
const MANAGE_OFFER: BasketLook = {
  type: HistoryTypeElementEnum.MANAGE_OFFER,
  title: 'historyPage.transaction.title.ManageOffer',
  filterValue: HistoryFilterValueEnum.CART,
};

/**
 * The Record type makes the compiler ask for a look whenever PaymentBasketTypeEnum gains a member.
 */
const BASKET_LOOKS: Record<PaymentBasketTypeEnum, BasketLook> = {
  [PaymentBasketTypeEnum.BASKET]: SHOPPING,
  [PaymentBasketTypeEnum.BUY_NOW]: SHOPPING,
  [PaymentBasketTypeEnum.MANAGE]: MANAGE_OFFER,
  [PaymentBasketTypeEnum.MANAGE_ACCOUNT]: MANAGE_OFFER,
  [PaymentBasketTypeEnum.GIFT]: {
    type: HistoryTypeElementEnum.GIFT,
    title: 'historyPage.transaction.title.Gift',
    filterValue: HistoryFilterValueEnum.GIFT,
  },
  [PaymentBasketTypeEnum.RENEW]: {
    type: HistoryTypeElementEnum.RENEW,
    title: 'historyPage.transaction.title.Renew',
    filterValue: HistoryFilterValueEnum.RENEWAL,
  },
  [PaymentBasketTypeEnum.RECHARGE]: {
    type: HistoryTypeElementEnum.RECHARGE,
    title: 'historyPage.transaction.title.Recharge',
    filterValue: HistoryFilterValueEnum.RECHARGE,
  },
  [PaymentBasketTypeEnum.ADJUST_WALLET]: {
    type: HistoryTypeElementEnum.WALLET_ADJUSTMENT,
    title: 'historyPage.transaction.title.WalletAdjustment',
  },
  [PaymentBasketTypeEnum.MANAGE_ACCOUNT_BALANCE]: {
    type: HistoryTypeElementEnum.MANAGE_ACCOUNT_BALANCE,
    title: 'historyPage.transaction.title.ManageAccountBalance',
  },
};

/** Money that only moved within the operator's books. */
const TRANSACTION_TYPES_WITHOUT_PAYMENT_LINE: readonly HistoryTypeElementEnum[] = [
  HistoryTypeElementEnum.WALLET_ADJUSTMENT,
  HistoryTypeElementEnum.MANAGE_ACCOUNT_BALANCE,
];

/**
 * Each field may be absent: without iconType the line shows OTHER, without filterValue no payment
 * method option matches, and without name the method's own code goes into the translation key.
 */
interface MethodLook {
  iconType?: DetailsIconTypeEnum;
  filterValue?: HistoryFilterValueEnum;
  /** The method by whose name it goes. */
  name?: PaymentMethodEnum;
}

const { CREDIT_CARD, APPLE_PAY, PAY_ON_DELIVERY, WALLET, DOVI, OTHER } = DetailsIconTypeEnum;

/**
 * Methods may share a filter value: DebitCard and Mada both carry DC, so that one option finds
 * both. Exempt is labelled with the translation for NotRequired.
 */
const METHOD_LOOKS: Record<PaymentMethodEnum, MethodLook> = {
  [PaymentMethodEnum.CreditCard]: {
    iconType: CREDIT_CARD,
    filterValue: HistoryFilterValueEnum.CC,
  },
  [PaymentMethodEnum.DebitCard]: { iconType: CREDIT_CARD, filterValue: HistoryFilterValueEnum.DC },
  [PaymentMethodEnum.Mada]: { filterValue: HistoryFilterValueEnum.DC },
  [PaymentMethodEnum.Vek]: { filterValue: HistoryFilterValueEnum.VKE_PAY },
  [PaymentMethodEnum.ApplePay]: {
    iconType: APPLE_PAY,
    filterValue: HistoryFilterValueEnum.APPLE_PAY,
  },
  [PaymentMethodEnum.PayOnDelivery]: {
    iconType: PAY_ON_DELIVERY,
    filterValue: HistoryFilterValueEnum.DELIVERY,
  },
  [PaymentMethodEnum.Dovi]: { iconType: DOVI },
  [PaymentMethodEnum.Balance]: {},
  [PaymentMethodEnum.Wallet]: { iconType: WALLET, filterValue: HistoryFilterValueEnum.WALLET },
  [PaymentMethodEnum.NotRequired]: { iconType: WALLET },
  [PaymentMethodEnum.Exempt]: { name: PaymentMethodEnum.NotRequired },
  [PaymentMethodEnum.External]: {},
  [PaymentMethodEnum.Loyalty]: {},
};

/** Codes come from the server, which may know more of them. */
const findLook = <Look>(looks: Record<string, Look>, code = ''): Look | undefined =>
  Object.hasOwn(looks, code) ? looks[code] : undefined;

function mapPaymentLine(
  { paymentMethod, totalAmount }: ServerPayment,
  translator: Translate,
): TransactionPaymentLine {
  // The raw code is kept because a method without a look is shown by its code as it came; with no
  // method at all the label is empty.
  const method = paymentMethod?.['@type'] ?? '';
  const look = findLook(METHOD_LOOKS, method);
  const { brand = '', cardNumber = '' } = paymentMethod?.details ?? {};
  // The trim closes the gap when brand or card number is missing, and leaves an empty string when
  // both are. A missing amount is written as 0 and never gets the refund label, because
  // Number(undefined) is NaN and NaN < 0 is false; spreading that false adds no key.
  return {
    mainLabel: look
      ? translator(`historyPage.transaction.detail.payment.method.${look.name ?? method}`)
      : method,
    subLabel: `${brand} ${cardNumber}`.trim(),
    iconType: look?.iconType ?? OTHER,
    data: {
      unit: CurrencyHelper.getTranslatedUnit(
        totalAmount?.units?.toUpperCase(),
        translator,
        totalAmount?.amount,
      ),
      value: CurrencyHelper.formatAmountValue(totalAmount?.amount ?? 0),
      // What came back is a payment of less than nothing.
      ...(Number(totalAmount?.amount) < 0 && {
        label: translator('historyPage.transaction.detail.refund'),
      }),
    },
  };
}

function mapTransactionElement(payment: ServerPayment, translator: Translate): TransactionElement {
  const basket = getPaymentShoppingCartItem(payment);
  const look = findLook(BASKET_LOOKS, basket?.type);
  // OTHER stands both for a payment without a basket and for a basket of an unknown type. Either
  // still gets its payment line, but no label.
  const type = look?.type ?? HistoryTypeElementEnum.OTHER;
  // Details need a basket id to fetch by as well as a type with a row builder. A 'renew' basket
  // with an id therefore has a title and a payment line, yet hasDetails is false.
  return {
    type,
    id: basket?.id ?? '',
    time: formatTime(new Date(payment.paymentDate)),
    label: look && translator(look.title),
    ...(!TRANSACTION_TYPES_WITHOUT_PAYMENT_LINE.includes(type) && {
      firstLine: mapPaymentLine(payment, translator),
    }),
    hasDetails: Boolean(basket?.id) && hasDetailRows(basket?.type),
    filterValues: {
      [HistoryFilterTypeEnum.TRANSACTION_TYPE]: look?.filterValue,
      [HistoryFilterTypeEnum.TRANSACTION_PAYMENT_METHOD]: findLook(
        METHOD_LOOKS,
        payment.paymentMethod?.['@type'],
      )?.filterValue,
    },
  };
}

/** "Today, 05.03.24". */
function formatTransactionDayLabel(date: Date, translator: Translate) {
  const label = formatDate(date, { separator: '.', shortYear: true });
  if (isToday(date))
    return joinDayName(translator('historyPage.transaction.detail.date.today'), label);
  return isYesterday(date)
    ? joinDayName(translator('historyPage.transaction.detail.date.yesterday'), label)
    : label;
}

const HIDDEN_BASKET = 'hidden_basket';

/**
 * Either condition alone hides a payment. One without a basket passes the first check, since
 * undefined differs from HIDDEN_BASKET.
 */
const isShown = (payment: ServerPayment) =>
  getPaymentShoppingCartItem(payment)?.type !== HIDDEN_BASKET &&
  payment.paymentMethod?.['@type'] !== PaymentMethodEnum.Loyalty;

/** Newest day first. */
export function groupTransactionsByDate(
  payments: readonly ServerPayment[],
  translator: Translate,
): TransactionDay[] {
  // Filtering comes before mapping, so hidden payments are never mapped. The key is the time of
  // local midnight as a number: payments at 09:10 and 21:45 of one day get equal keys, which two
  // Date objects would not be.
  const shown = mapReadable(payments.filter(isShown), (payment) => ({
    day: startOfDay(new Date(payment.paymentDate)).getTime(),
    element: mapTransactionElement(payment, translator),
  }));
  // Sorts the days only; payments within a day aren't reordered here.
  return groupInOrder(shown, ({ day }) => day)
    .sort(([one], [other]) => other - one)
    .map(([day, ofDay]) => ({
      date: formatTransactionDayLabel(new Date(day), translator),
      elements: ofDay.map(({ element }) => element),
    }));
}

/** Of each group with chosen options, a payment has to be one of them. */
export function filterTransactions(
  days: readonly TransactionDay[],
  filters: readonly AppliedHistoryFilter[],
): TransactionDay[] {
  // Options of one group are alternatives, while the groups must all agree. With cart and gift
  // chosen as types and wallet as the method, a gift paid from the wallet stays and a gift paid by
  // credit card goes. Without filters every() is true and everything stays.
  const isChosen = ({ filterValues }: TransactionElement) =>
    filters.every(({ type }) =>
      filters.some((filter) => filter.type === type && filter.value === filterValues[type]),
    );
  // Each day is copied, so the days passed in stay whole for the next choice of filters. Days left
  // empty are dropped, or their dates would stand over nothing.
  return days
    .map((day) => ({ ...day, elements: day.elements.filter(isChosen) }))
    .filter(({ elements }) => elements.length > 0);
}
