/*
 * Drives a complaint page from one live state: the load, the form for a reason, the pop-up, and
 * the request that changes the complaint. `getComplaintActions` derives the buttons from that
 * state, and their clicks go through `onConfirmComplaintAction`, which moves between form and
 * pop-up or sends the change. Closing the pop-up after a success loads the complaint again. Loads
 * and changes share `status` and `startLoad`, so a newer one makes the answer of an older one
 * void, and `isManagingComplaint` tells the two apart.
 */
import { useEffect, useEffectEvent } from 'react';
import {
  fetchCitcComplaint,
  fetchTicketDropdownRefData,
  fetchTroubleTicket,
  updateCitcComplaint,
} from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { buildTicketNote } from '../foundation/helpers/tickets';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { ResponseStatusEnum, unwrapResponse } from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import { ButtonStyleEnum } from '../foundation/values/buttons';
import { ComplaintActionsType } from '../foundation/values/complaints';
import { TicketRefDataEnum } from '../foundation/values/tickets';
import {
  COMPLAINT_SERVER_STATUSES,
  type ComplaintStatusView,
  mapComplaintStatus,
} from './complaintStatus';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const { REOPEN, CLOSE } = ComplaintActionsType;

export interface ComplaintActionButton {
  /** The key of its text. */
  title: string;
  action: () => void;
  type: ButtonStyleEnum.Primary | ButtonStyleEnum.Tertiary;
  disabled?: boolean;
}

/**
 * A step in the dialogue about one action. Open asks for it, Confirm sends it, Cancel goes one
 * step back, and Close ends the dialogue and loads the complaint anew.
 */
export interface ComplaintConfirmation {
  type: ComplaintActionsType;
  action: 'Open' | 'Confirm' | 'Cancel' | 'Close';
}

export interface ComplaintPopUp {
  isOpen: boolean;
  /** What is to be confirmed. */
  reason?: ComplaintActionsType;
  /**
   * Set once the server has accepted the change; `reason` stays beside it.
   */
  wasSuccessful: boolean;
}

const CLOSED_POP_UP: ComplaintPopUp = { isOpen: false, wasSuccessful: false };

interface PageState {
  status: RequestStatusEnum;
  complaintData?: ComplaintStatusView;
  /** The request under way changes the complaint. */
  isManagingComplaint: boolean;
  errorMessage?: string;
  /**
   * Kept apart from `status`, because a complaint whose status has no text is still shown, though
   * the page reports an error.
   */
  hasStatusTextFailed: boolean;
  isReopeningComplaint: boolean;
  complaintReason: string;
  popUp: ComplaintPopUp;
}

