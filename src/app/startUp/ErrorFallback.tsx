import { useEffect } from 'react';
import { ErrorComponent } from '../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../../components/UI/ErrorComponent/sectionName';
import { hideSplash } from '../../platform/splash';
import { useTranslation } from '../../texts';

/** Takes the place of the whole app when drawing it has failed. */
export function ErrorFallback({ resetError }: { resetError: () => void }) {
  const { t } = useTranslation();
  // The app may have failed before it could do so.
  useEffect(hideSplash, []);
  return (
    <ErrorComponent
      title={t('error.title')}
      subtitle={t('error.subtitle')}
      actionTitle={t('error.card.label')}
      illustration={<ErrorIllustration />}
      actionButtons={[{ title: t('error.action.reload'), action: resetError }]}
      section={SectionName.UiErrorFallback}
    />
  );
}
