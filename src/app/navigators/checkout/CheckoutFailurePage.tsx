import { ButtonSize } from 'tavro_library';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { SupportButtons } from '../../../components/UI-V2/GenericError/SupportButtons';
import { useTranslation } from '../../../texts';
import type { CheckoutFailure } from './useCheckoutOpening';

interface CheckoutFailurePageProps extends CheckoutFailure {
  onTryAgain: () => void;
  /** For what can't be tried again. */
  onShop: () => void;
  /** For what may take long to be known. */
  onLeave?: (() => void) | undefined;
  /** Leaves the checkout. */
  onBack?: (() => void) | undefined;
}

/** Says why the checkout can't go on, and what can be done. */
export function CheckoutFailurePage({
  kind,
  title,
  text,
  onTryAgain,
  onShop,
  onLeave,
  onBack,
}: CheckoutFailurePageProps) {
  const { t } = useTranslation();
  if (kind === 'other')
    return (
      <GenericErrorModal
        subtitle={text}
        onTryAgain={onTryAgain}
        onLeave={onLeave}
        onBack={onBack}
      />
    );
  return (
    <GenericErrorModal
      title={title}
      subtitle={text}
      onBack={onBack}
      customButtons={
        <>
          <ButtonV2
            fullWidth
            size={ButtonSize.Large}
            title={t('error.generic.button.goToShop')}
            onPress={onShop}
          />
          <SupportButtons />
        </>
      }
    />
  );
}
