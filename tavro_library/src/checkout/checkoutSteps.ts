import type { DeliveryCity } from '../catalogue/stock';
import type { ServerCheckoutStep } from '../foundation/calls/checkoutManagement';
import type { PaymentMethodContent } from '../foundation/calls/deliveryContent';
import { getConfigs } from '../foundation/configuration/configs';
import { isDeliveryOptionOffered } from '../foundation/helpers/checkoutSteps';
import { getCharacteristicValue, type NamedValue } from '../foundation/helpers/entries';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import type { CartAmount } from '../foundation/holders/serverCart';
import { BasketShippingTypesEnum, BasketTypeEnum } from '../foundation/values/basket';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { DeliveryOptionCharacteristicEnum } from '../foundation/values/internal/checkout';
import type { SavedCard } from './savedCards';

type ServerStepOption = NonNullable<ServerCheckoutStep['availableOptions']>[number];

export interface DeliveryMethodOption {
  id: string;
  name: string;
  price: { taxRate?: string | number; dutyFreeAmount?: CartAmount; taxIncludedAmount?: CartAmount };
  /** Only on the standard delivery. */
  showAgentReferralCodefield?: boolean;
  /** Who receives the parcel, where the server knows it; only on the standard delivery. */
  deliveryInformation?: { phoneNumber: string; email: string };
}

/** Only the id, until the content of the payment methods has been read. */
export interface PaymentMethodOption extends PaymentMethodContent {
  /** On the credit card: the cards that the account has saved. */
  availableCards?: SavedCard[];
}

/** A number that is still to be chosen. */
export interface NumberSelectionItem {
  /** The cart item that the number is for. */
  itemId: string;
  categoryId: string;
  name: string;
}

/** What the steps bring to their screens, beside their id and whether they are complete. */
interface StepExtras {
  isHidden?: true;
  /** There is nothing to choose: no way leads to it, and it counts as complete. */
  isSettled?: true;
  /** What was chosen before is lost, so that its screen begins anew. */
  isReopened?: true;
  items?: NumberSelectionItem[];
  isGuestSimSwap?: boolean;
  productId?: string;
  relatedCartItemId?: string;
  availableDeliveryMethods?: DeliveryMethodOption[];
  availableDeliveryCities?: DeliveryCity[];
  availablePaymentMethods?: PaymentMethodOption[];
}

export interface CheckoutStep extends StepExtras {
  id: CheckoutStepIdentifierEnum;
  isComplete: boolean;
}

const readDeliveryDetails = (characteristics: NamedValue[]) => {
  const read = (name: DeliveryOptionCharacteristicEnum) =>
    getCharacteristicValue(name, characteristics);
  const phoneNumber = read(DeliveryOptionCharacteristicEnum.CONTACT_PHONE_NUMBER);
  return {
    showAgentReferralCodefield: Boolean(read(DeliveryOptionCharacteristicEnum.CROSS_SELLABLE)),
    ...(phoneNumber && {
      deliveryInformation: {
        phoneNumber,
        email: read(DeliveryOptionCharacteristicEnum.CONTACT_EMAIL) ?? '',
      },
    }),
  };
};

const deliveryNames: Record<string, string> = {
  [BasketShippingTypesEnum.STANDARD]: 'checkout.delivery.standardshipping',
  [BasketShippingTypesEnum.PICK_UP]: 'checkout.delivery.pickup',
};

function mapDeliveryOption({ id, name, price, characteristic }: ServerStepOption) {
  if (!price || !characteristic) throw new Error('Invalid delivery option');
  const { taxRate, dutyFreeAmount, taxIncludedAmount } = price;
  const nameKey = deliveryNames[id];
  return {
    id,
    name: nameKey ? getConfigs().translate(nameKey) : (name ?? ''),
    price: {
      taxRate,
      ...(dutyFreeAmount && { dutyFreeAmount }),
      ...(taxIncludedAmount && { taxIncludedAmount }),
    },
    ...(id === BasketShippingTypesEnum.STANDARD && readDeliveryDetails(characteristic)),
  };
}

function requireCharacteristics({ characteristic }: ServerStepOption) {
  if (!characteristic) throw new Error('Invalid step option');
  return characteristic;
}

type MapExtras = (options: ServerStepOption[], basket: ClientBasket) => StepExtras;

