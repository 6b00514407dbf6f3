/*
 * Ends a recharge with a title, a summary mapped from the basket and checkout summary, and one
 * button. That button and the back button share goHome, so both leave by the same way and neither
 * returns to the checkout.
 */
import {
  ButtonSize,
  mapRechargePurchaseSummaryFromBasket,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { RechargeSuccessIcon } from '../../../assets';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import { useBackButton } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { ConclusionScreen, ConclusionScreenDefaultContent } from './ConclusionScreen';

interface RechargeSuccessContentV2Props {
  basket: ClientBasket;
  summary: CheckoutSummary;
}

/** The recharge has arrived. */
export function RechargeSuccessContentV2(purchase: RechargeSuccessContentV2Props) {
  const { t } = useTranslation();
  const { goHome } = useWaysOut();
  // The page behind has a basket that is paid.
  useBackButton(goHome);
  // The props go to the mapper as one object, so renaming basket or summary here would also change
  // what the mapper receives.
  return (
    <ConclusionScreen
      purchaseSummary={mapRechargePurchaseSummaryFromBasket(purchase)}
      buttons={[
        {
          title: t('checkout.v2.steps.conclusion.button.goToReVidad'),
          size: ButtonSize.Large,
          fullWidth: true,
          onPress: goHome,
        },
      ]}
    >
      <ConclusionScreenDefaultContent
        title={t('checkout.v2.steps.conclusion.recharge.success.title')}
        description={t('checkout.v2.steps.conclusion.recharge.success.description')}
        icon={RechargeSuccessIcon}
      />
    </ConclusionScreen>
  );
}
