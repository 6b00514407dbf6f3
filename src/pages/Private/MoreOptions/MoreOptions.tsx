/*
 * Steers the further options of one line through a single library hook, whose state decides what
 * is drawn. A failure comes first, then the result, then the opened option, and with none of these
 * the list of options. The dialog for the one-time code and the confirmation overlay lie over any
 * of these but the failure. The pages report presses back through the hook's callbacks, and the
 * next render follows from what the hook then says.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import {
  formatPhoneNumber,
  MoreOptionActionEnum,
  useFeedbackOperations,
  useManageAccountMoreOptions,
} from 'tavro_library';
import { MoreOptionsSuccess } from '../../../components/MoreOptionsSuccess/MoreOptionsSuccess';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { useUnseenFailure } from '../../../components/UI-V2/Toast/useUnseenFailure';
import { useBackButton, useScreenParams } from '../../../navigation';
import { openOutside } from '../../../platform/outside';
import { useTranslation } from '../../../texts';
import { MoreOptionsAction } from './MoreOptionsAction';
import { MoreOptionsError } from './MoreOptionsError';
import { MoreOptionsOverview } from './MoreOptionsOverview';
import { useLineServiceCheckout } from './useLineServiceCheckout';

/** What else can be done with a line of the account. */
export function MoreOptions() {
  const { selectedNumber = '' } = useScreenParams<'moreOptions'>();
  // The number doubles as the key: another number mounts LineOptions anew, so React state held for
  // the former line doesn't carry over.
  return <LineOptions key={selectedNumber} selectedNumber={selectedNumber} />;
}

function LineOptions({ selectedNumber }: { selectedNumber: string }) {
  const { t, i18n } = useTranslation();
  const { goBack, addListener, dispatch } = useNavigation();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  // useLineServiceCheckout is a hook called inside the argument. That holds up because it runs on
  // every render and in the same order; putting it behind a condition would break the rules of
  // hooks.
  const options = useManageAccountMoreOptions({
    selectedNumber,
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onBasketCreateCallback: useLineServiceCheckout(selectedNumber, MoreOptionActionEnum.CONTROL),
    openExternalUrl: (url) => void openOutside(url),
  });
  const { selectedAction, managingService, clearSelectedAction, confirmationModal } = options;
  const tellUnseen = useUnseenFailure();
  // A falsy answer from onConfirmOtp ends here without a word; a truthy one leads to the message
  // that the change is unconfirmed. The title and the number are those of the render in which the
  // code was entered, even if the option is closed during the wait.
  const confirmCode = async (code: string) => {
    if (!(await options.onConfirmOtp(code))) return;
    const alias = formatPhoneNumber(selectedNumber, false);
    tellUnseen(selectedAction?.title ?? '', t('manage.account.error.unconfirmed', { alias }));
  };
  // Back closes an open option first. It leaves the page when no option is open, or when the
  // option has succeeded and its result is shown.
  useBackButton(selectedAction && !options.isSuccess ? clearSelectedAction : goBack);
  // Who comes again wants to change something else.
  const leaveResult = useEffectEvent(() => {
    // Only this page: what leads away may lie above it.
    if (options.isSuccess) dispatch(({ key }) => ({ ...CommonActions.goBack(), target: key }));
  });
  // The effect event reads isSuccess as of the latest render, so the listener needn't be set again
  // when it changes. What addListener returns removes the listener and serves as the effect's
  // cleanup.
  useEffect(() => addListener('blur', () => leaveResult()), [addListener]);

  // This return must stay below the hooks, since React needs the same ones on each render.
  if (options.hasError || options.hasTransferError)
    return (
      <MoreOptionsError
        tryAgain={goBack}
        customDescription={options.errorMessage ?? options.transferErrorMessage}
      />
    );

  // Success is asked for before selectedAction, so an option that is still set doesn't hide its
  // own result.
  const drawPage = () => {
    if (options.isSuccess)
      return (
        <MoreOptionsSuccess
          serviceManagingData={{
            managingService: MoreOptionActionEnum.CONTROL_LITE,
            selectedNumber,
          }}
          onClose={goBack}
        />
      );
    if (selectedAction)
      return (
        <MoreOptionsAction
          action={selectedAction}
          goBack={clearSelectedAction}
          confirm={options.onConfirm}
          onChangeAction={options.onToggleOption}
          isConfirmButtonActive={options.isConfirmButtonActive}
          confirmActions={options.confirmActions}
          managingService={managingService}
          selectedNumber={selectedNumber}
        />
      );
    return (
      <MoreOptionsOverview
        selectedNumber={selectedNumber}
        actions={options.actions}
        onPress={options.handlePressOption}
        isInvalidNumber={options.isInvalidNumber}
        invalidNumberAction={options.invalidNumberAction}
      />
    );
  };

  // The overlays are siblings of the page, so they stay mounted while the page beneath changes.
  // Asking for another code runs the same onConfirm as the option's confirm button.
  return (
    <>
      {drawPage()}
      <VerifyOTP
        isVisible={options.isShowingOtp}
        phoneNumberToVerify={selectedNumber}
        isMocked={false}
        isLoading={isLoading}
        onConfirm={(code) => void confirmCode(code)}
        onClose={options.onCancelOtp}
        resendCode={options.onConfirm}
      />
      {confirmationModal.isOpen && (
        <FeedbackOverlay
          isVisible
          darkerBackdrop
          alignRow
          title={confirmationModal.content.title}
          message={confirmationModal.content.description}
          buttons={confirmationModal.content.actions.map(({ title, type, onPress }) => ({
            label: title,
            variant: type,
            action: onPress,
          }))}
          onClose={options.onCloseConfirmationModal}
        />
      )}
    </>
  );
}
