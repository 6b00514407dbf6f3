/*
 * Reports a finished checkout to analytics and picks the page that ends it. The basket's type
 * steers both: a recharge has its own event and page, while other baskets are logged as a purchase
 * and go on to the eSIM page, the transfer page or the general success page. Those pages get the
 * basket and summary unchanged, apart from the transfer page, which takes neither.
 */
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  BasketTypeEnum,
  findSelectedLine,
  hasESim,
  useAnalytics,
  useInit,
  useSession,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { CheckoutSuccessContentV2 } from './CheckoutSuccessContentV2';
import { EsimActivationPending } from './EsimActivationPending';
import { RechargeSuccessContentV2 } from './RechargeSuccessContentV2';
import { TransferOwnershipSuccessContent } from './TransferOwnershipSuccessContent';

interface ConclusionProps {
  /** As it was when it was ordered. */
  basket: ClientBasket;
  summary?: CheckoutSummary;
}

/** Tells what became of a checkout of the second generation. */
export function ConclusionRendererV2({ basket, summary = {} }: ConclusionProps) {
  const { logEvent, logECommerce, userProperties } = useAnalytics();
  const { session } = useSession();
  const { type, pricing, payment } = basket;
  const isRecharge = type === BasketTypeEnum.RECHARGE;

  useInit(() => {
    if (!isRecharge)
      return logECommerce(
        AnalyticsEventNamesEnum.PURCHASE,
        AnalyticsHelper.purchaseEcommerceEvent(
          basket,
          summary,
          session.selectedAccountOrSubscription.id,
        ),
      );
    return logEvent(
      AnalyticsEventNamesEnum.RECHARGED_NUMBER,
      AnalyticsHelper.rechargeEcommerceEvent(
        userProperties,
        pricing.taxIncludedAmount.value,
        payment?.paymentMethod ?? '',
        findSelectedLine(session)?.status,
      ),
    );
  });

  // The order matters: an ACTIVATION basket that holds an eSIM stops at the eSIM test and waits
  // there, so it doesn't reach the transfer page below.
  if (isRecharge) return <RechargeSuccessContentV2 basket={basket} summary={summary} />;
  if (hasESim(basket)) return <EsimActivationPending basket={basket} summary={summary} />;
  if (type === BasketTypeEnum.ACTIVATION) return <TransferOwnershipSuccessContent />;
  return <CheckoutSuccessContentV2 basket={basket} summary={summary} />;
}