/** One complaint, which its customer can close, or open again with a reason. */
export function useViewComplaintStatus({
  complaintId,
  isCitc,
  ...callbacks
}: LoadingCallbacks & {
  complaintId: string;
  /** It was made to the regulator, and needs no login. */
  isCitc: boolean;
}) {
  const {
    isTvr4942Enabled,
    enablePhoneNumberOnTicketDetails,
    enableAlternativeContactCaseCreation,
    isPending: areFlagsPending,
  } = useFeatureTogglesContext();
  const { isUserAuthenticated, msisdn } = useSession().session;
  // Taken by loads and changes alike, so after a wait each can tell whether something newer has
  // begun.
  const startLoad = useNewest(complaintId);
  const { state, getState, change } = useLiveState<PageState>(
    () => ({
      status: Waiting,
      isManagingComplaint: false,
      hasStatusTextFailed: false,
      isReopeningComplaint: false,
      complaintReason: '',
      popUp: CLOSED_POP_UP,
    }),
    complaintId,
  );
  const { complaintData, isReopeningComplaint, complaintReason, popUp } = state;
  const isManaging = state.status === InProgress && state.isManagingComplaint;
  // The loading callbacks hear of loads alone; a change under way shows through
  // `areActionsLoading` instead.
  useLoadingCallbacks(state.status === InProgress && !isManaging, callbacks);

  const language = isTvr4942Enabled ? getConfigs().language : undefined;

  const fetchComplaint = () =>
    isCitc
      ? fetchCitcComplaint({ id: complaintId, language })
      : fetchTroubleTicket({
          id: complaintId,
          msisdn: enablePhoneNumberOnTicketDetails ? msisdn : undefined,
          language,
        });

  /** Nothing when it can't be had. */
  const findStatusText = async (status?: string) => {
    const { data } = await unwrapResponse(
      fetchTicketDropdownRefData({ field: TicketRefDataEnum.STATUS_DATA, language }),
    );
    // The complaint's status may be given as the entry's value or as its name, so both are
    // compared.
    const entry = data?.relatedEntity?.find(({ value, name }) => [value, name].includes(status));
    // The label is used with the flag on and falls back to the value when it is empty.
    return (isTvr4942Enabled && entry?.label) || entry?.value;
  };

  // Returns the changes to the state rather than making them, so that `tryAgain` can drop them
  // when they are out of date. A complaint that can't be fetched rejects; one that can't be mapped
  // resolves as failed and keeps what is known about the status text.
  const loadComplaint = async (): Promise<Partial<PageState>> => {
    const serverComplaint = await requireAnswer(fetchComplaint());
    const statusText = await findStatusText(serverComplaint.status);
    const hasStatusTextFailed = statusText === undefined;
    try {
      const loaded = mapComplaintStatus({
        serverComplaint,
        complaintStatusContent: statusText ?? '',
        alternativeContactEnabled: enableAlternativeContactCaseCreation,
        isTvr4942Enabled,
      });
      return { status: Success, complaintData: loaded, hasStatusTextFailed };
    } catch {
      return { status: Failed, hasStatusTextFailed };
    }
  };

  const tryAgain = async () => {
    const isNewest = startLoad();
    // The old complaint is cleared at once, which also takes its buttons away until the new one is
    // there.
    change({
      status: InProgress,
      isManagingComplaint: false,
      complaintData: undefined,
      errorMessage: undefined,
      hasStatusTextFailed: false,
    });
    const loaded = await loadComplaint().catch(() => ({ status: Failed }));
    if (isNewest()) change(loaded);
  };

  // The flags must be known first, as they shape the request. A complaint to the regulator can
  // then be loaded without a login.
  const canLoad = !areFlagsPending && (isCitc || isUserAuthenticated);
  const start = useEffectEvent(() => {
    if (canLoad) void tryAgain();
  });
  // The id is a dependency too, since `canLoad` stays the same when the page moves from one
  // complaint to another.
  useEffect(() => start(), [canLoad, complaintId]);

  const carryOutAction = async (type: ComplaintActionsType) => {
    // Keeps a second click from sending the change twice, and a change from starting during a
    // load.
    if (getState().status === InProgress) return;
    const isNewest = startLoad();
    change({ status: InProgress, isManagingComplaint: true, errorMessage: undefined });
    const id = getState().complaintData?.caseNumber;
    // Without a case number nothing is sent, and the missing response is handled below as a
    // failure.
    const response =
      id === undefined
        ? undefined
        : await updateCitcComplaint({
            id,
            status: COMPLAINT_SERVER_STATUSES[type],
            ...(type === REOPEN && {
              note: [buildTicketNote(getState().complaintReason, 'feedback')],
            }),
          });
    if (!isNewest()) return;
    // SUCCESS without data isn't enough; it ends as a failure too.
    if (response?.status === ResponseStatusEnum.SUCCESS && response.data) {
      // The pop-up keeps its reason and stays open, now with the close button.
      const confirmed = { ...getState().popUp, wasSuccessful: true };
      change({ status: Success, isManagingComplaint: false, popUp: confirmed });
      return;
    }
    const code =
      response?.status === ResponseStatusEnum.ERROR ? response.error.referenceError : undefined;
    // The pop-up is left as it is, so the action can be retried from it. A reopening refused with
    // code 12 gives the key "complaints.error.12"; closing, or a failure without a code, gives
    // none.
    change({
      status: Failed,
      isManagingComplaint: false,
      errorMessage: type === REOPEN && code ? `complaints.error.${code}` : undefined,
    });
  };

  const onConfirmComplaintAction = ({ type, action }: ComplaintConfirmation) => {
    const { isReopeningComplaint: isInForm, popUp: shown } = getState();
    if (action === 'Confirm') return void carryOutAction(type);
    // Reopening takes two rounds of Open: the first shows the form, and the second, from its save
    // button, opens the pop-up. Closing a complaint goes to the pop-up directly.
    if (action === 'Open') {
      if (type === REOPEN && !isInForm) change({ isReopeningComplaint: true });
      else change({ popUp: { isOpen: true, reason: type, wasSuccessful: false } });
      return;
    }
    // Cancel in the pop-up returns to the form if that is where it came from; Cancel in the form
    // itself, where no pop-up is open, leaves it.
    const isLeavingForm = action === 'Close' || !shown.isOpen;
    change({ popUp: CLOSED_POP_UP, isReopeningComplaint: isInForm && !isLeavingForm });
    if (action === 'Close') void tryAgain();
  };

  const button = (
    name: string,
    type: ComplaintActionButton['type'],
    confirmation: ComplaintConfirmation,
  ): ComplaintActionButton => ({
    title: `complaints.actions.${name}`,
    type,
    action: () => onConfirmComplaintAction(confirmation),
  });
  const { Primary, Tertiary } = ButtonStyleEnum;

  const getComplaintActions = (): ComplaintActionButton[] => {
    const allowedActions = complaintData?.allowedActions ?? [];
    if (allowedActions.length === 0) return [];
    // While the pop-up is open over the form, the buttons are those of the pop-up, so this case
    // applies without it alone.
    if (isReopeningComplaint && !popUp.isOpen) {
      const cancel = button('cancel', Tertiary, { type: REOPEN, action: 'Cancel' });
      return [
        {
          ...cancel,
          // Dropping the form also drops the text, unlike Cancel in the pop-up, which leads back
          // to the form with the text intact.
          action() {
            change({ complaintReason: '' });
            cancel.action();
          },
        },
        {
          ...button('save', Primary, { type: REOPEN, action: 'Open' }),
          disabled: !complaintReason,
        },
      ];
    }
    // Must come before the check for a reason: that is still set after a success and would offer
    // to confirm again.
    if (popUp.isOpen && popUp.wasSuccessful)
      return [button('close', Primary, { type: CLOSE, action: 'Close' })];
    if (popUp.isOpen && popUp.reason)
      return [
        button('cancel', Tertiary, { type: popUp.reason, action: 'Cancel' }),
        button('confirm', Primary, { type: popUp.reason, action: 'Confirm' }),
      ];
    return allowedActions.map((type) =>
      button(type, type === CLOSE ? Primary : Tertiary, { type, action: 'Open' }),
    );
  };

  return {
    complaintData,
    hasError: state.status === Failed || state.hasStatusTextFailed,
    errorMessage: state.errorMessage,
    tryAgain,
    shouldShowLoginOverlay: !canLoad,

    complaintActions: getComplaintActions(),
    areActionsLoading: isManaging,
    onConfirmComplaintAction,
    isReopeningComplaint,
    complaintReason,
    setComplaintReason: (reason: string) => change({ complaintReason: reason }),

    isConfirmationPopUpOpen: popUp,
    // A failed change is put back to Success, so the page shows the complaint again instead of an
    // error. Nothing is loaded, unlike with the Close action.
    closeConfirmationPopUp: () =>
      change({
        ...(getState().status === Failed && { status: Success }),
        errorMessage: undefined,
        isReopeningComplaint: false,
        popUp: CLOSED_POP_UP,
      }),
    // Works because a failure leaves the reason in the pop-up; without one there is nothing to
    // repeat.
    retryConfirmationPopUp() {
      const { reason } = getState().popUp;
      if (reason) onConfirmComplaintAction({ type: reason, action: 'Confirm' });
    },
  };
}
