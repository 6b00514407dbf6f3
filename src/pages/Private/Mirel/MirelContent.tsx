/*
 * Decides which face of the loyalty programme to show: the member's details, the invitation to
 * join, or an error over the page. `MirelHome` mounts the content only while the screen has focus,
 * so each return starts `useMirelLogic` and the local state afresh. The logic reports loading and
 * failures through callbacks, and its flags choose the page.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useFeedbackOperations, useMirelLogic } from 'tavro_library';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';
import { MirelDetails } from './MirelDetails/MirelDetails';
import { MirelJoin } from './MirelJoin';

/** The home of the loyalty programme. Whoever comes back finds the points as they are by then. */
export const MirelHome = () => (useIsFocused() ? <MirelContent /> : null);

/** Shows members their points, and everybody else how to join. */
function MirelContent() {
  const { t, i18n } = useTranslation();
  const { goBack } = useNavigation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { showToast } = useToast();
  // True for as long as the error toast is up; the join button is disabled during that time.
  const [isErrorShown, setIsErrorShown] = useState(false);

  // The flag is set together with the toast and cleared by `onHide`. Without that callback the
  // join button would stay disabled until the page is mounted again.
  const showJoinError = () => {
    setIsErrorShown(true);
    showToast(
      {
        type: ToastType.ERROR,
        title: t('mirel.page.join.error.title'),
        message: t('mirel.page.join.error.description'),
      },
      { visibilityTime: 3000, onHide: () => setIsErrorShown(false) },
    );
  };
  const mirel = useMirelLogic({
    language: i18n.language,
    shouldFetchJoinData: true,
    onErrorEnrollingCallback: showJoinError,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const { isMirelEnrollmentPending, mirelCarouselData, onRefreshData } = mirel;

  // This return has to stay below the hooks, since React needs the same hooks to run in every
  // render.
  if (mirel.isFirstLoading) return <SafeArea />;

  // Membership is checked before the error, so a known member keeps the details beneath the
  // overlay when something failed to load.
  const drawPage = () => {
    if (mirel.isMirelEnrolled)
      return (
        <MirelDetails
          isMirelNewComer={mirel.isMirelNewComer}
          mirelPointsData={mirel.mirelPointsData}
          mirelCarouselData={mirelCarouselData}
          onRefreshData={onRefreshData}
        />
      );
    // It may be a member, who would wonder where the points have gone.
    if (mirel.hasMountError) return null;
    // The button waits for a pending enrolment as well as for the toast, so a second request can't
    // be started from it in the meantime.
    return (
      <MirelJoin
        mirelCarouselData={mirelCarouselData}
        isMirelEnrollmentPending={isMirelEnrollmentPending}
        isJoinButtonDisabled={isErrorShown || isMirelEnrollmentPending}
        onJoinMirelLoyalty={() => mirel.onJoinMirelLoyalty({ onErrorCallback: showJoinError })}
        onRefreshData={onRefreshData}
      />
    );
  };

  // Pressing the overlay's button and closing it both lead back, so nobody is left on a page
  // without content.
  return (
    <SafeArea insets={['top']}>
      {drawPage()}
      <FeedbackOverlay
        isVisible={mirel.hasMountError}
        message={t('mirel.page.error.description')}
        darkerBackdrop
        alignRow
        buttons={[{ label: t('mirel.page.error.close'), action: goBack }]}
        closeOnAction={false}
        onClose={goBack}
      />
    </SafeArea>
  );
}
