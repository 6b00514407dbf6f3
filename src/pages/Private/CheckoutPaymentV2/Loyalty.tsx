/*
 * Pays the basket with loyalty points in one step. The points balance is loaded first, and its
 * outcome picks the page: an invitation to enrol, a load failure, or the payment page with the
 * balance on it. The button opens only when the balance covers the total. A payment with an
 * unclear outcome takes over the page until findOut has been used to settle it.
 */
import { Trans } from 'react-i18next';
import {
  CurrencyEnum,
  CurrencyHelper,
  PaymentMethodEnum,
  useCheckoutBasketContext,
  useFeedbackOperations,
  useMirelInfo,
} from 'tavro_library';
import {
  Notification,
  NotificationStateTypes,
} from '../../../components/UI-V2/NotificationComponent/Notification';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { useTheme } from '../../../theme';
import type { MethodPageProps } from './methodPageProps';
import { MirelEnrollRedirect } from './MirelEnrollRedirect';
import { LoadFailure, PaymentFailure } from './PaymentFailure';
import { PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { useOneStepPayment } from './useOneStepPayment';

/** Pays with the points of the loyalty programme. */
export function Loyalty({ content }: MethodPageProps) {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { basket } = useCheckoutBasketContext();
  // The balance load drives the app's shared loading indicator, so the page draws no spinner of
  // its own.
  const { mirelInfo, isNotEnrolled, hasError, reload } = useMirelInfo({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const { pay, unclear, findOut } = useOneStepPayment(
    PaymentMethodEnum.Loyalty,
    content,
    () => void reload(),
  );
  // Stands before the checks on the balance, because what became of a payment matters more than
  // whether the points could be loaded.
  if (unclear) return <PaymentFailure failure={unclear} onTryAgain={findOut} />;
  if (isNotEnrolled) return <MirelEnrollRedirect />;
  if (hasError) return <LoadFailure onTryAgain={() => void reload()} />;

  const total = Number(basket.pricing.taxIncludedAmount.value) || 0;
  // Points are compared with the total one to one: 500 points cover a total of 450, 400 don't.
  // Without a loaded balance the button is disabled as well, but the warning stays closed, since
  // nothing is known to be lacking yet.
  const isEnough = mirelInfo !== undefined && Number(mirelInfo.availablePoints) >= total;
  return (
    <PaymentTypesPageContainer
      paymentMethodContent={content}
      methodDescription={mirelInfo && <PointsLine points={mirelInfo.availablePoints} />}
      buttonLabel={t('checkout.v2.steps.payment.buttons.pay.points')}
      isSubmitDisabled={!isEnough}
      handleSubmitForm={pay}
    >
      <Notification
        isOpen={mirelInfo !== undefined && !isEnough}
        notificationState={NotificationStateTypes.WARNING}
        title={t('checkout.v2.steps.payment.mirel.alert.title')}
        description={t('checkout.v2.steps.payment.mirel.alert.description')}
      />
    </PaymentTypesPageContainer>
  );
}

function PointsLine({ points }: { points: string }) {
  const { t } = useTranslation();
  const { listItem } = useTheme().theme.V2;
  // The amount is passed in too, so the unit's wording can depend on it. The translation places
  // the balance, and its first tag is drawn with the bold text from components.
  const unit = CurrencyHelper.getTranslatedUnit(CurrencyEnum.MRP, t, points);
  return (
    <TypographyV2 type={TypographyTypeV2.BodyM} style={{ color: listItem.description }}>
      <Trans
        t={t}
        i18nKey="checkout.v2.steps.payment.mirel.balance.description"
        values={{ balance: CurrencyHelper.formatPriceWithCurrency(points, unit) }}
        components={[
          <TypographyV2 key="0" type={TypographyTypeV2.BodyM} weight={TypographyWeight.Bold} />,
        ]}
      />
    </TypographyV2>
  );
}
