import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import {
  ActionButtonIdEnum,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useReVidadActions,
  type PlanActionButton,
  type ProductInfoActionsData,
} from 'tavro_library';
import { handleCheckoutNavigation } from '../../navigation';
import { useTranslation } from '../../texts';
import { scale } from '../../theme';
import { PopUp } from '../PopUp/PopUp';
import { useUnseenFailure } from '../UI-V2/Toast/useUnseenFailure';
import { getPlanName, getPopUpComponent, getPopUpTitle } from './popUpContents';

export interface PlanActionPopUpProps {
  action: PlanActionButton;
  isOpen: boolean;
  onClose: () => void;
  productInfo: ProductInfoActionsData;
  /** What the switch shows. */
  isAutoRenewOn: boolean;
  /** The order that changes the renewal is placed. */
  onAutoRenewChange: () => void;
  /** Loads the plans again; without it, the page is left after a start. */
  handleReload?: (() => void) | undefined;
}

/** Asks before an action of a plan is carried out, and carries it out. */
export function PlanActionPopUp({
  action,
  isOpen,
  onClose,
  productInfo,
  isAutoRenewOn,
  onAutoRenewChange,
  handleReload,
}: PlanActionPopUpProps) {
  const { t, i18n } = useTranslation();
  const navigation = useNavigation<
    NavigationProp<ParamListBase> & { push?: (name: string) => void }
  >();
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { handleReVidadAction, actionsError, resetActions } = useReVidadActions({
    language: i18n.language,
    // Another try is one of what was asked, though the plan may show it as done by now.
    productInfo: { ...productInfo, actions: [action] },
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    handleReload() {
      onClose();
      // The plans as they are loaded don't show a renewal that is only just being changed.
      if (action.id === ActionButtonIdEnum.AutoRenew) return;
      if (handleReload) handleReload();
      else navigation.goBack();
    },
    autoRenewSuccessCallback: onAutoRenewChange,
    buyAgainCallback({ basketId, basketData }) {
      onClose();
      hideLoading();
      handleCheckoutNavigation({
        navigation,
        basketBuyNowId: basketId,
        basketData,
        navigateToNewCheckout: isTvr4930Enabled,
      });
    },
  });
  const title = getPopUpTitle(action, t, isAutoRenewOn);
  const tellUnseen = useUnseenFailure();
  // Whoever leaves the page takes the loading along, but not the question, which has its answer.
  const [isUnderWay, setIsUnderWay] = useState(false);
  const confirm = async () => {
    setIsUnderWay(true);
    const hasFailed = await handleReVidadAction(action.id);
    setIsUnderWay(false);
    if (hasFailed)
      tellUnseen(
        title,
        t('reVidadPage.planAction.unconfirmed', { planName: getPlanName(productInfo, t) }),
      );
  };
  return (
    <PopUp
      isVisible={isOpen && !isLoading && !isUnderWay}
      onClose={() => {
        onClose();
        resetActions();
      }}
      verticalOffset={scale(10)}
      popUpData={{
        title,
        component: getPopUpComponent(action, {
          productInfo,
          handleConfirm: () => void confirm(),
          error: actionsError[action.id],
          isAutoRenewOn,
        }),
      }}
    >
      {/* The bubble stands below the row of actions. */}
      <View />
    </PopUp>
  );
}
