/*
 * Ends a purchase whose eSIM was refused for good, with a summary of what was bought, the reason,
 * and two ways on: home or support. It offers no retry. The refusal is used twice, once for the
 * explanation and once to tell the summary whether the rest of the basket is still under way, so
 * the two agree with each other.
 */
import {
  ButtonSize,
  ButtonType,
  mapPurchaseSummaryForError,
  useFeatureTogglesContext,
  useSession,
  type CheckoutSummary,
  type ClientBasket,
  type EsimValidationErrorInfo,
} from 'tavro_library';
import { Failed } from '../../../assets';
import {
  isRestUnderWay,
  useRefusalText,
} from '../../../components/SuccessPageFrame/useRefusalText';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import { navigate, navigateToHelpStack } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { ConclusionScreen, ConclusionScreenDefaultContent } from './ConclusionScreen';

interface CheckoutEsimActivationErrorProps {
  basket: ClientBasket;
  summary: CheckoutSummary;
  /**
   * May be missing; it is passed to the summary as it is, without a check here.
   */
  purchaseOrderId?: string | undefined;
  refusal: EsimValidationErrorInfo;
}

/** The purchase has ended without an eSIM, and another try wouldn't bring one. */
export function CheckoutEsimActivationError({
  basket,
  summary,
  purchaseOrderId,
  refusal,
}: CheckoutEsimActivationErrorProps) {
  const { t } = useTranslation();
  const { session } = useSession();
  const { isPelmar1732LoyaltyIt1Enabled } = useFeatureTogglesContext();
  // Called without a basket id, unlike on the success page, where the id is passed once no code is
  // left unseen.
  const { goHome } = useWaysOut();
  // Gives a function that is called with the key of the description and works out the text from
  // the basket and the refusal.
  const getRefusalText = useRefusalText(basket, refusal);
  return (
    <ConclusionScreen
      purchaseSummary={mapPurchaseSummaryForError({
        basket,
        summary,
        orderId: purchaseOrderId,
        isRestUnderWay: isRestUnderWay(basket, refusal),
      })}
      buttons={[
        {
          title: t(
            'checkout.v2.steps.conclusion.esim.activation.nonFixableError.conclusion.button',
          ),
          size: ButtonSize.Large,
          buttonType: ButtonType.Secondary,
          onPress: goHome,
        },
        {
          title: t('error.generic.button.support'),
          size: ButtonSize.Large,
          // The help stack's target depends on more than a route name, so the session and the
          // feature toggle are handed over together with navigate.
          onPress: () => navigateToHelpStack({ navigate, session, isPelmar1732LoyaltyIt1Enabled }),
        },
      ]}
    >
      <ConclusionScreenDefaultContent
        title={t('checkout.v2.steps.conclusion.esim.activation.nonFixableError.title')}
        description={getRefusalText(
          'checkout.v2.steps.conclusion.esim.activation.nonFixableError.description',
        )}
        icon={Failed}
      />
    </ConclusionScreen>
  );
}
