/*
 * Draws the error page for a sign-in that failed at the start, with one button to try again and
 * one to go on without it. It keeps no state: `SessionHandler` holds that and passes it down.
 */
import { useEffect } from 'react';
import { ButtonStyleEnum } from 'tavro_library';
import { ErrorComponent } from '../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../../components/UI/ErrorComponent/sectionName';
import { Spinner } from '../../components/UI/Spinner/Spinner';
import { hideSplash } from '../../platform/splash';
import { useTranslation } from '../../texts';

interface SessionFailureProps {
  /**
   * The page stays mounted during a new attempt, with a spinner added to it.
   */
  isTrying: boolean;
  onTryAgain: () => void;
  /** Opens the app as a visitor finds it. The next start signs in again. */
  onGoOn: () => void;
}

/** For customers who are remembered, but whose lines didn't come. */
export function SessionFailure({ isTrying, onTryAgain, onGoOn }: SessionFailureProps) {
  const { t } = useTranslation();
  // `LongStart` hides the start picture only after five seconds, so a quicker failure would
  // otherwise stay hidden behind it.
  useEffect(hideSplash, []);
  return (
    <>
      <ErrorComponent
        title={t('error.title')}
        subtitle={t('error.session.subtitle')}
        actionTitle={t('error.card.label')}
        illustration={<ErrorIllustration />}
        actionButtons={[
          { title: t('error.action.tryAgain'), action: onTryAgain },
          {
            title: t('error.action.guest.return'),
            variant: ButtonStyleEnum.Tertiary,
            action: onGoOn,
          },
        ]}
        section={SectionName.Login}
      />
      {isTrying && <Spinner />}
    </>
  );
}
