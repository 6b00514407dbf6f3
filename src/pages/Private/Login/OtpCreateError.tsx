import { ButtonStyleEnum } from 'tavro_library';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../../../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { openShop } from '../../../navigation';
import { openOutside } from '../../../platform/outside';
import { EnvironmentConfig } from '../../../settings';
import { useTranslation } from '../../../texts';

export interface LoginFailure {
  subtitle?: string | undefined;
  message?: string | undefined;
  /** The number belongs to the guest programme, which has an app of its own on the web. */
  isGuestNumber?: boolean | undefined;
  /** Does what failed once more. Without it, trying again begins with another number. */
  onTryAgain?: (() => unknown) | undefined;
}

interface OtpCreateErrorProps extends LoginFailure {
  /** Back to an empty number. */
  onClose: () => void;
}

/** Takes the place of the login after a failure. */
export function OtpCreateError({
  subtitle = '',
  message = '',
  isGuestNumber = false,
  onTryAgain,
  onClose,
}: OtpCreateErrorProps) {
  const { t } = useTranslation();
  const openGuestApp = {
    title: t('login.errors.guestBau.button.action'),
    action: () => void openOutside(EnvironmentConfig.GUEST_BAU_URL),
  };
  const waysOn = [
    { title: t('error.action.tryAgain'), action: () => void (onTryAgain ?? onClose)() },
    {
      title: t('error.action.guest.return'),
      variant: ButtonStyleEnum.Tertiary,
      action: () => {
        // The login stays open below the shop, and is to be found ready for another number.
        onClose();
        openShop();
      },
    },
  ];
  return (
    <ErrorComponent
      section={SectionName.Login}
      onBack={onClose}
      title={t('error.title')}
      subtitle={subtitle}
      actionTitle={message}
      illustration={<ErrorIllustration />}
      actionTitleButtons={isGuestNumber ? [openGuestApp] : undefined}
      actionButtons={isGuestNumber ? [] : waysOn}
    />
  );
}
