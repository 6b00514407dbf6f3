import type { BasketCouponTypeEnum, BasketTypeEnum } from '../values/basket';
import type { CartActionEnum } from '../values/cart';

export interface CartAmount {
  unit: string;
  value: string | number;
}

export interface CartPrice {
  dutyFreeAmount: CartAmount;
  taxIncludedAmount?: CartAmount;
  taxRate?: string | number;
}

export interface ServerCartProduct {
  /** The server may send null. */
  id?: string | null;
  name?: string;
  '@type'?: 'product' | 'charge';
  isBundle?: boolean;
  productCharacteristic?: { name: string; value?: string; configValue?: boolean }[];
  relatedEntity?: { id: string; type: string; relationshipType?: string }[];
  /** Once the cart was ordered. */
  productOrderItem?: { orderItemId?: string | number; productOrderId?: string | number }[];
}

export interface ServerCartItem {
  id?: string;
  action?: `${CartActionEnum}`;
  quantity?: number;
  description?: string;
  product?: ServerCartProduct;
  /** The parts of a bundle. */
  cartItem?: ServerCartItem[];
  /**
   * Without an id on the parts of a bundle, which belong to what holds them. The type comes in any
   * letter case; coupon charges say "dependsOn".
   */
  cartItemRelationship?: { id?: string; relationshipType: string }[];
  itemPrice?: {
    id?: string;
    priceType?: string;
    recurringChargePeriod?: string;
    price?: CartPrice;
  }[];
  itemTotalPrice?: { id?: string; price?: CartPrice }[];
}

export interface ServerMediumNote {
  author?: string;
  date?: string;
  id?: string;
  text?: string;
}

export interface ServerMediumCharacteristic {
  contactType?: string;
  area?: string;
  recipientName?: string;
  recipientId?: string;
  recipientIdType?: string;
  country?: string;
  postCode?: string;
  stateOrProvince?: string;
  street1?: string;
  street2?: string;
  longitude?: string;
  latitude?: string;
  phoneNumber?: string;
  note?: ServerMediumNote[];
  locationId?: string;
  cityId?: string;
  emailAddress?: string;
  gender?: string;
  buildingId?: string;
  region?: string;
  additionalNumber?: string;
  unitNumber?: string;
}

export interface ServerContactMedium {
  id?: string;
  mediumType?: string;
  preferred?: boolean;
  characteristic?: { name: string; value: string }[];
  mediumCharacteristic?: ServerMediumCharacteristic;
}

export interface CartValidationMessage {
  code: string;
  type: string;
  data: { id?: string; type?: string; referenceCode?: string };
  /** The cart items that the message is about. */
  cartItemRelationship?: { id: string }[];
}

/** A shopping cart as the back end keeps it. */
export interface ServerShoppingCart {
  id?: string;
  status?: string;
  type?: `${BasketTypeEnum}`;
  cartItem?: ServerCartItem[];
  cartTotalPrice?: { price?: CartPrice }[];
  contactMedium?: ServerContactMedium[];
  relatedParty?: { id: string; type: string; role: string }[];
  owner?: { id: string; type: 'sso' | 'session' };
  /** Of who gives a line away. */
  ssoId?: string;
  /** The line that a recharge or a gift goes to. */
  target?: { id: string; type: string }[];
  payment?: { id?: string; paymentMethod?: { '@type': string } };
  coupon?: { code: string; type: `${BasketCouponTypeEnum}` }[];
  characteristics?: { name: string; value: string }[];
  reward?: { id: string; type: string }[];
  campaign?: { id?: string; segment?: string };
  validationResults?: { valid?: boolean; message?: CartValidationMessage[] };
  /** The order that the cart became. */
  productOrder?: { id: string; status?: string };
  createdDate?: string;
  /** How far its parcel has come, the oldest message first. */
  tracking?: { message?: string; deliveryDate?: string }[];
  refund?: { id?: string; status?: string }[];
}
