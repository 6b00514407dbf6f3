/*
 * Draws a failed registration on the shared error layout. The title and button labels come from
 * the translations, while the caller passes the subtitle already worded. No state is kept here, so
 * trying again and leaving are wholly up to the two callbacks.
 */
import { ButtonStyleEnum } from 'tavro_library';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../../../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { useTranslation } from '../../../texts';

interface RegisterErrorProps {
  /** What went wrong. */
  subtitle: string;
  /**
   * Runs on the first button, which sets no variant; navigateBack runs on the second, drawn as
   * tertiary.
   */
  tryAgain: () => void;
  navigateBack: () => void;
}

/** Takes the place of a registration page after a failure. */
export function RegisterError({ subtitle, tryAgain, navigateBack }: RegisterErrorProps) {
  const { t } = useTranslation();
  return (
    <ErrorComponent
      section={SectionName.Register}
      title={t('error.title')}
      subtitle={subtitle}
      actionTitle={t('error.card.label')}
      illustration={<ErrorIllustration />}
      actionButtons={[
        { title: t('error.action.tryAgain'), action: tryAgain },
        {
          title: t('error.action.guest.return'),
          variant: ButtonStyleEnum.Tertiary,
          action: navigateBack,
        },
      ]}
    />
  );
}
