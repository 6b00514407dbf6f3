/*
 * Connects the share screen's route parameters to useSharePlanLogic and picks what is shown from
 * the state that comes back. Feedback on an action goes before a failure or pending orders, and
 * those go before the page itself, so one of the three is on screen at a time. Loading is the one
 * state kept here: the hook reports its start and end through callbacks, and ShareSection gets the
 * flag.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionButtonIdEnum, useSharePlanLogic } from 'tavro_library';
import { SectionName } from '../../../../components/UI/ErrorComponent/sectionName';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { UserAccountHeader } from '../../../../components/UserAccountHeader/UserAccountHeader';
import { PillEditUserActionsBar } from '../../../../components/UserActionsBar/PillEditUserActionsBar';
import { useScreenParams } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { PlanFailure } from '../PlanFailure';
import { SingleSubBlockModal, UnallocatedDataModal } from './SharePlanModals';
import { ShareSection } from './ShareSection';

/** Divides what a plan holds between the lines of the account. */
export function SharePlans() {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const {
    planInstanceId,
    planId = '',
    actions,
    productOffersArray = [],
  } = useScreenParams<'Shared'>();
  // Starts as true so that the first render shows the skeleton, before the hook has had a chance
  // to call onLoadingStart.
  const [isPlanLoading, setIsPlanLoading] = useState(true);
  // useCallback keeps both loading callbacks the same function from render to render, so an effect
  // that depends on them isn't run again by the state change they cause.
  const shareData = useSharePlanLogic({
    planId,
    planInstanceId,
    productOffersArray,
    translator: t,
    onLoadingStart: useCallback(() => setIsPlanLoading(true), []),
    onLoadingDone: useCallback(() => setIsPlanLoading(false), []),
    onSubmitChangesCallback: goBack,
  });
  const { actionFeedback, hasPendingOrders } = shareData;

  // closeFeedback gets the dismissAction of the feedback on screen, for the button and for onClose
  // alike. A description of null or undefined falls back to the text for the feedback's type.
  if (actionFeedback?.shouldShowFeedback) {
    const close = () => shareData.closeFeedback(actionFeedback.dismissAction);
    return (
      <SafeArea insets={EDGES}>
        <FeedbackOverlay
          isVisible
          darkerBackdrop
          closeOnAction={false}
          justifyContent="center"
          titleBold
          title={actionFeedback.title}
          message={
            actionFeedback.description ?? t(`manage.balance.feedback.${actionFeedback.type}`)
          }
          buttons={[{ label: t('modals.buttons.close'), action: close }]}
          onClose={close}
        />
      </SafeArea>
    );
  }

  // Pending orders decide the text even when a save has failed too; a failed save alone passes
  // undefined.
  if (shareData.hasSaveError || hasPendingOrders)
    return (
      <PlanFailure
        section={SectionName.SharePlan}
        returnTitle={t('error.action.return')}
        pendingText={
          hasPendingOrders ? t('reVidadPage.sharePlan.error.hasPendingOrders') : undefined
        }
        onTryAgain={shareData.reload}
      />
    );

  return (
    <SafeArea insets={EDGES}>
      {shareData.hasUnallocatedAmount && (
        <UnallocatedDataModal
          handleBack={goBack}
          handleConfirm={shareData.closeUnallocatedAmountModal}
        />
      )}
      {shareData.shouldBlockSingleSub && <SingleSubBlockModal handleClose={goBack} />}
      {/* Says whose plan it is; another line can't be chosen here. */}
      <View style={styles.header}>
        <UserAccountHeader isParentLoading />
      </View>
      <PillEditUserActionsBar
        actionButtons={actions}
        hasChanges={shareData.hasChanges}
        activeButtonId={ActionButtonIdEnum.SharePlan}
      />
      <ShareSection shareData={shareData} isPlanLoading={isPlanLoading} />
    </SafeArea>
  );
}

const EDGES = ['top', 'bottom'] as const;

const styles = StyleSheet.create({ header: { pointerEvents: 'none' } });
