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
  onTryAgain: () => void;
  onChooseAnother: () => void;
}

/** The page for a payment that failed, first generation. */
export function PaymentErrorPage({
  message,
  section,
  onTryAgain,
  onChooseAnother,
}: PaymentErrorPageProps) {
  const { t } = useTranslation();
  return (
    <ErrorComponent
      coverScreen
      title={t('error.title')}
      subtitle={message}
      actionTitle={t('error.card.label')}
      illustration={<ErrorImage />}
      section={section}
      actionButtons={[
        { title: t('error.action.tryAgain'), action: onTryAgain },
        {
          title: t('checkout.buttons.chooseAnotherPaymentMethod'),
          action: onChooseAnother,
          variant: ButtonStyleEnum.Tertiary,
        },
      ]}
    />
  );
}
