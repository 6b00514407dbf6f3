// A small shop: it signs a customer in, sells a device and shows the order. To see it in a browser:
//   node docs/open-portal.mjs http://localhost:8082
import { createInstance } from 'i18next';
import { type ReactNode, useState } from 'react';
import {
  BasketProvider,
  CheckoutBasketProvider,
  CheckoutJourneyStatus,
  CheckoutManagerProvider,
  CheckoutStepIdentifierEnum,
  DeliveryStepsEnum,
  FeatureTogglesProvider,
  FeedbackProvider,
  getConfigs,
  init,
  numberCleanup,
  PaymentMethodEnum,
  type PaymentMethodOption,
  SessionProvider,
  type ShopBasketOptions,
  useCheckoutCommonPayment,
  useCheckoutDeliveryLogic,
  useCheckoutManagerContext,
  useCheckoutPaymentStepV2,
  useFeatureTogglesContext,
  useNewCheckoutManager,
  useProductChoice,
  useSession,
  useSessionOperationsV2,
  useShopBasket,
  useShopProductDetailsLogic,
  useUserOrders,
} from 'tavro_library';
import { explain, PayByCard } from './pay-by-card';

const language = 'en';
const DEVICE = 'SRV1110210000';
/**
 * An instance of its own, which the library reaches only through the `translate` given to `init`.
 */
const i18n = createInstance();

/** Comes before anything is drawn. `returnUrl` is an empty page of the portal, for payments by card. */
export async function start(address: string, returnUrl: string) {
  const texts = await (await fetch(`${address}/texts/translation/${language}/app`)).json();
  await i18n.init({
    lng: language,
    resources: { [language]: { translation: texts } },
    compatibilityJSON: 'v3', // The form in which plurals come.
    keySeparator: false, // One key may begin another: "login" and "login.title".
    nsSeparator: false,
    interpolation: { escapeValue: false }, // React does it.
  });
  // Follows the texts, so that a key the library translates finds them loaded. The addresses all
  // derive from the one sandbox, while `returnUrl` belongs to the portal: only a page of the same
  // origin lets the card frame read the answer from its address.
  init({
    services: {
      apiGatewayEndpoint: `${address}/gateway`,
      hostname: `${address}/content-server`,
    },
    featureTogglesKey: 'sandbox',
    translate: (key, options) => i18n.t(key, options),
    payfort: {
      testPaymentPage: `${address}/outside/card-gateway/FortAPI/paymentPage`,
      purchaseReturnUrl: returnUrl,
      merchantIdentifier: 'sandbox',
      accessCode: 'sandbox',
      shaRequestPhrase: 'sandbox',
    },
  });
}

/**
 * Page reads the feature toggles and the session, so it has to stand inside both of their
 * providers. The basket provider lies within the session's.
 */
export const Portal = () => (
  <FeatureTogglesProvider isConfigLoaded>
    <FeedbackProvider>
      <SessionProvider>
        <BasketProvider>
          <Page />
        </BasketProvider>
      </SessionProvider>
    </FeedbackProvider>
  </FeatureTogglesProvider>
);

function Page() {
  const { isInitiating } = useFeatureTogglesContext();
  const { isUserAuthenticated } = useSession().session;
  // Waits for the toggles first, so neither the shop nor the sign-in is drawn before they are
  // settled.
  if (isInitiating) return <p>One moment …</p>;
  return isUserAuthenticated ? <Shop /> : <SignIn />;
}

/**
 * Goes through up to three states. At first there is only the number; once `otpExpiresInSeconds`
 * is set, the field for the code appears below it; and if `finishLogin` is given, it replaces the
 * whole form. Success needs no step here, because Page turns to the shop as soon as the session is
 * authenticated.
 */
