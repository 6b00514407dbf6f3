/*
 * Works out what can be done with one line and carries it through: controlling its calls, or
 * handing it over. A first load gives the statuses, from which the offered options are built;
 * pressing one loads its details into selectedAction, which the user then edits. Confirming passes
 * it on to the barring service, the basket or the transfer, depending on its id. These loads and
 * services share one loading flag, and it also turns away presses while something is under way.
 */
import { useState } from 'react';
import { EnvEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ButtonStyleEnum } from '../foundation/values/buttons';
import {
  MoreOptionActionEnum,
  MoreOptionsStatusEnum,
  type ProductActionEnum,
  ServiceActionEnum,
} from '../foundation/values/lineServices';
import { toggleCorvelAction } from './corvelActions';
import { loadCorvelAction, loadCorvelStatuses } from './loadCorvel';
import {
  buildMoreOptionsActions,
  buildUnsubscribeQuestion,
  getMoreOptionTexts,
  type MoreOptionsSelectedAction,
} from './moreOptions';
import { useInternationalBarringService } from './useInternationalBarringService';
import { type OnLineServiceBasket, useLineServiceBasket } from './useLineServiceBasket';
import { useTransferOwnershipEligibility } from './useTransferOwnershipEligibility';

const { CONTROL, CONTROL_LITE, TOO } = MoreOptionActionEnum;
const { SUBSCRIBED, IN_PROGRESS } = MoreOptionsStatusEnum;

