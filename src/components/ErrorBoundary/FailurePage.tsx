import { ButtonStyleEnum } from 'tavro_library';
import { restart } from '../../platform/direction';
import { useTranslation } from '../../texts';
import { ErrorComponent } from '../UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../UI/ErrorComponent/sectionName';

interface FailurePageProps {
  onTryAgain: () => void;
  /** For what lies over a screen: covers it, and can be left. Else the app can begin anew. */
  onClose?: (() => void) | undefined;
}

/** Takes the place of a screen that can't be drawn. */
export function FailurePage({ onTryAgain, onClose }: FailurePageProps) {
  const { t } = useTranslation();
  const leave = onClose
    ? { title: t('error.generic.button.close'), action: onClose }
    : { title: t('error.action.reload'), action: () => void restart() };
  return (
    <ErrorComponent
      coverScreen={onClose !== undefined}
      title={t('error.title')}
      subtitle={t('error.screen.subtitle')}
      actionTitle={t('error.card.label')}
      illustration={<ErrorIllustration />}
      actionButtons={[
        { title: t('error.generic.button.retry'), action: onTryAgain },
        { ...leave, variant: ButtonStyleEnum.Tertiary },
      ]}
      section={SectionName.UiErrorFallback}
    />
  );
}