function SignIn() {
  const { createUserOtp, authenticateUserByOtp, finishLogin, otpExpiresInSeconds, otpError } =
    useSessionOperationsV2();
  const [typed, setTyped] = useState('');
  const [otp, setOtp] = useState('');
  // Both calls take this cleaned number, so the code is checked against the same number it was
  // sent to, however it was typed.
  const msisdn = numberCleanup({ msisdn: typed });
  // The code was right, and can't be sent again; only the lines of the account are missing.
  if (finishLogin)
    return (
      <>
        <p role="alert">Your account didn’t load.</p>
        <Button onPress={finishLogin}>Try again</Button>
      </>
    );
  return (
    <>
      <Field label="Mobile number" value={typed} onChange={setTyped} />
      <Button onPress={() => createUserOtp(msisdn)}>Send me a code</Button>
      {otpExpiresInSeconds && (
        <>
          <Field label="Code" value={otp} onChange={setOtp} />
          <Button onPress={() => authenticateUserByOtp({ msisdn, otp })}>Sign in</Button>
        </>
      )}
      {otpError && <p role="alert">{otpError.description}</p>}
    </>
  );
}

/**
 * Shows one device until a basket is chosen, then the checkout in its place. `basket` is the
 * switch between them: undefined means the shop, an object means the checkout.
 */
function Shop() {
  const { translate } = getConfigs();
  /** What is checked out: the shop's basket, or that of a device that is bought at once. */
  const [basket, setBasket] = useState<ShopBasketOptions>();
  const { product, hasError, reload } = useShopProductDetailsLogic({
    productId: DEVICE,
    language,
    translator: translate,
    // An empty object is enough to open the checkout: without `basketBuyNowId` it is about the
    // shop's own basket. Without a basket id nothing is set, and the device stays on show.
    onAddToCartSelection: (basketId) => basketId && setBasket({}),
    // Here the id and the data of the separate basket go along, and Checkout passes them on to
    // useShopBasket.
    onBuyNowSelection: ({ basketId, basketUpdateResponse }) =>
      basketId && setBasket({ basketBuyNowId: basketId, basketData: basketUpdateResponse }),
  });
  // The buttons hand this selection to the product's actions, so what is ordered is the variant
  // whose label stands in the heading.
  const { selection, isSoldOut } = useProductChoice(product, translate);

  if (basket) return <Checkout {...basket} onLeave={() => setBasket(undefined)} />;
  if (hasError) return <Button onPress={reload}>Try again</Button>;
  return (
    <>
      <h1>
        {product?.content?.title} {selection.selectedVariant?.label}
      </h1>
      {product?.uiActions?.detailsPage.map(({ id, label, onPress }) => (
        <Button key={id} isDisabled={isSoldOut} onPress={() => onPress(selection)}>
          {label}
        </Button>
      ))}
    </>
  );
}

/**
 * Joins the basket to the journey: useShopBasket gives the basket, the checkout manager works on
 * it, and the manager's status and current step decide what is drawn. A finished or failed journey
 * is dealt with first, so the steps below appear only in the other states.
 */
function Checkout({ onLeave, ...options }: ShopBasketOptions & { onLeave: () => void }) {
  const basket = useShopBasket(language, options);
  const checkout = useNewCheckoutManager({ basket: basket.basket, language });
  const { currentStep, status, errorsInfo, validateCheckout, leave } = checkout;
  if (status === CheckoutJourneyStatus.Complete) return <Orders />;
  if (status === CheckoutJourneyStatus.Error)
    return (
      <>
        {errorsInfo.isOrderUnclear && (
          <p role="alert">{getConfigs().translate('checkout.errors.unclearOrder')}</p>
        )}
        <Button onPress={validateCheckout}>Try again</Button>
      </>
    );
  // The steps get these very objects through the contexts. Delivery, for one, takes its `goBack`
  // from the manager made above, and so moves the same journey whose step is drawn here.
  return (
    <CheckoutBasketProvider value={basket}>
      <CheckoutManagerProvider value={checkout}>
        {currentStep?.id === CheckoutStepIdentifierEnum.Delivery && <Delivery />}
        {currentStep?.id === CheckoutStepIdentifierEnum.Payment && <Payment />}
        {/* Stays while it can't be told whether something was ordered. */}
        <Button onPress={() => leave(onLeave)}>Back to the shop</Button>
      </CheckoutManagerProvider>
    </CheckoutBasketProvider>
  );
}

