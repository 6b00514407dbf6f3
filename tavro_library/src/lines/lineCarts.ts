/*
 * Builds the shopping carts that change one mobile line: ending it, buying or ending the call
 * control, replacing its list, renaming it, or offering it to a new owner. Everything here returns
 * plain objects and sends nothing. Items come from one shared item builder, and all carts but the
 * removal go through a wrapper that looks up the selected line, hands its number to a callback for
 * the items, and adds target and parties. The removal is given its line by the caller instead.
 */
import { buildCartParties } from '../catalogue/cartParties';
import { toChoice } from '../catalogue/specialCarts';
import { buildCartTarget } from '../foundation/helpers/cartItems';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { findSelectedLine } from '../foundation/session/selectedLine';
import type { AccountSubscription, UserSession } from '../foundation/session/userSession';
import { BasketTypeEnum } from '../foundation/values/basket';
import {
  CartActionEnum,
  CartItemRelationshipType,
  ProductCharacteristicEnum,
  RelatedEntityType,
} from '../foundation/values/cart';
import { ProductCharacteristicActionEnum } from '../foundation/values/internal/carts';
import {
  ManagementServiceListItemType,
  OWNER_TRANSFER_PRODUCT,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';
import { CORVEL_PRODUCT } from './corvelActions';
import type { TOOFormValues } from './ownershipTransferForm';
import type { ServiceListItem, ServiceManagementData } from './serviceLists';

const { OFFER_ID, LIST_TYPE, LAST_LIST_TYPE, COUNTRY_LIST, PHONE_NUMBER_LIST, ACTIONS_REASON } =
  ProductCharacteristicEnum;

/**
 * Taken from the helper's own return type, so that the characteristics of an item follow its
 * shape.
 */
type Choice = ReturnType<typeof toChoice>;

/**
 * The product id says what is acted on, and the related entity says for which line. Without
 * characteristics the key is left out altogether; an empty array would still put it in.
 */
const buildLineItem = (
  action: CartActionEnum,
  id: string,
  msisdn: string,
  productCharacteristic?: Choice[],
): ServerCartItem => ({
  action,
  product: {
    id,
    '@type': 'product',
    relatedEntity: [{ id: msisdn, type: RelatedEntityType.MSISDN }],
    ...(productCharacteristic && { productCharacteristic }),
  },
});

/**
 * Shared by the removal, which adds it only for a number that isn't empty, and by the ownership
 * transfer, where it follows the entry made from the form.
 */
const buildAlternateContact = (phoneNumber: string) => ({
  mediumType: 'contact',
  mediumCharacteristic: { contactType: 'alternate', phoneNumber },
});

/** Ends a line. */
export const buildRemoveSubscriptionCart = ({
  subscriptionToRemove: { msisdn, mobileLinePO = '', mobileLinePOInstanceId = '' },
  alternateNumber,
  session,
  offerInstanceEnabled,
}: {
  /**
   * Passed in rather than looked up, so the cart is about this line whichever one is selected in
   * the session. Product ids that are missing become empty strings.
   */
  subscriptionToRemove: AccountSubscription;
  /** Where its user can still be reached. */
  alternateNumber?: string;
  /**
   * Needed only for the parties of the cart; the line's number isn't read from it.
   */
  session: UserSession;
  /**
   * When set, the item also names which instance of the offer ends; otherwise it carries no
   * characteristics.
   */
  offerInstanceEnabled: boolean;
}): ServerShoppingCart => ({
  type: BasketTypeEnum.MANAGE_SUBSCRIPTION,
  cartItem: [
    {
      ...buildLineItem(
        CartActionEnum.DELETE,
        mobileLinePO,
        msisdn,
        offerInstanceEnabled ? [toChoice(OFFER_ID, mobileLinePOInstanceId)] : undefined,
      ),
      cartItem: [],
    },
  ],
  ...(alternateNumber && { contactMedium: [buildAlternateContact(alternateNumber)] }),
  ...buildCartParties(BasketTypeEnum.MANAGE_SUBSCRIPTION, session),
});

/** A cart about the line in view. */
const buildSelectedLineCart = (
  type: BasketTypeEnum,
  session: UserSession,
  buildItems: (msisdn: string) => ServerCartItem[],
): ServerShoppingCart => {
  // A target is added only when the selected line isn't the one that signed in. Signed in as A and
  // looking at B, the cart gets a target for B; looking at A, the condition is false and spreading
  // it adds nothing.
  const { msisdn = '' } = findSelectedLine(session) ?? {};
  return {
    type,
    cartItem: buildItems(msisdn),
    ...(msisdn !== session.msisdn && buildCartTarget({ msisdn, accountId: session.accountId })),
    ...buildCartParties(type, session),
  };
};

/** A barring on the line, which the call control in full takes the place of. */
export interface ControlLiteProduct {
  /**
   * Becomes the product id of the item that deletes the barring.
   */
  poId: string;
  /**
   * Goes along as the offer id characteristic, to say which instance of that product ends.
   */
  offerInstanceId: string;
}

/** Buys the call control, or ends it. */
export const buildCorvelSubscriptionCart = (
  session: UserSession,
  cartAction = CartActionEnum.ADD,
  offerInstanceId?: string,
  controlLiteSubscribedPOs: readonly ControlLiteProduct[] = [],
) =>
  buildSelectedLineCart(BasketTypeEnum.MANAGE_BARRING, session, (msisdn) => [
    buildLineItem(
      cartAction,
      CORVEL_PRODUCT,
      msisdn,
      cartAction === CartActionEnum.DELETE && offerInstanceId
        ? [toChoice(OFFER_ID, offerInstanceId)]
        : undefined,
    ),
    ...controlLiteSubscribedPOs.map((barring) =>
      buildLineItem(CartActionEnum.DELETE, barring.poId, msisdn, [
        toChoice(OFFER_ID, barring.offerInstanceId),
      ]),
    ),
  ]);

/**
 * Keeps the order of the list. Countries 'a' and 'c' with a number 'b' between them give 'a,c' for
 * countries and 'b' for numbers. With no match the result is an empty string, and the list cart
 * still includes that characteristic.
 */
const joinIds = (list: readonly ServiceListItem[], wanted: ManagementServiceListItemType) =>
  list
    .filter(({ type }) => type === wanted)
    .map(({ id }) => id)
    .join(',');

/** Gives the call control another list. */
export const buildCorvelListCart = (
  session: UserSession,
  listType: ServiceManagementTabEnum,
  list: readonly ServiceListItem[],
  { initialListType, offerInstanceId }: ServiceManagementData,
) =>
  buildSelectedLineCart(BasketTypeEnum.MANAGE_BARRING, session, (msisdn) => [
    buildLineItem(CartActionEnum.MODIFY, CORVEL_PRODUCT, msisdn, [
      toChoice(LIST_TYPE, listType === ServiceManagementTabEnum.BLACKLIST ? 'black' : 'white'),
      toChoice(COUNTRY_LIST, joinIds(list, ManagementServiceListItemType.COUNTRY)),
      toChoice(PHONE_NUMBER_LIST, joinIds(list, ManagementServiceListItemType.NUMBER)),
      ...(initialListType ? [toChoice(LAST_LIST_TYPE, initialListType)] : []),
      ...(offerInstanceId ? [toChoice(OFFER_ID, offerInstanceId)] : []),
    ]),
  ]);

/** Gives the line in view another name. */
export const buildAliasUpdateCart = (alias: string, session: UserSession) =>
  buildSelectedLineCart(BasketTypeEnum.MANAGE_SUBSCRIPTION, session, (msisdn) => [
    buildLineItem(CartActionEnum.MODIFY, findSelectedLine(session)?.mobileLinePO ?? '', msisdn, [
      toChoice(ACTIONS_REASON, ProductCharacteristicActionEnum.EDIT_ALIAS),
      toChoice(ProductCharacteristicEnum.SIM_ALIAS, alias),
    ]),
  ]);

/** Offers the line that signed in to a new owner. */
export function buildOwnerTransferCart(
  session: UserSession,
  alternateNumber: string,
  { idNumber, idNumberType, nationality, phoneNumber, phoneNumberIndicative }: TOOFormValues,
): ServerShoppingCart {
  // The number comes from the session itself, since the line on offer is the one that signed in.
  // That is why the item callback below ignores the number it is handed.
  const { SSOId, customerId = '', msisdn } = session;
  const { mobileLinePO = '', mobileLinePOInstanceId = '' } = findSelectedLine(session) ?? {};
  // The transfer is an added product nested inside the item that modifies the line. It identifies
  // the present owner; the details from the form travel in the contact medium of the cart.
  const request: ServerCartItem = {
    action: CartActionEnum.ADD,
    product: {
      id: OWNER_TRANSFER_PRODUCT,
      '@type': 'product',
      productCharacteristic: [
        toChoice('currentOwnerSsoId', SSOId),
        toChoice('currentOwnerCustomerId', customerId),
      ],
    },
    cartItemRelationship: [{ relationshipType: CartItemRelationshipType.ADDONS }],
  };
  // Built without nested items, because the item builder has no parameter for them; the transfer
  // request is put in when the cart is assembled.
  const line = buildLineItem(CartActionEnum.MODIFY, mobileLinePO, msisdn, [
    toChoice(ACTIONS_REASON, 'OWNERTRANSFER'),
    toChoice(OFFER_ID, mobileLinePOInstanceId),
  ]);
  // The wrapper's result is spread first, so the SSO id and contacts set here win over keys of the
  // same name. The indicative goes in front of the number: '966' and '500000010' give
  // '966500000010'.
  return {
    ...buildSelectedLineCart(BasketTypeEnum.MANAGE_SUBSCRIPTION, session, () => [
      { ...line, cartItem: [request] },
    ]),
    ssoId: SSOId,
    contactMedium: [
      {
        mediumType: 'national_address',
        mediumCharacteristic: {
          contactType: 'personal',
          phoneNumber: phoneNumberIndicative + phoneNumber,
          recipientId: idNumber,
          recipientIdType: idNumberType,
          country: nationality,
        },
      },
      buildAlternateContact(alternateNumber),
    ],
  };
}
