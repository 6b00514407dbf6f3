/*
 * Chooses the page that ends a checkout and reports the purchase to analytics on the way. The
 * cases are tried from the most specific to the general one: a basket with an eSIM, a change of a
 * line, an activation, and then the ordinary order page. Their order matters, as a basket can meet
 * more than one condition.
 */
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  BasketTypeEnum,
  hasESim,
  useAnalytics,
  useInit,
  useSession,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { MoreOptionsSuccess } from '../../../components/MoreOptionsSuccess/MoreOptionsSuccess';
import {
  AppStackScreensEnum,
  AuthStackEnum,
  navigate,
  ReVidadStackScreensEnum,
  type ServiceManagingData,
} from '../../../navigation';
import { Conclusion } from './Conclusion';
import { ESimActivationConclusion } from './ESimActivationConclusion';

interface ConclusionRendererProps {
  /** As it was when it was ordered. */
  basket: ClientBasket;
  /**
   * Falls back to an empty object, so the pages below can read its fields without checking the
   * summary itself.
   */
  summary?: CheckoutSummary;
  /** Set when the checkout was about a change of a line. */
  serviceManagingData?: ServiceManagingData;
}

/** Tells what became of a checkout of the first generation. */
export function ConclusionRenderer({
  basket,
  summary = {},
  serviceManagingData,
}: ConclusionRendererProps) {
  const { logECommerce } = useAnalytics();
  const { isUserAuthenticated, selectedAccountOrSubscription } = useSession().session;

  // Stands above the returns, so the purchase is reported whichever page is chosen, even if the
  // eSIM is still pending. An empty basket isn't reported.
  useInit(() => {
    if (basket.basketItems.length > 0)
      logECommerce(
        AnalyticsEventNamesEnum.PURCHASE,
        AnalyticsHelper.purchaseEcommerceEvent(basket, summary, selectedAccountOrSubscription.id),
      );
  });

  // Returns a handler instead of navigating at once, so it can be called while rendering.
  const openTab = (screen: string, params?: { screen: string }) => () =>
    navigate<string>(AppStackScreensEnum.APP, { screen, params });

  // Comes first: a basket with an eSIM goes this way even when serviceManagingData is set.
  if (hasESim(basket)) return <ESimActivationConclusion basket={basket} summary={summary} />;
  if (serviceManagingData)
    return (
      <MoreOptionsSuccess
        serviceManagingData={serviceManagingData}
        onClose={openTab(AppStackScreensEnum.MY_TAVRO_STACK, {
          screen: ReVidadStackScreensEnum.MANAGE,
        })}
      />
    );
  if (basket.type === BasketTypeEnum.ACTIVATION)
    return (
      <MoreOptionsSuccess
        isTooActivation
        onClose={openTab(
          isUserAuthenticated ? AppStackScreensEnum.MY_TAVRO_STACK : AuthStackEnum.AUTH,
        )}
      />
    );
  return <Conclusion basket={basket} summary={summary} />;
}
