/*
 * Shows one order with its progress, number and price, and unfolds its details on demand.
 * Cancelling runs in stages: the reasons are loaded, the dialog asks, the request goes out, and a
 * message reports success. Request states come in as props from the page, while the card itself
 * remembers whether it is open, whether it is asking, and which message is due. A failure is shown
 * by the dialog, which the error alone can bring up, and success by the overlay.
 */
import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import {
  OrderStateEnum,
  SessionProviderRoleEnum,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useSession,
  type CancelOrderStatus,
  type OrderTrackingState,
  type UserOrder,
  type useUserOrders,
} from 'tavro_library';
import { ArrowIcon } from '../../../assets';
import { CopyButton } from '../../../components/CopyButton/CopyButton';
import { useTurn } from '../../../components/overlay/reach';
import { ReVidadErrorPage } from '../../../components/ReVidadErrorPage/ReVidadErrorPage';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import {
  OrderTracking,
  OrderTrackingStatus,
  type OrderTrackingStep,
} from '../../../components/UI/OrderTracking/OrderTracking';
import { TintedPicture } from '../../../components/UI/TintedPicture/TintedPicture';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { signOutToWelcome } from '../../../components/UserAccountHeader/signOutToWelcome';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { CancelConfirmationModal } from './CancelConfirmationModal';
import { CardAction } from './CardAction';
import { MyOrderDetailShimmer } from './MyOrderShimmer';
import { OrderDetails } from './OrderDetails';
import { OrderPrice } from './OrderPrice';
import { Rule } from './Rule';

/**
 * The operations take their types from the hook, so a change there shows up here at compile time.
 */
type Logic = ReturnType<typeof useUserOrders>;

interface MyOrderCardProps {
  userOrder: UserOrder;
  /** Of the order's details. */
  stateRequest: { loading: boolean; error: boolean };
  /** Of the order's cancellation. */
  cancelOrderState: CancelOrderStatus;
  /** Loads the details, once. */
  fetchProcuctDetail: Logic['fetchOrderDetail'];
  /**
   * Takes the order number, since the page keeps a status for each order.
   */
  resetCancelOrderStatus: Logic['resetCancelOrderStatus'];
  cancelMyOrder: Logic['cancelOrder'];
  /** Loads the reasons for a cancellation, once. */
  fetchCancellationRefData: Logic['fetchCancellationRefData'];
  cancellationRefData: Logic['cancellationRefData'];
}

/** An order on its way, with what it holds and how to call it off. */
export function MyOrderCard({
  userOrder,
  stateRequest,
  cancelOrderState,
  fetchProcuctDetail,
  resetCancelOrderStatus,
  cancelMyOrder,
  fetchCancellationRefData,
  cancellationRefData,
}: MyOrderCardProps) {
  const { t } = useTranslation();
  const { text, primary, product } = useTheme().theme;
  const { card, arrow, turned } = useStyles(styles);
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { role } = useSession().session;
  const { enableGuestBAUCancelOrder } = useFeatureTogglesContext();
  const [isOpen, setIsOpen] = useState(false);
  // Set once the reasons have arrived, so the dialog doesn't open with an empty list while they
  // load.
  const [isAsking, setIsAsking] = useState(false);
  /** Key of what there is to tell. */
  const [message, setMessage] = useState<string>();

  const { orderNumber, date, totalPrice, currentState } = userOrder;
  // userOrder.refund is a translation key. Without one the text is empty, and the sentences it is
  // appended to are trimmed, so no blank is left at their end.
  const refund = userOrder.refund ? t(userOrder.refund) : '';
  // Decides three things together: the warning in the dialog, the sign-out after success, and
  // thereby that the message comes before the welcome page.
  const signsOutAfterwards =
    enableGuestBAUCancelOrder && role === SessionProviderRoleEnum.GUEST_BAU;
  const fetchDetails = () => void fetchProcuctDetail(orderNumber);

  // The loading indicator belongs to the whole app, not to this card, so both outcomes have to
  // hide it; a path that forgot would leave it standing.
  const askForReason = () => {
    showLoading();
    void fetchCancellationRefData({
      successCallback() {
        hideLoading();
        setIsAsking(true);
      },
      errorCallback() {
        hideLoading();
        // Without reasons nothing could be confirmed, so the dialog stays shut and the overlay
        // tells of the failure.
        setMessage(REASONS_FAILED);
      },
    });
  };
  const closeMessage = () => {
    // The message is checked before it is cleared, because it tells what was closed: after
    // REASONS_FAILED the guest stays signed in, as nothing was cancelled.
    if (message === CANCELLED && signsOutAfterwards) signOutToWelcome();
    setMessage(undefined);
  };

  return (
    <View role="group" aria-label={t('myOrders.order.label', { number: orderNumber })} style={card}>
      <OrderTracking title={t('myOrders.order.status')} data={getTrackingData(userOrder)} />
      <Rule />
      <NumberOrderTotalPrice
        orderNumber={orderNumber}
        dateOrder={date}
        unit={totalPrice.dutyFreeAmount.unit}
        productTotalValue={totalPrice.dutyFreeAmount.value}
      />
      {refund && currentState === OrderStateEnum.CANCELED ? (
        <Typography type={TypographyType.P2} align="left">
          {refund}
        </Typography>
      ) : null}
      {isOpen && stateRequest.error && <ReVidadErrorPage reload={fetchDetails} />}
      {isOpen && !stateRequest.error && (
        <Opened>
          <Rule />
          <MyOrderDetailShimmer isLoading={stateRequest.loading}>
            <OrderDetails
              order={userOrder}
              onCancel={cancelOrderState.loading ? undefined : askForReason}
            />
          </MyOrderDetailShimmer>
        </Opened>
      )}
      <Rule />
      <CardAction
        title={t('myOrders.more.details')}
        color={isOpen ? product.detailLabel : primary.orange}
        aria-expanded={isOpen}
        onPress={() => {
          // The details are requested on closing too, which relies on the operation loading them
          // just once. After an error, reload calls the same function.
          setIsOpen(!isOpen);
          fetchDetails();
        }}
      >
        <TintedPicture
          source={ArrowIcon}
          tintColor={isOpen ? product.detailLabel : primary.orange}
          style={[arrow, isOpen && turned]}
        />
      </CardAction>

      {/* Who has closed the dialog meanwhile, or left the page, is told all the same. */}
      {(isAsking || cancelOrderState.error) && (
        <CancelConfirmationModal
          isVisible
          orderNumber={orderNumber}
          description={`${t('myOrders.order.cancel.confirmationQuestion')} ${refund}`.trim()}
          cancelRequest={cancelOrderState}
          cancellationData={cancellationRefData}
          bottomMessage={
            signsOutAfterwards && (
              <Typography size={scale(13)} align="left" color={text.error}>
                {t('myOrders.order.bau.cancellation.message')}
              </Typography>
            )
          }
          cancelMyOrder={(cancellation) =>
            void cancelMyOrder({
              orderCancellationProps: { ...cancellation, orderId: orderNumber },
              // Runs on success alone. After a failure isAsking stays true, so the dialog remains
              // with its reason and text, and cancelOrderState makes it show the error.
              onSuccessCallback() {
                // The question has to go before the message comes, or two dialogs would lie on top
                // of each other for good.
                setIsAsking(false);
                setMessage(CANCELLED);
              },
            })
          }
          onClose={() => {
            // Both steps are needed, since either isAsking or an error keeps the dialog mounted.
            // Clearing just the first would leave a refused cancellation on the screen.
            setIsAsking(false);
            resetCancelOrderStatus(orderNumber);
          }}
        />
      )}
      <FeedbackOverlay
        isVisible={message !== undefined}
        message={message && `${t(message)} ${message === CANCELLED ? refund : ''}`.trim()}
        onClose={closeMessage}
      />
    </View>
  );
}

