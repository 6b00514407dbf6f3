import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { useTranslation } from '../../../texts';

interface SaveFailedProps {
  hasError: boolean;
  handleResetError: () => void;
  /** Saves the same again. */
  onTryAgain: () => void;
}

/** Says that a change of the profile has failed. What was entered stays. */
export function SaveFailed({ hasError, handleResetError, onTryAgain }: SaveFailedProps) {
  const { t } = useTranslation();
  return (
    <FeedbackOverlay
      isVisible={hasError}
      message={t('profile.errorMessage')}
      closeOnAction={false}
      onClose={handleResetError}
      buttons={[
        {
          label: t('error.action.tryAgain'),
          action: () => {
            handleResetError();
            onTryAgain();
          },
        },
      ]}
    />
  );
}
