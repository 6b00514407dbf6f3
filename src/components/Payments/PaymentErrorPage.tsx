import { ButtonStyleEnum, UNCLEAR_PAYMENT, type FailedPayment } from 'tavro_library';
import { useTranslation } from '../../texts';
import { useWaysOut } from '../SuccessPageFrame/useWaysOut';
import { ErrorComponent } from '../UI/ErrorComponent/ErrorComponent';
import type { SectionName } from '../UI/ErrorComponent/sectionName';
import { ErrorImage } from '../UI/ErrorSection/ErrorSection';
import { usePaymentErrorText } from './usePaymentErrorText';

interface PaymentErrorPageProps {
  failure: FailedPayment;
  /** The key of what is said where no code tells more. */
  generalText: string;
  /** Which way to pay it was, for the analytics. */
  section: SectionName;
  /** Offers the other ways to pay first. */
  suggestsAnother?: boolean;
  /** Finds out first, where it isn't clear whether the payment went through. */
  onTryAgain: () => void;
  onChooseAnother: () => void;
}

/** The page for a payment that failed, first generation. */
export function PaymentErrorPage({
  failure,
  generalText,
  section,
  suggestsAnother = false,
  onTryAgain,
  onChooseAnother,
}: PaymentErrorPageProps) {
  const { t } = useTranslation();
  const getErrorText = usePaymentErrorText();
  const { goHome } = useWaysOut();
  const tryAgain = { title: t('error.action.tryAgain'), action: onTryAgain };
  const chooseAnother = {
    title: t('checkout.buttons.chooseAnotherPaymentMethod'),
    action: onChooseAnother,
  };
  const leave = { title: t('error.generic.button.leave'), action: goHome };
  const getButtons = () => {
    if (failure.isStillUnclear) return [tryAgain, leave];
    // Nothing else pays before it is known.
    if (failure.errorCode === UNCLEAR_PAYMENT) return [tryAgain];
    return suggestsAnother ? [chooseAnother, tryAgain] : [tryAgain, chooseAnother];
  };
  return (
    <ErrorComponent
      coverScreen
      title={t('error.title')}
      subtitle={getErrorText(failure, generalText)}
      actionTitle={t('error.card.label')}
      illustration={<ErrorImage />}
      section={section}
      actionButtons={getButtons().map((button, index) => ({
        ...button,
        ...(index > 0 && { variant: ButtonStyleEnum.Tertiary }),
      }))}
    />
  );
}