/** What a button opens above itself: it is read next. */
function Opened({ children }: { children: ReactNode }) {
  // The card sees this block as a single child, so its gap doesn't reach the parts inside;
  // repeating the value keeps the spacing even.
  const { card } = useStyles(styles);
  const view = useRef<View>(null);
  // The block is mounted each time the card unfolds, so its turn is taken anew on every opening.
  useTurn(view);
  return (
    <View ref={view} style={{ gap: card.gap }}>
      {children}
    </View>
  );
}

/**
 * These translation keys double as the states of message, which is why closeMessage can compare
 * them. The refund text is added to CANCELLED alone.
 */
const CANCELLED = 'myOrders.order.cancel.successFeedbackMessage';
const REASONS_FAILED = 'myOrders.order.cancel.reasonsFailed';

/**
 * done outweighs selected: a step with both is DONE, one with selected alone is ACTIVE, and one
 * with neither is WAITING.
 */
const getStatus = ({ done, selected }: OrderTrackingState) => {
  if (done) return OrderTrackingStatus.DONE;
  return selected ? OrderTrackingStatus.ACTIVE : OrderTrackingStatus.WAITING;
};

/**
 * Steps are identified by their position, "0", "1" and so on, so equal labels don't clash. An
 * order without states gives an empty list.
 */
const getTrackingData = ({ states }: UserOrder): OrderTrackingStep[] =>
  states.map((step, position) => ({
    id: String(position),
    status: getStatus(step),
    name: step.label,
  }));

interface NumberOrderTotalPriceProps {
  orderNumber: string;
  dateOrder: string;
  unit?: string;
  productTotalValue: string;
}

/**
 * A long number is cut to one line and shrinks before the copy button does, but the button copies
 * it in full.
 */
function NumberOrderTotalPrice({
  orderNumber,
  dateOrder,
  unit,
  productTotalValue,
}: NumberOrderTotalPriceProps) {
  const { t } = useTranslation();
  const { product } = useTheme().theme;
  const { summary, number, start } = useStyles(styles);
  return (
    <View style={summary}>
      <View style={start}>
        <View style={number}>
          <Typography type={TypographyType.P1} bold numberOfLines={1} style={{ flexShrink: 1 }}>
            {orderNumber}
          </Typography>
          <CopyButton iconSize={16} textToCopy={orderNumber} />
        </View>
        <Typography type={TypographyType.P2} align="left" color={product.detailLabel}>
          {dateOrder}
        </Typography>
      </View>
      <View>
        <Typography type={TypographyType.P2} align="right" color={product.detailLabel}>
          {t('myOrders.order.total')}
        </Typography>
        <OrderPrice unit={unit} value={productTotalValue} />
      </View>
    </View>
  );
}

/**
 * The shadow's colour gets "55" appended as its alpha, 85 of 255 or about a third. That works with
 * a six-digit hex colour; a named or rgb() one would make the value invalid.
 */
const styles = createStyles(({ card, shop }) => ({
  card: {
    gap: scale(16),
    paddingVertical: scale(20),
    paddingHorizontal: scale(16),
    borderRadius: scale(12),
    backgroundColor: card.raised,
    boxShadow: `0 ${scale(1)}px ${scale(6)}px ${shop.product.shadow}55`,
  },
  arrow: { width: scale(16), height: scale(16) },
  turned: { transform: [{ rotate: '180deg' }] },
  summary: { flexDirection: 'row', justifyContent: 'space-between', gap: scale(16) },
  start: { flexShrink: 1, gap: scale(4) },
  number: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
}));
