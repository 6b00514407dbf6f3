import { ButtonSize, ButtonType, useFeatureTogglesContext, useSession } from 'tavro_library';
import { navigate, navigateToHelpStack } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { ButtonV2 } from '../Button/Button';

interface SupportButtonsProps {
  /** The retry button is there only when this is given. */
  onTryAgain?: (() => void) | undefined;
  /** The same for the button that leaves the page. */
  onLeave?: (() => void) | undefined;
  /** The support button was pressed; the help opens right after. */
  onSupport?: (() => void) | undefined;
}

/** The two ways on from a failure: to try again, and to ask for help. */
export function SupportButtons({ onTryAgain, onLeave, onSupport }: SupportButtonsProps) {
  const { t } = useTranslation();
  const { session } = useSession();
  const { isPelmar1732LoyaltyIt1Enabled } = useFeatureTogglesContext();
  return (
    <>
      {onTryAgain && (
        <ButtonV2
          fullWidth
          size={ButtonSize.Large}
          title={t('error.generic.button.retry')}
          onPress={onTryAgain}
        />
      )}
      {onLeave && (
        <ButtonV2
          fullWidth
          size={ButtonSize.Large}
          buttonType={ButtonType.Tertiary}
          title={t('error.generic.button.leave')}
          onPress={onLeave}
        />
      )}
      <ButtonV2
        fullWidth
        size={ButtonSize.Large}
        buttonType={ButtonType.Tertiary}
        title={t('error.generic.button.support')}
        onPress={() => {
          onSupport?.();
          navigateToHelpStack({ navigate, session, isPelmar1732LoyaltyIt1Enabled });
        }}
      />
    </>
  );
}