const noExtras: MapExtras = () => ({});

const FOR_GIVEN_LINE: readonly (BasketTypeEnum | undefined)[] = [
  BasketTypeEnum.ACTIVATION,
  BasketTypeEnum.REACTIVATION,
];

/** Whether a basket is for a line that exists, and for one person, who were found before. */
export const isForGivenLine = ({ type }: ClientBasket) => FOR_GIVEN_LINE.includes(type);

const mapNumberItems: MapExtras = (options, basket) => ({
  // Who takes over a line would lose it with its number.
  ...(isForGivenLine(basket) && { isSettled: true, isHidden: true }),
  items: options.flatMap(({ characteristic }) => {
    const itemId = getCharacteristicValue('cartItemRelationshipId', characteristic);
    const categoryId = getCharacteristicValue('categoryId', characteristic);
    const item = itemId && basket.basketItems.find(({ cartIds }) => cartIds.includes(itemId));
    return item && categoryId ? [{ itemId, categoryId, name: item.name }] : [];
  }),
});

const mapGuestSimSwap: MapExtras = (options) => ({
  isGuestSimSwap:
    options
      .map((option) => getCharacteristicValue('isGuestSimSwap', requireCharacteristics(option)))
      .find((value) => value !== undefined)
      ?.toLowerCase() === 'true',
});

const mapDiscount: MapExtras = (options) => {
  const last = options.at(-1)?.characteristic;
  return {
    productId: getCharacteristicValue('productId', last) ?? '',
    relatedCartItemId: getCharacteristicValue('cartItemRelationshipId', last) ?? '',
  };
};

const mapDeliveryMethods: MapExtras = (options) => ({
  availableDeliveryMethods: options
    .filter((option) => isDeliveryOptionOffered({ characteristic: requireCharacteristics(option) }))
    .map(mapDeliveryOption),
});

/** The steps in the order in which a customer goes through them, whatever the server's order is. */
const STEPS: readonly (readonly [CheckoutStepIdentifierEnum, MapExtras])[] = [
  [CheckoutStepIdentifierEnum.SubscriptionDesignation, noExtras],
  [CheckoutStepIdentifierEnum.DiscountSelection, mapDiscount],
  [CheckoutStepIdentifierEnum.ContactOtp, noExtras],
  [CheckoutStepIdentifierEnum.NumberSelection, mapNumberItems],
  [CheckoutStepIdentifierEnum.IdentityIdValidation, mapGuestSimSwap],
  // Walked like any other, but not counted on the screens.
  [CheckoutStepIdentifierEnum.IdentityMsisdnValidation, () => ({ isHidden: true })],
  [CheckoutStepIdentifierEnum.RegisteredNumberValidation, noExtras],
  [CheckoutStepIdentifierEnum.ServiceVerification, noExtras],
  [CheckoutStepIdentifierEnum.GovernmentVerification, noExtras],
  [CheckoutStepIdentifierEnum.Delivery, mapDeliveryMethods],
  [CheckoutStepIdentifierEnum.PersonalData, noExtras],
  [CheckoutStepIdentifierEnum.IamAuthentication, noExtras],
  [CheckoutStepIdentifierEnum.Otp, noExtras],
  [CheckoutStepIdentifierEnum.AdminSelection, noExtras],
  [
    CheckoutStepIdentifierEnum.Payment,
    (options) => ({ availablePaymentMethods: options.map(({ id }) => ({ id })) }),
  ],
  [CheckoutStepIdentifierEnum.SubmitSummary, noExtras],
];

const positions = new Map(STEPS.map(([id], position) => [id, position]));

export const sortCheckoutSteps = (steps: readonly CheckoutStep[]) =>
  [...steps].sort(
    (first, second) => (positions.get(first.id) ?? 0) - (positions.get(second.id) ?? 0),
  );

/** Nothing for a step that this app doesn't know. */
export function mapServerStep({
  serverStep: { id: serverId, completed, availableOptions },
  basket,
}: {
  serverStep: ServerCheckoutStep;
  basket: ClientBasket;
}): CheckoutStep | undefined {
  const step = STEPS.find(([id]) => id === serverId);
  if (!step) return undefined;
  const [id, mapExtras] = step;
  const extras = mapExtras(availableOptions ?? [], basket);
  return { id, isComplete: completed === true || extras.isSettled === true, ...extras };
}
