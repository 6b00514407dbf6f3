/*
 * Waits for an eSIM order to be checked and shows how that stands: a loader, an error that can be
 * retried, a final refusal or the success page. On opening, isSeenESim decides whether
 * validateOrders runs at once or after a delay. From then on the validation hook drives the page
 * through isOrderProcessed, hasError and the refusal, and delivers the orders through setESims.
 * Leaving is possible after a final refusal or when useKeptESim says that the order can be
 * followed later.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import {
  useCheckoutEsimValidation,
  useDelayedAction,
  useFeatureTogglesContext,
  type CheckoutActivationOrder,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { getDueWording } from '../../../components/SuccessPageFrame/dueWording';
import { isSeenESim } from '../../../components/SuccessPageFrame/paidESim';
import { useKeptESim } from '../../../components/SuccessPageFrame/useKeptESim';
import { useRefusalText } from '../../../components/SuccessPageFrame/useRefusalText';
import { ShownPage } from '../../../components/overlay/ShownPage';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { Loader } from '../../../components/UI-V2/Loader/Loader';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useStay } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { CheckoutEsimActivationError } from './CheckoutEsimActivationError';
import { CheckoutSuccessContentV2 } from './CheckoutSuccessContentV2';

interface EsimActivationPendingProps {
  basket: ClientBasket;
  summary: CheckoutSummary;
}

/** The operator mostly needs that long to check a buyer's identity. */
const MILLISECONDS_TO_CHECK = 17_500;

/** The order is placed; its eSIM follows once the buyer's identity was checked. */
export function EsimActivationPending({ basket, summary }: EsimActivationPendingProps) {
  const { t, i18n } = useTranslation();
  const drawn = useStyles(styles);
  const { isTvr7654Enabled } = useFeatureTogglesContext();
  // Filled by the validation hook through setOrderDetails and handed to the success page, so it
  // stays empty while the check is pending.
  const [eSims, setESims] = useState<readonly CheckoutActivationOrder[]>([]);
  const {
    validateOrders,
    resetHookStatus,
    isOrderProcessed,
    hasError,
    nonFixableErrorInfo: refusal,
    purchaseOrderId,
  } = useCheckoutEsimValidation({
    shoppingCartId: basket.id,
    language: i18n.language,
    setOrderDetails: setESims,
  });
  // Used for the first check of an eSIM not seen before and for each retry, so both wait 17.5
  // seconds.
  const { delayedAction: checkSoon } = useDelayedAction<void>({
    action: () => void validateOrders(),
    delayMs: MILLISECONDS_TO_CHECK,
  });
  const [isSeen, setSeen] = useState(false);
  // As an effect event it calls the current validateOrders and checkSoon without being a
  // dependency of the effect below; otherwise a new identity of either function could start
  // another check.
  const checkAtFirst = useEffectEvent((wasSeen: boolean) => {
    setSeen(wasSeen);
    if (wasSeen) void validateOrders();
    else checkSoon();
  });
  // Depends on the basket's id alone, so rendering again with the same basket starts no further
  // check. The void makes the effect return undefined; React would take a returned promise for a
  // cleanup function.
  useEffect(() => void isSeenESim(basket.id).then(checkAtFirst), [basket.id]);
  const isFinal = refusal.hasError;
  const due = getDueWording(basket);
  const { goHome, comesBack, canFollowLater } = useKeptESim({
    basket,
    summary,
    hasError,
    isRefused: isFinal,
  });
  // Decides about each way back on this page: the icon in the top bar, the onBack of the error and
  // the hold of useStay.
  const mayLeave = isFinal || canFollowLater;
  // True only while the order is unprocessed and leaving isn't allowed. A refusal, for example,
  // makes mayLeave true and so ends the hold, although the order was never processed.
  useStay(!isOrderProcessed && !mayLeave);
  const getRefusalText = useRefusalText(basket, refusal);

  // Tested first, so a processed order shows its success even if an error or a refusal is still
  // set.
  if (isOrderProcessed)
    return (
      <ShownPage>
        <CheckoutSuccessContentV2
          isEsimActivation
          basket={basket}
          summary={summary}
          eSims={eSims}
          isSeen={isSeen}
        />
      </ShownPage>
    );
  // With the toggle off, a refusal goes on to the shared error below, where isFinal picks its
  // texts and leaves out onTryAgain.
  if (isFinal && isTvr7654Enabled)
    return (
      <CheckoutEsimActivationError
        basket={basket}
        summary={summary}
        purchaseOrderId={purchaseOrderId}
        refusal={refusal}
      />
    );

  // Resets the hook before the next check is scheduled. That check follows after the full delay,
  // not at the press of the button.
  const tryAgain = () => {
    resetHookStatus();
    checkSoon();
  };
  // Joins the sentence about coming back to the pending text and to the retryable error. A final
  // refusal doesn't use it, as no further result is awaited.
  const describe = (text: string) =>
    comesBack ? `${text} ${t('checkout.v2.steps.conclusion.eSimActivation.comesBack')}` : text;
  // The visible way back moves with the state: it is the icon in the top bar while loading, and
  // belongs to the error once there is one.
  return (
    <InsetsContainer>
      <TopNavigation
        title={t('checkout.v2.headerBar.title.eSimInstallation')}
        hideIcon={hasError || !mayLeave}
        onBackPress={mayLeave ? goHome : undefined}
      />
      {hasError ? (
        <GenericErrorModal
          onBack={mayLeave ? goHome : undefined}
          {...(isFinal
            ? {
                title: t('checkout.v2.steps.conclusion.eSimActivation.unFixableError.title'),
                subtitle: getRefusalText(
                  'checkout.v2.steps.conclusion.eSimActivation.unFixableError.description',
                ),
              }
            : {
                title: t('checkout.v2.steps.conclusion.eSimActivation.fixableError.title'),
                subtitle: describe(
                  t('checkout.v2.steps.conclusion.eSimActivation.fixableError.description', due),
                ),
                onTryAgain: tryAgain,
              })}
        />
      ) : (
        <View style={drawn.content}>
          <Loader style={drawn.loader} />
          <TypographyV2 type={TypographyTypeV2.H3} role="heading" aria-level={1} style={drawn.line}>
            {t('checkout.v2.steps.conclusion.eSimActivation.pending.title')}
          </TypographyV2>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={[drawn.line, drawn.secondLine]}>
            {describe(t('checkout.v2.steps.conclusion.eSimActivation.pending.description', due))}
          </TypographyV2>
        </View>
      )}
    </InsetsContainer>
  );
}

const styles = createStyles(({ V2: { text } }) => ({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scale(16) },
  loader: { width: scale(64), aspectRatio: 16 / 9 },
  line: { paddingHorizontal: scale(24), textAlign: 'center' },
  secondLine: { color: text.secondary },
}));
