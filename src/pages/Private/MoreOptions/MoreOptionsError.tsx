import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorImage } from '../../../components/UI/ErrorSection/ErrorSection';
import { useTranslation } from '../../../texts';

interface MoreOptionsErrorProps {
  /** Each view says where it leads. */
  tryAgain: () => void;
  /** For views that it leads back to what may fail again. */
  onBack?: () => void;
  /** What went wrong, where that is known. */
  customDescription?: string | undefined;
}

/** Covers the further options of a line when something about them has failed. */
export function MoreOptionsError({ tryAgain, onBack, customDescription }: MoreOptionsErrorProps) {
  const { t } = useTranslation();
  return (
    <ErrorComponent
      coverScreen
      onBack={onBack}
      title={t('error.title')}
      subtitle={t('error.subtitle.default')}
      actionTitle={customDescription || t('error.description.default')}
      illustration={<ErrorImage />}
      actionButtons={[{ title: t('error.action.tryAgain'), action: tryAgain }]}
    />
  );
}