/**
 * Draws two of the delivery steps: the choice of a saved address, then the details with the phone
 * number. For other steps there is only a sentence, while the way back to the shop stays below, as
 * Checkout draws it.
 */
function Delivery() {
  const { goBack } = useCheckoutManagerContext();
  const delivery = useCheckoutDeliveryLogic({
    language,
    checkoutGoBack: goBack,
    // With no permission and no position to give, the delivery logic has to do without the
    // customer's whereabouts.
    checkLocationPermission: async () => false,
    getCurrentLocation: async () => undefined,
  });
  const { initialDeliveryPhoneNumber: phoneNumber, deliverToAddressResult: place } = delivery;
  switch (delivery.deliveryStep) {
    case DeliveryStepsEnum.SelectSavedAddress:
      return (
        <>
          {place.savedAddresses.map(({ id = '', characteristic }) => (
            <Button key={id} onPress={() => place.handleChangeSelectedSavedAddress(id)}>
              {characteristic.description} {id === place.selectedSavedAddressInfo.id && '✓'}
            </Button>
          ))}
          <Button onPress={place.confirmSavedAddressSelection}>Deliver there</Button>
        </>
      );
    case DeliveryStepsEnum.DeliveryDetails:
      // The number is handed back as the logic proposed it; a shop that lets the customer change
      // it would pass the typed one here.
      return (
        <Button onPress={() => delivery.submitDeliveryDetails({ phoneNumber }, () => {})}>
          Call {phoneNumber} at the door
        </Button>
      );
    default:
      return <p>This shop is too small for a map. It delivers to addresses that are saved.</p>;
  }
}

/** What can be paid with depends on the basket. */
function Payment() {
  // The empty list stands in while there are no methods yet, so that `map` has something to go
  // through.
  const { paymentMethods = [] } = useCheckoutPaymentStepV2({
    isApplePayAvailable: false,
    isDarkTheme: false,
  });
  return paymentMethods.map((method) => {
    // A method without an entry in the table gives undefined and draws nothing. The capital letter
    // matters: JSX would take a lower-case name for an HTML tag.
    const Pay = waysToPay[method.id];
    return Pay && <Pay key={method.id} {...method} />;
  });
}

/**
 * For methods that need nothing typed in: one press pays with the method's id. A failure shows the
 * text of its error code, or else the general one named here.
 */
function PayAtOnce({ id: paymentMethod, title }: PaymentMethodOption) {
  const { submitPayment, hasError, paymentResult } = useCheckoutCommonPayment({ paymentMethod });
  return (
    <>
      <Button onPress={() => submitPayment()}>{title}</Button>
      {hasError && <p role="alert">{explain(paymentResult, 'payOnDelivery.errorMessage')}</p>}
    </>
  );
}

/**
 * To offer another method, enter it here with a component that takes a PaymentMethodOption. Wallet
 * and payment on delivery share one, as only their id and title differ.
 */
const waysToPay: Partial<Record<string, typeof PayAtOnce>> = {
  [PaymentMethodEnum.CreditCard]: PayByCard,
  [PaymentMethodEnum.PayOnDelivery]: PayAtOnce,
  [PaymentMethodEnum.Wallet]: PayAtOnce,
};

/**
 * Stands in for the checkout once that is complete, and lists the customer's latest orders rather
 * than just the new one.
 */
function Orders() {
  const { orders } = useUserOrders({ language });
  return orders.latestOrders.map(({ order }) => (
    <p key={order.orderNumber}>
      Order {order.orderNumber}: {order.currentState}, SAR {order.totalPrice.dutyFreeAmount.value}
    </p>
  ));
}

interface FieldProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
}

const Field = ({ label, value, onChange }: FieldProps) => (
  <label>
    {label} <input value={value} onChange={({ target }) => onChange(target.value)} />
  </label>
);

interface ButtonProps {
  /**
   * Returns `unknown` so that handlers with and without a promise both fit; Button drops the
   * result.
   */
  onPress: () => unknown;
  isDisabled?: boolean;
  children: ReactNode;
}

const Button = ({ onPress, isDisabled, children }: ButtonProps) => (
  <button disabled={isDisabled} onClick={() => void onPress()}>
    {children}
  </button>
);
