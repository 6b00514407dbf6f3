/*
 * Draws the account management page around `useManageAccountLogic`, which holds the journey while
 * this page supplies the callbacks and turns the resulting state into views. The category tabs
 * choose between the list of numbers and the list of roles. Above the list, `drawOverlay` picks a
 * single sheet from the requests, results and errors the logic reports. The contact form and the
 * code entry are drawn apart from it, so they carry their own conditions for giving way.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ManageAccountCategoriesEnum,
  useFeedbackOperations,
  useManageAccountLogic,
  useSession,
} from 'tavro_library';
import { SuccessComponent } from '../../../components/SuccessComponent/SuccessComponent';
import { IconTabItem } from '../../../components/UI/IconTabItem/IconTabItem';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { TabPicker } from '../../../components/UI/TabPicker/TabPicker';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { useUnseenFailure } from '../../../components/UI-V2/Toast/useUnseenFailure';
import { UserAccountHeader } from '../../../components/UserAccountHeader/UserAccountHeader';
import {
  AppStackScreensEnum,
  navigate,
  resetNavigation,
  ReVidadStackScreensEnum,
} from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { AdminSelector } from './AdminSelector';
import { AlternateContactModal } from './AlternateContactModal';
import { DestinationPicker } from './DestinationPicker';
import { Confirmation, ErrorSheet, PendingOrders } from './JourneySheets';
import { ManageNumbers } from './ManageNumbers';
import { ManageRoles } from './ManageRoles';

/** The lines of an account, for its admin to look after. Nothing of it is left for the next user. */
export const ManageAccount = () => <AccountLines key={useSession().session.msisdn} />;

/**
 * The code entry and the chosen admin are plain state in here, so a change of the session's
 * `msisdn` remounts the component through its key and both start empty.
 */
function AccountLines() {
  const { t, i18n } = useTranslation();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const [isCodeEntryOpen, setIsCodeEntryOpen] = useState(false);
  // The choice is kept here and not in `AdminSelector`, which unmounts whenever a sheet of higher
  // rank takes its place. When the selector returns, it finds the number that was picked before.
  const [newAdmin, setNewAdmin] = useState<string>();
  const tellUnseen = useUnseenFailure();
  const logic = useManageAccountLogic({
    language: i18n.language,
    translator: t,
    // The argument says whether the entry is closed, the reverse of the state: a call without one
    // opens it, and a call with `true` closes it.
    showOtpCallback: (isClosed = false) => setIsCodeEntryOpen(!isClosed),
    onChangeFailed: tellUnseen,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onRefreshTokenFinish: () => resetNavigation([{ name: AppStackScreensEnum.APP }]),
    navigateToMoreOptionsCallback: (selectedNumber) =>
      navigate(ReVidadStackScreensEnum.MORE_OPTIONS, { selectedNumber }),
  });
  const { accountNumbers, categories, selectedCategoryId, selectedNumber, resetState } = logic;
  const { requestConfirmation, successModal, hasGenericError } = logic;
  const isFocused = useIsFocused();
  // Wrapped as an effect event, so that the cleanup below calls the `leaveResult` of the latest
  // render without listing it as a dependency.
  const leaveResult = useEffectEvent(logic.leaveResult);
  // Only a focused page registers the cleanup, which then runs when focus is lost or the page
  // unmounts. With `leaveResult` among the dependencies, a render that brought a new function
  // would run it while the user is still looking at the result.
  useEffect(() => (isFocused ? () => leaveResult() : undefined), [isFocused]);

  /** At most one at a time: what was asked or reported last stands above what it came from. */
  const drawOverlay = () => {
    // The order of these checks is the ranking. If a request for a new admin is still open when a
    // generic error arrives, the error sheet is drawn and the selector waits; once the error is
    // reset, the selector shows again, provided its request still stands.
    if (requestConfirmation)
      return <Confirmation confirmation={requestConfirmation} resetState={resetState} />;
    if (successModal) return <SuccessComponent {...successModal} isLoading={isLoading} />;
    if (logic.hasError.pendingOrders)
      return <PendingOrders selectedMsisdn={selectedNumber ?? ''} resetState={resetState} />;
    // The general text steps in only when the logic gives no message at all, since `??` lets an
    // empty string through.
    if (hasGenericError)
      return (
        <ErrorSheet
          errorMessage={logic.errorMessage ?? t('manage.account.error.message')}
          resetState={resetState}
          reload={logic.reload}
        />
      );
    // The two pickers rank last because they are the steps that confirmations and errors arise
    // from. Moved further up, they would hide the answer to what was just submitted.
    if (logic.requestChangeUserRoles)
      return (
        <AdminSelector
          request={logic.requestChangeUserRoles}
          chosenMsisdn={newAdmin}
          onChoose={setNewAdmin}
        />
      );
    if (logic.requestNumberPicker) return <DestinationPicker request={logic.requestNumberPicker} />;
    return null;
  };

  // The contact form is not part of `drawOverlay`, so it has to step aside by itself for a
  // confirmation, a success or a generic error. Otherwise two layers would be open at once.
  const isAskingForContact =
    logic.alternateContactInformation.isShowingAlternateContactModal &&
    !requestConfirmation &&
    !successModal &&
    !hasGenericError;
  // `ManageRoles` gets only the lines whose role may be managed, while `ManageNumbers` gets them
  // all. The code goes to `destinationNumber` when there is one and to the selected line
  // otherwise. `VerifyOTP` stays mounted while a line is selected and is merely hidden by
  // `isVisible`.
  return (
    <SafeArea insets={ALL_EDGES}>
      <UserAccountHeader />
      <AccountPageTitle title={t('accountsList.manageAccount')} />
      <View role="tablist" style={styles.tabs}>
        <TabPicker
          tabs={categories}
          renderTabs={({ item: { id, title } }) => (
            <IconTabItem
              title={title}
              selected={id === selectedCategoryId}
              onPress={() => logic.handleChangeCategory(id)}
            />
          )}
          scrollEnabled
          numColumns={categories.length}
          align="flex-start"
        />
      </View>
      {selectedCategoryId === ManageAccountCategoriesEnum.ROLES ? (
        <ManageRoles
          accountNumbers={accountNumbers.filter(({ allowManageRole }) => allowManageRole)}
        />
      ) : (
        <ManageNumbers accountNumbers={accountNumbers} />
      )}

      {drawOverlay()}
      {isAskingForContact && selectedNumber && (
        <AlternateContactModal
          terminatedMsisdn={selectedNumber}
          alternateContactInformation={logic.alternateContactInformation}
          isLoading={isLoading}
        />
      )}
      {selectedNumber && (
        <VerifyOTP
          // A failure would wait behind it, and with it the way on.
          isVisible={isCodeEntryOpen && !hasGenericError}
          phoneNumberToVerify={logic.destinationNumber ?? selectedNumber}
          isLoading={logic.loading.confirmOtp || logic.loading.initiateOtp}
          hasError={logic.hasError.confirmOtp}
          customErrorMessage={logic.codeErrorMessage}
          onConfirm={logic.onSubmitOtp}
          resendCode={logic.onResendOtp}
          onClose={logic.onCloseOtp}
        />
      )}
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: scale(20) },
});
