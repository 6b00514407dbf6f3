/*
 * Keeps the buyer of an eSIM on a pending page until the operator has processed the order. After a
 * first wait the button is enabled and calls validateOrders; the hook then reports through its
 * flags and passes the received eSIMs to setESims. There are three outcomes: a processed order
 * swaps this page for Conclusion with those eSIMs, a fixable error adds a warning and leaves the
 * button for another try, and a final refusal replaces text, picture and button. The same flags
 * decide whether the buyer is held on the page.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import {
  ButtonStyleEnum,
  useCheckoutEsimValidation,
  useFeedbackOperations,
  type CheckoutActivationOrder,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { IllustrationReVidadError } from '../../../assets';
import { BareButton } from '../../../components/SuccessPageFrame/BareButton';
import { getDueWording } from '../../../components/SuccessPageFrame/dueWording';
import { SuccessPageFrame } from '../../../components/SuccessPageFrame/SuccessPageFrame';
import { useKeptESim } from '../../../components/SuccessPageFrame/useKeptESim';
import {
  isRestUnderWay,
  useRefusalText,
} from '../../../components/SuccessPageFrame/useRefusalText';
import { ContainerTitleSubtitle } from '../../../components/SuccessPageFrame/SuccessTitle';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorWarning } from '../../../components/UI/Controls/Input/ErrorWarning';
import { ErrorIllustration } from '../../../components/UI/ErrorComponent/ErrorIllustration';
import { TimeProgressBar } from '../../../components/UI/TimeProgressBar/TimeProgressBar';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useStay } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { Conclusion } from './Conclusion';

interface ESimActivationConclusionProps {
  basket: ClientBasket;
  summary: CheckoutSummary;
}

/** The operator mostly needs that long to check a buyer's identity. */
const SECONDS_TO_CHECK = 17.5;

/** The order is placed; its buyer asks for the eSIM, which follows once the identity was checked. */
export function ESimActivationConclusion({ basket, summary }: ESimActivationConclusionProps) {
  const { t, i18n } = useTranslation();
  const { card, illustration, button } = useStyles(styles);
  const { showLoading, hideLoading } = useFeedbackOperations();
  // Filled by the validation hook through setOrderDetails and undefined until then. It is passed
  // on to Conclusion and not drawn here.
  const [eSims, setESims] = useState<readonly CheckoutActivationOrder[]>();
  // Starts true and is set to false once, when the progress bar finishes after 17.5 seconds.
  // Nothing sets it back, so later tries after an error don't have to wait again.
  const [isWaiting, setIsWaiting] = useState(true);
  // The loading callbacks put the app's shared loading display around the hook's work, so this
  // page draws no spinner of its own.
  const {
    validateOrders,
    isOrderProcessed,
    hasError,
    nonFixableErrorInfo: refusal,
    purchaseOrderId,
  } = useCheckoutEsimValidation({
    shoppingCartId: basket.id,
    language: i18n.language,
    setOrderDetails: setESims,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  // Tells a refusal that another try won't change from hasError alone, which still leaves the
  // retry button in place.
  const isFinal = refusal.hasError;
  // Receives both kinds of failure separately. What it returns decides on the added sentence about
  // coming back and on the link that lets the buyer leave before the eSIM is there.
  const { goHome, comesBack, canFollowLater } = useKeptESim({
    basket,
    summary,
    hasError,
    isRefused: isFinal,
  });
  // The buyer is held while all three are false: not processed, not refused, and no way to follow
  // the order later. Any one of them turning true releases the page; a refusal, for example, must
  // do so, since its button leads home.
  useStay(!isOrderProcessed && !isFinal && !canFollowLater);
  // Called further down for a final refusal alone; a pending order gets the ordinary description.
  const getRefusalText = useRefusalText(basket, refusal);
  // Has to stay below the hooks, because React needs them in the same order on each render. It
  // also comes before the refusal is looked at, so a processed order wins over it.
  if (isOrderProcessed) return <Conclusion basket={basket} summary={summary} eSims={eSims} />;

  // Title, picture, text and main button switch together on isFinal. The order number appears just
  // for a refusal where the rest of the basket is still under way, so the buyer can refer to that
  // part.
  return (
    <SuccessPageFrame>
      <ContainerTitleSubtitle
        title={t(
          isFinal ? 'esim.order.pending.order.nonFixableError.title' : 'esim.order.pending.title',
        )}
      />
      <View style={card}>
        {isFinal ? (
          <ErrorIllustration />
        ) : (
          <Image source={IllustrationReVidadError} resizeMode="contain" style={illustration} />
        )}
        <Typography
          type={TypographyType.L3Button}
          size={scale(14)}
          lineHeight={scale(18)}
          letterSpacing={1}
          align="left"
        >
          {isFinal
            ? getRefusalText('esim.order.pending.order.nonFixableError.description')
            : t('esim.order.pending.description', getDueWording(basket))}
          {comesBack && ` ${t('checkout.v2.steps.conclusion.eSimActivation.comesBack')}`}
        </Typography>
        {isFinal && isRestUnderWay(basket, refusal) && purchaseOrderId && (
          <Typography type={TypographyType.P2} align="left" selectable>
            {t('purchase.summary.v2.entry.title.orderNumber')} {purchaseOrderId}
          </Typography>
        )}
        {isWaiting && (
          <TimeProgressBar
            durationInSeconds={SECONDS_TO_CHECK}
            onFinish={() => setIsWaiting(false)}
          />
        )}
        {hasError && !isFinal && (
          <ErrorWarning showIcon errorMessage={t('esim.order.pending.tryAgain.description')} />
        )}
        {isFinal ? (
          <Button title={t('common.navigation.reVidad')} onPress={goHome} style={button} />
        ) : (
          <Button
            title={t('esim.order.pending.button')}
            disabled={isWaiting}
            onPress={() => void validateOrders()}
            style={button}
          />
        )}
        {canFollowLater && (
          <BareButton
            variant={ButtonStyleEnum.Link}
            title={t('payment-finish.buttons.reVidad')}
            onPress={goHome}
          />
        )}
      </View>
    </SuccessPageFrame>
  );
}

/**
 * The gap spaces the card's children evenly, so parts that come and go, such as the progress bar
 * or the warning, need no margins of their own.
 */
const styles = createStyles(({ register }) => ({
  card: {
    gap: scale(24),
    width: '100%',
    padding: scale(24),
    borderRadius: scale(12),
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: register.card.background.primary,
  },
  illustration: { alignSelf: 'center', width: scale(140), height: scale(72) },
  button: { width: '100%', marginHorizontal: 0 },
}));
