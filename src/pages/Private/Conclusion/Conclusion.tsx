/*
 * Draws the page shown after an order was placed, for baskets with and without an eSIM. The pieces
 * (buttons, invoice, parcel tracking) are built once as elements and then put in an order that
 * depends on whether something is delivered. Without an eSIM they follow a plain title. With one,
 * they are handed to CheckoutCustomerActivation as children, and the tracking and invoice also
 * separately as its rest, so that it can place them around the activation. The component has no
 * state of its own; what it shows follows from the basket, the summary and the session.
 */
import { View } from 'react-native';
import {
  BasketTypeEnum,
  ButtonStyleEnum,
  checkBasketProductsForCoupons,
  type CheckoutActivationOrder,
  type CheckoutSummary,
  type ClientBasket,
  hasESim,
  isDelivered,
  useOrderNumber,
} from 'tavro_library';
import { InvoiceSummary } from '../../../components/InvoiceSummary/InvoiceSummary';
import { BareButton } from '../../../components/SuccessPageFrame/BareButton';
import { getDueWording } from '../../../components/SuccessPageFrame/dueWording';
import { SuccessPageFrame } from '../../../components/SuccessPageFrame/SuccessPageFrame';
import { ContainerTitleSubtitle } from '../../../components/SuccessPageFrame/SuccessTitle';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import {
  OrderTracking,
  OrderTrackingStatus,
  type OrderTrackingStep,
} from '../../../components/UI/OrderTracking/OrderTracking';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { CheckoutCustomerActivation } from './CheckoutCustomerActivation';
import { SavedCardNote } from './SavedCardNote';

/**
 * ConclusionRenderer passes no eSims, while ESimActivationConclusion passes those it received once
 * the order was processed. They are used for baskets with an eSIM and ignored for others.
 */
interface ConclusionProps {
  basket: ClientBasket;
  summary: CheckoutSummary;
  /** Of a purchase whose eSIMs can be installed now. */
  eSims?: readonly CheckoutActivationOrder[] | undefined;
}

/**
 * A fixed picture of an order that was just placed: the first step is active and the rest wait.
 * Nothing here is read from the real order, so it doesn't move on if the page stays open.
 */
const SUCCESS_ORDER_TRACKING: readonly OrderTrackingStep[] = [
  { id: '123', status: OrderTrackingStatus.ACTIVE, name: 'myOrders.tracking.ordered' },
  { id: '124', status: OrderTrackingStatus.WAITING, name: 'myOrders.tracking.shipped' },
  { id: '125', status: OrderTrackingStatus.WAITING, name: 'myOrders.tracking.packed' },
  { id: '126', status: OrderTrackingStatus.WAITING, name: 'myOrders.tracking.delivered' },
];

/** The order is placed. */
export function Conclusion({ basket, summary, eSims }: ConclusionProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // The same goHome serves the button below and the eSIM part's navigationReset, so both leave in
  // the same way.
  const { isUserAuthenticated, goHome, openOrders } = useWaysOut(basket.id);
  const orderNumber = useOrderNumber(basket.id);
  // Coupons and a parcel are independent of each other. Either is enough to offer the orders, but
  // if the basket has both, the button's title speaks of the code and not of tracking.
  const hasCodes = checkBasketProductsForCoupons(basket);
  const hasParcel = isDelivered(basket);

  // A visitor has no list of orders.
  const toOrders = isUserAuthenticated && (hasParcel || hasCodes) && (
    <Button
      title={t(hasCodes ? 'payment-finish.buttons.viewCode' : 'payment-finish.buttons.trackOrder')}
      onPress={openOrders}
      style={drawn.button}
    />
  );
  // The home button gives way to the orders button: it is a link beside it and the primary button
  // when alone. A signed-in buyer of a coupon thus sees "viewCode" first and "reVidad" as a link,
  // while a visitor sees one primary "actionContinue". Without a parcel the group takes the foot
  // style and is pushed to the bottom.
  const buttons = (
    <View style={!hasParcel && drawn.foot}>
      {toOrders}
      <BareButton
        variant={toOrders ? ButtonStyleEnum.Link : ButtonStyleEnum.Primary}
        title={t(
          isUserAuthenticated ? 'payment-finish.buttons.reVidad' : 'conclusion.actionContinue',
        )}
        onPress={goHome}
      />
    </View>
  );
  // Without invoiceDetails the whole block is left out, and the order number with it, even if that
  // is known. The number may be missing while the invoice is shown, so it is checked separately.
  const invoice = summary.invoiceDetails && (
    <View style={drawn.invoice}>
      <InvoiceSummary {...summary.invoiceDetails} />
      {orderNumber && (
        <Typography type={TypographyType.P2} selectable distance={[12, 0, 0, 0]}>
          {t('purchase.summary.v2.entry.title.orderNumber')} {orderNumber}
        </Typography>
      )}
    </View>
  );

  // False without a parcel, which React draws as nothing, so it can be placed without another
  // check. The extra sentence is for baskets that hold an eSIM besides the delivered goods.
  const tracking = hasParcel && (
    <View style={drawn.card}>
      {hasESim(basket) && (
        <Typography type={TypographyType.P2} align="left" style={drawn.parcel}>
          {t('checkout.v2.steps.conclusion.eSim.parcel', getDueWording(basket))}
        </Typography>
      )}
      <OrderTracking title={t('conclusion.trackOrderTitle')} data={SUCCESS_ORDER_TRACKING} />
    </View>
  );

  // With a parcel the tracking leads and the invoice comes after the buttons; without one the
  // invoice comes first. The note on the saved card belongs to the parcel layout alone.
  const content = hasParcel ? (
    <>
      {tracking}
      {buttons}
      {invoice}
      <SavedCardNote paymentDetails={summary.paymentDetails} />
    </>
  ) : (
    <>
      {invoice}
      {buttons}
    </>
  );
  // Holds a key, not a text; it is translated where it is used, in both branches below.
  const subtitle =
    basket.type === BasketTypeEnum.GIFT
      ? 'checkout.confirmation.shopping.gift'
      : 'checkout.confirmation.shopping';

  // The rest is false when there is neither a parcel nor a coupon, as with a basket of just an
  // eSIM, so the invoice then reaches the eSIM part through the children alone.
  return (
    <SuccessPageFrame>
      {hasESim(basket) ? (
        <CheckoutCustomerActivation
          basket={basket}
          summary={summary}
          eSims={eSims}
          subtitle={t(subtitle)}
          navigationReset={goHome}
          customNavigationMessage={isUserAuthenticated ? t('payment-finish.buttons.reVidad') : ''}
          toOrders={toOrders}
          rest={
            (hasParcel || hasCodes) && (
              <>
                {tracking}
                {invoice}
              </>
            )
          }
        >
          {content}
        </CheckoutCustomerActivation>
      ) : (
        <>
          <ContainerTitleSubtitle title={t('payment-finish.title')} subtitle={t(subtitle)} />
          {content}
        </>
      )}
    </SuccessPageFrame>
  );
}

/**
 * The foot grows to fill the free height and aligns its buttons to the end, which works as long as
 * its parent is a flex container with height to spare.
 */
const styles = createStyles(({ checkout }) => ({
  card: {
    marginBottom: scale(60),
    paddingVertical: scale(40),
    borderRadius: scale(12),
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: checkout.orderTrackingBackground,
  },
  parcel: { marginBottom: scale(24), paddingHorizontal: scale(20) },
  invoice: { alignItems: 'center' },
  foot: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingTop: scale(24),
    paddingBottom: scale(60),
  },
  button: { width: '100%', marginHorizontal: 0 },
}));