/** What else can be done with a line: control its calls, or hand it over. */
export function useManageAccountMoreOptions({
  selectedNumber,
  language,
  onLoadingStart,
  onLoadingDone,
  onBasketCreateCallback,
  openExternalUrl,
}: LoadingCallbacks & {
  selectedNumber: string;
  language: string;
  onBasketCreateCallback: OnLineServiceBasket;
  openExternalUrl: (url: string) => void;
}) {
  // Decides whether the line may be changed: for another number the options are listed, but a
  // press is refused unless it leads to the web page.
  const isOwnNumber = useSession().session.msisdn === selectedNumber;
  const {
    enableCorvelControl: hasFullControl,
    enableTransferOfOwnership,
    isTvr9886Enabled,
  } = useFeatureTogglesContext();
  const { translate, env, corvelPortal } = getConfigs();

  // The toggle is part of the key because the loader depends on it as much as on the number.
  const overview = useSelectionLoad(`${selectedNumber}/${hasFullControl}`, () =>
    loadCorvelStatuses({ msisdn: selectedNumber, hasFullControl }),
  );
  // Keeps the option as it was loaded, while selectedAction is the copy that the switches change.
  // Comparing the two tells whether there is anything to confirm.
  const detail = useRequest<MoreOptionsSelectedAction>();
  const [selectedAction, setSelectedAction] = useState<MoreOptionsSelectedAction>();
  const [managingService, setManagingService] = useState<MoreOptionActionEnum>();
  const [isInvalidNumber, setIsInvalidNumber] = useState(false);
  const [isAskingToUnsubscribe, setIsAskingToUnsubscribe] = useState(false);

  const barring = useInternationalBarringService({ selectedNumber });
  // While a service is being managed, the basket is made for that one, otherwise for the open
  // option.
  const basket = useLineServiceBasket({
    language,
    onBasketCreateCallback,
    managingService: managingService ?? selectedAction?.id,
  });
  const transfer = useTransferOwnershipEligibility({
    selectedNumber,
    language,
    shouldFetchCountries: false,
    onBasketCreateCallback,
  });

  const isLoading =
    overview.isLoading ||
    detail.status === RequestStatusEnum.InProgress ||
    barring.isLoading ||
    basket.isLoading ||
    transfer.isLoading;
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  // Until the statuses are there, or if they can't be read, no options are offered.
  const { actions } = overview.result
    ? buildMoreOptionsActions({
        ...overview.result,
        isSelectNumberNotLoggedInNumber: !isOwnNumber,
        translate,
        isTOOEnabled: enableTransferOfOwnership,
      })
    : { actions: [] };
  // Without full control only controlLite is kept, so the transfer disappears as well, even if its
  // toggle is on.
  const offered = hasFullControl ? actions : actions.filter(({ id }) => id === CONTROL_LITE);

  const loadedRows = detail.result?.productActions ?? [];
  // Rows are matched by id, not by position. A row loaded as off, switched on and then off again,
  // counts as unchanged. Without a selected option the value is undefined, not false.
  const isChanged = selectedAction?.productActions.some(
    ({ id, isActive }) => loadedRows.find((row) => row.id === id)?.isActive !== isActive,
  );

  const closeQuestion = () => setIsAskingToUnsubscribe(false);
  // Goes by the status of the first load, so a call control that is still on its way doesn't offer
  // managing or ending.
  const isSubscribed =
    selectedAction?.id === CONTROL && overview.result?.corvelStatus === SUBSCRIBED;

  return {
    actions: offered,
    hasError:
      overview.hasFailed ||
      detail.status === RequestStatusEnum.Error ||
      barring.hasError ||
      basket.hasError,
    /** What went wrong, where that is known. */
    errorMessage: barring.errorMessage,
    /** The line can't change hands now. */
    hasTransferError: transfer.hasError,
    /** What speaks against it, where that is known. */
    transferErrorMessage: transfer.errorMessage,
    /** The barrings are as the user wants them. */
    isSuccess: barring.isProcessFinished,
    /** Only the line that signed in can be changed. */
    isInvalidNumber,
    invalidNumberAction: () => setIsInvalidNumber(false),

    handlePressOption(actionId: MoreOptionActionEnum) {
      // Looks among the offered options, so one that was filtered out can't be opened by its id.
      const option = offered.find(({ id }) => id === actionId);
      if (!option || isLoading) return;
      // Comes before the check of the number, which lets the web page open for any line. If no
      // address is configured for the environment, the press has no effect.
      if (actionId === CONTROL && isTvr9886Enabled) {
        const address = env === EnvEnum.PROD ? corvelPortal?.production : corvelPortal?.test;
        if (address) openExternalUrl(address);
        return;
      }
      // A transfer needs no details from the server, so its option is put together here without
      // any rows. It is selected in the callback and not right away, so a line that can't be
      // handed over never shows it.
      if (actionId === TOO) {
        void transfer.onConfirmTransferOfOwnership(() =>
          setSelectedAction({
            id: TOO,
            ...getMoreOptionTexts(TOO, translate),
            productActions: [],
            controlLiteSubscribedPOs: [],
          }),
        );
        return;
      }
      if (!isOwnNumber) {
        setIsInvalidNumber(true);
        return;
      }
      // The loader also hears which option, if any, has an order under way. That may be the
      // pressed one or the other: with a barring being set up, opening the call control passes on
      // controlLite.
      void detail.run(
        () =>
          loadCorvelAction({
            ...option,
            language,
            msisdn: selectedNumber,
            hasFullControl,
            wasAlreadyRequested: offered.find(({ status }) => status === IN_PROGRESS)?.id,
          }),
        (loaded) => loaded && setSelectedAction(loaded),
      );
    },

    selectedAction,
    /** One step back: out of what the open option leads to, then out of the option. */
    clearSelectedAction() {
      // Errors and the code entry are cleared on each step back, so they don't reappear with the
      // next option.
      basket.clearError();
      barring.onCancelOtp();
      // With a service being managed, the first call closes just that and the second closes the
      // option.
      if (managingService) setManagingService(undefined);
      else setSelectedAction(undefined);
    },
    // Works on the latest state and not on the rendered one, so two quick switches build on each
    // other.
    onToggleOption: (rowId: ProductActionEnum) =>
      setSelectedAction(
        (action) =>
          action && { ...action, productActions: toggleCorvelAction(action.productActions, rowId) },
      ),
    isConfirmButtonActive:
      selectedAction !== undefined && (selectedAction.id !== CONTROL_LITE || isChanged === true),
    /** Also has another code sent. */
    onConfirm() {
      // The loading check makes a second press harmless: once the first request is under way, no
      // other is sent.
      if (!selectedAction || isLoading) return;
      // Confirming a transfer sends nothing and only opens its next step. The call control goes to
      // the basket with the barrings it replaces, and the barrings go out together with the rows
      // as loaded.
      if (selectedAction.id === TOO) setManagingService(TOO);
      else if (selectedAction.id === CONTROL)
        void basket.onConfirmCorvelSubscription(selectedAction.controlLiteSubscribedPOs);
      else void barring.onConfirmInternationalUsage(selectedAction, loadedRows);
    },
    isShowingOtp: barring.isShowingOtp,
    /** Says whether it has failed. */
    onConfirmOtp: async (code: string) => !isLoading && barring.onConfirmOtp(code),
    onCancelOtp: barring.onCancelOtp,

    managingService,
    /** In place of the confirmation, for who has the call control. */
    confirmActions: isSubscribed
      ? [
          {
            id: ServiceActionEnum.UNSUBSCRIBE,
            title: translate('manage.account.corvel.action.unsubscribe'),
            type: ButtonStyleEnum.Tertiary,
            // Only opens the question; the order to end the service follows from its confirmation.
            onPress: () => setIsAskingToUnsubscribe(true),
          },
          {
            id: ServiceActionEnum.MANAGE,
            title: translate('manage.account.corvel.action.manage'),
            type: ButtonStyleEnum.Primary,
            onPress: (actionId: MoreOptionActionEnum) => setManagingService(actionId),
          },
        ]
      : [],
    confirmationModal: {
      type: ServiceActionEnum.UNSUBSCRIBE,
      isOpen: isAskingToUnsubscribe,
      content: buildUnsubscribeQuestion({
        translate,
        onConfirm() {
          // The instance to end comes with the details of the open option, and is undefined if
          // they hold none.
          const { offerInstanceId } = selectedAction?.managementData ?? {};
          if (!isLoading) void basket.onUnsubscribeCorvelSubscription(offerInstanceId);
        },
        onCancel: closeQuestion,
      }),
    },
    onCloseConfirmationModal: closeQuestion,
  };
}
