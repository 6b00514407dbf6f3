import { ButtonStyleEnum } from 'tavro_library';
import { useTranslation } from '../../texts';
import { ErrorComponent } from '../UI/ErrorComponent/ErrorComponent';
import type { SectionName } from '../UI/ErrorComponent/sectionName';
import { ErrorImage } from '../UI/ErrorSection/ErrorSection';

interface PaymentErrorPageProps {
  /** Why the payment failed. */
  message: string;
  /** Which way to pay it was, for the analytics. */
  section: SectionName;
  /** Offers the other ways to pay first. */
  suggestsAnother?: boolean;
  onTryAgain: () => void;
  onChooseAnother: () => void;
}

/** The page for a payment that failed, first generation. */
export function PaymentErrorPage({
  message,
  section,
  suggestsAnother = false,
  onTryAgain,
  onChooseAnother,
}: PaymentErrorPageProps) {
  const { t } = useTranslation();
  const tryAgain = { title: t('error.action.tryAgain'), action: onTryAgain };
  const chooseAnother = {
    title: t('checkout.buttons.chooseAnotherPaymentMethod'),
    action: onChooseAnother,
  };
  const [first, second] = suggestsAnother ? [chooseAnother, tryAgain] : [tryAgain, chooseAnother];
  return (
    <ErrorComponent
      coverScreen
      title={t('error.title')}
      subtitle={message}
      actionTitle={t('error.card.label')}
      illustration={<ErrorImage />}
      section={section}
      actionButtons={[first, { ...second, variant: ButtonStyleEnum.Tertiary }]}
    />
  );
}
