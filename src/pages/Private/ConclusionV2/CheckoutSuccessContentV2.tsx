import {
  ButtonSize,
  ButtonType,
  mapPurchaseSummaryFromBasket,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { CheckoutSuccessIcon } from '../../../assets';
import {
  ConclusionScreen,
  ConclusionScreenDefaultContent,
} from '../../../components/ConclusionScreen/ConclusionScreen';
import { useTranslation } from '../../../texts';
import { useWaysOut } from '../Conclusion/useWaysOut';

interface CheckoutSuccessContentV2Props {
  basket: ClientBasket;
  summary: CheckoutSummary;
}

/** The order is placed. */
export function CheckoutSuccessContentV2({ basket, summary }: CheckoutSuccessContentV2Props) {
  const { t } = useTranslation();
  const { isUserAuthenticated, goHome, openOrders } = useWaysOut();
  const { numberSelectionDetails, invoiceDetails, deliveryDetails } = summary;
  const bringsSim = numberSelectionDetails || invoiceDetails?.isSimSwap;
  const large = { size: ButtonSize.Large, fullWidth: true };
  return (
    <ConclusionScreen
      purchaseSummary={mapPurchaseSummaryFromBasket({ basket, summary })}
      buttons={[
        // A visitor has no list of orders.
        ...(deliveryDetails && isUserAuthenticated
          ? [
              {
                ...large,
                title: t('checkout.v2.steps.conclusion.button.viewDetails'),
                buttonType: ButtonType.Secondary,
                onPress: openOrders,
              },
            ]
          : []),
        {
          ...large,
          title: isUserAuthenticated
            ? t('checkout.v2.steps.conclusion.button.goToReVidad')
            : t('checkout.v2.steps.conclusion.button.continue'),
          onPress: goHome,
        },
      ]}
    >
      <ConclusionScreenDefaultContent
        title={t('checkout.v2.steps.conclusion.default.title')}
        description={bringsSim ? t('checkout.v2.steps.conclusion.default.description') : undefined}
        icon={CheckoutSuccessIcon}
      />
    </ConclusionScreen>
  );
}
