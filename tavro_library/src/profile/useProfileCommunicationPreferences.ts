/*
 * Manages the channels by which a customer is written to: their order and switches, which are
 * saved together, and their connections, which are made or ended one at a time. The cards live in
 * useChannelCards; here is the state of the dialogs and requests. Email takes two steps, an
 * address and then a code, the social network goes by way of its own page, and the other channel
 * connects at once. All three end in changeConnection, which allows one request at a time. Results
 * go out through onActionFinish.
 */
import { useRef } from 'react';
import {
  generateEmailOtp,
  registerEmailContact,
  registerTwitterContact,
  registerWhatsappContact,
  unregisterContact,
} from '../foundation/calls/customerManagement';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { carryOut, type Change } from '../foundation/requests/carryOut';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import {
  CommunicationPreferencesActionsEnum,
  CommunicationPreferencesActionStatusEnum,
  MediumTypeEnum,
} from '../foundation/values/profile';
import { buildAuthorizationAddress, createCodeVerifier } from './channelCards';
import type { CommunicationPreferencesRecord } from './channelPreferences';
import { getProfileOwner } from './profileOwner';
import { fetchPreferences, useChannelCards } from './useChannelCards';

/**
 * The plain texts of the enum, so that 'EMAIL'-like values from stored records fit without a cast.
 */
type Channel = `${MediumTypeEnum}`;

/** How a change of the channels has ended. */
export interface CommunicationPreferencesActionResult {
  /** Not given when order and switches were saved. */
  type?: Channel | undefined;
  action: CommunicationPreferencesActionsEnum;
  actionStatus: CommunicationPreferencesActionStatusEnum;
}

export interface CommunicationPreferencesParams extends LoadingCallbacks {
  /** What is stored. The channels of somebody else need a unit of their own. */
  initialData?: CommunicationPreferencesRecord | undefined;
  language: string;
  /** Where the social network leads when its user has answered. */
  redirectUrl: string;
  /** Shows the social network's page. */
  onWindowTransfer: (address: string) => void;
  /** Takes over what is stored now. */
  updateCommunicationPreferences: (record: CommunicationPreferencesRecord) => void;
  /**
   * Not called for a wrong code: that shows in otpModalData, and the customer can type again.
   */
  onActionFinish: (result: CommunicationPreferencesActionResult) => void;
}

/**
 * Error gets another name here so that it doesn't hide the built-in one.
 */
const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const { CONNECT, DISCONNECT, UPDATE_PREFERENCES } = CommunicationPreferencesActionsEnum;
const { EMAIL, TWITTER, WHATSAPP } = MediumTypeEnum;
/**
 * The error code of a refusal that is taken to mean a wrong one-time code.
 */
const WRONG_CODE = 'APIM-400';
/**
 * Compared by identity: the code dialog is open whenever the state holds another object than this
 * one. A copy with the same values would open it, so closing must put back this very constant.
 */
const NO_CODE = { otpTransactionId: '', email: '', hasError: false };

/** By which channels, and in which order, the customer is written to. */
export function useProfileCommunicationPreferences({
  initialData,
  language,
  redirectUrl,
  onWindowTransfer,
  updateCommunicationPreferences,
  onActionFinish,
  ...loadingCallbacks
}: CommunicationPreferencesParams) {
  const { session } = useSession();
  const { SSOId: ownerId } = getProfileOwner(session);
  const channels = useChannelCards({
    ownerId,
    language,
    stored: initialData,
    onStored: updateCommunicationPreferences,
  });
  /** Closing what asks for an address or a code makes the answer to it late. */
  const startStep = useNewest();
  // Has to last from the opening of the social network's page until its answer is submitted.
  // Nothing on screen shows it, so a ref is enough.
  const codeVerifier = useRef('');

  // state is what was drawn; getState gives the current values and is used in the handlers, which
  // may run on after an await or before the next drawing.
  const { state, getState, change } = useLiveState(() => ({
    save: Waiting,
    connection: Waiting,
    typeBeingManaged: undefined as Channel | undefined,
    code: NO_CODE,
    isShowingDisconnectModal: false,
    isConnectingEmail: false,
  }));

  useLoadingCallbacks(
    channels.isLoading || state.save === InProgress || state.connection === InProgress,
    loadingCallbacks,
  );

  const report = (action: CommunicationPreferencesActionsEnum, isDone: boolean, type?: Channel) => {
    const { SUCCESS, ERROR } = CommunicationPreferencesActionStatusEnum;
    onActionFinish({ type, action, actionStatus: isDone ? SUCCESS : ERROR });
  };

  // Sends one change of a connection and waits for its outcome. Success is reported here, a
  // failure by the caller, because a wrong code calls for something other than a report.
  const changeConnection = async (
    type: Channel,
    isConnected: boolean,
    send: Change<{ status: 'Success' }>['send'],
    /** Tells this connection from one that was made on another phone. */
    address?: string,
  ) => {
    // Undefined means that nothing was tried, as opposed to a result with isDone false. The
    // callers report no failure in that case.
    if (getState().connection === InProgress) return undefined;
    change({ connection: InProgress });
    const result = await carryOut({
      id: `contact/${ownerId}/${type}/${address ?? isConnected}`,
      send,
      // Finds out from the stored preferences whether the change has arrived, for when the answer
      // to send doesn't tell.
      look: async () => {
        const stored = (await fetchPreferences(ownerId)).find(
          ({ mediumType }) => mediumType === type,
        );
        const { identifier = '' } = stored ?? {};
        // With an address, the stored one must be the same, whatever its case; a different email
        // connected earlier doesn't count. Without one it is enough that something is stored or
        // not: after a disconnection an empty identifier gives false === false, so the change is
        // found done.
        const isAsWanted = address
          ? identifier.toLowerCase() === address.toLowerCase()
          : Boolean(identifier) === isConnected;
        return isAsWanted ? { status: 'Success' as const } : undefined;
      },
    });
    const isDone = result.outcome === 'done';
    // Awaited before the connection counts as a success, so the loading state lasts until the
    // cards are up to date.
    if (isDone) await channels.markConnected(type, isConnected);
    change({ connection: isDone ? Success : Failed });
    if (isDone) report(isConnected ? CONNECT : DISCONNECT, true, type);
    return {
      isDone,
      isInvalidOtp: result.outcome === 'notDone' && result.refusal?.errorCode === WRONG_CODE,
    };
  };

  // For channels that need no code. Afterwards no channel is being managed, whatever the outcome
  // was.
  const connect = async (type: Channel, send: Change<{ status: 'Success' }>['send']) => {
    const result = await changeConnection(type, true, send);
    if (result && !result.isDone) report(CONNECT, false, type);
    change({ typeBeingManaged: undefined });
  };

  /** Has a code sent to the address; gives nothing when nobody waits for it any more. */
  const requestEmailOtp = async (email: string) => {
    // Makes the step before it outdated. If the dialog is closed or another step starts while the
    // code is being sent, isAwaited gives false below.
    const isAwaited = startStep();
    change({ connection: InProgress });
    // A failed request becomes an empty transaction id, so the callers have one value to test and
    // nothing to catch.
    const otpTransactionId = await generateEmailOtp({ email, language }).then(
      (sent) => sent.otpTransactionId,
      () => '',
    );
    // Set even when nobody waits any more, or the connection would stay in progress and block the
    // next attempt.
    change({ connection: otpTransactionId ? Success : Failed });
    return isAwaited() ? { otpTransactionId } : undefined;
  };

  const submitEmail = async (email: string) => {
    if (getState().connection === InProgress) return;
    const sent = await requestEmailOtp(email);
    if (!sent) return;
    const { otpTransactionId } = sent;
    // The address dialog closes in either case. The code dialog opens only with a transaction id;
    // without one NO_CODE keeps it shut and the failure is reported.
    change({
      isConnectingEmail: false,
      typeBeingManaged: undefined,
      code: otpTransactionId ? { otpTransactionId, email, hasError: false } : NO_CODE,
    });
    if (!otpTransactionId) report(CONNECT, false, EMAIL);
  };

  const submitCode = async (otp: string) => {
    const isAwaited = startStep();
    // A new object without the earlier error, so the dialog stays open while the mark goes away.
    const code = { ...getState().code, hasError: false };
    change({ code });
    const { email, otpTransactionId } = code;
    // The cards are read when the request is sent, not when the code was typed.
    const register = () => registerEmailContact(otp, otpTransactionId, channels.getCards());
    // The address goes along so that a lost answer can be settled: only this email in the stored
    // preferences counts as connected.
    const result = await changeConnection(EMAIL, true, register, email);
    // If the dialog was closed meanwhile, its state is left alone. A registration that went
    // through has been marked and reported in changeConnection all the same.
    if (!result || !isAwaited()) return;
    // A wrong code keeps the dialog open with the same transaction, for another try. Success and
    // other failures close it.
    change({ code: result.isInvalidOtp ? { ...code, hasError: true } : NO_CODE });
    if (!result.isDone && !result.isInvalidOtp) report(CONNECT, false, EMAIL);
  };

  return {
    communicationPreferences: channels.cards,
    isSaveEnabled: channels.isChanged,
    /** Only the customer's own can be: a registration doesn't say whose it is. */
    canChangeConnections: ownerId === session.SSOId,

    onToggleSwitch: channels.toggle,
    onChangeCardOrder: channels.move,
    async onSaveChanges() {
      // Nothing is sent when the cards can't be stored or a save is still running, so pressing
      // twice saves once.
      if (!channels.canStore() || getState().save === InProgress) return;
      change({ save: InProgress });
      const isStored = await channels.store();
      change({ save: isStored ? Success : Failed });
      // No type is given, as the save is about the channels together.
      report(UPDATE_PREFERENCES, isStored);
    },

    typeBeingManaged: state.typeBeingManaged,
    // isConnected is how the channel stands now: a connected one first asks whether to disconnect,
    // and only then does another way follow from its type.
    async onPressConnectButton(type: Channel, isConnected: boolean) {
      change({ typeBeingManaged: type });
      if (isConnected) change({ isShowingDisconnectModal: true });
      else if (type === EMAIL) change({ isConnectingEmail: true });
      else if (type === WHATSAPP)
        await connect(type, () => registerWhatsappContact(language, channels.getCards()));
      else if (type === TWITTER) {
        // Made anew for each visit to the page. The code that comes back goes with the verifier
        // the page was opened with, so onSubmitConnection has to read this same one.
        codeVerifier.current = createCodeVerifier();
        // Takes away the mark of an earlier failure; the customer's answer is still to come and
        // may never do so, so this isn't progress.
        change({ connection: Waiting });
        onWindowTransfer(buildAuthorizationAddress(redirectUrl, codeVerifier.current));
      }
    },
    /** What the customer has typed, or what the social network has given for a yes. */
    async onSubmitConnection({
      email,
      otp,
      twitterAuthCode,
    }: {
      email?: string;
      otp?: string;
      twitterAuthCode?: string;
    }) {
      // The code goes first: when an email is given beside it, the address step is already over.
      if (otp) await submitCode(otp);
      else if (email) await submitEmail(email);
      else if (twitterAuthCode)
        await connect(TWITTER, () =>
          registerTwitterContact(
            twitterAuthCode,
            redirectUrl,
            codeVerifier.current,
            channels.getCards(),
          ),
        );
    },
    async onResendOtp() {
      const { code, connection } = getState();
      if (connection === InProgress) return;
      const { email } = code;
      // Empties the old transaction id but not the address. Being a new object and not NO_CODE, it
      // leaves the dialog open while the new code is sent.
      change({ code: { ...NO_CODE, email } });
      const sent = await requestEmailOtp(email);
      // A failed sending shows as an error in the dialog and isn't reported. If the dialog was
      // closed meanwhile, sent is undefined and it isn't opened again.
      if (sent) change({ code: { ...sent, email, hasError: !sent.otpTransactionId } });
    },
    onCloseConnectModal() {
      // Makes a code request or submission that is under way late, so that its answer can't open
      // the dialog again.
      startStep();
      change({
        isShowingDisconnectModal: false,
        isConnectingEmail: false,
        code: NO_CODE,
        typeBeingManaged: undefined,
      });
    },
    async onConfirmDisconnection() {
      const { typeBeingManaged: type } = getState();
      if (!type) return;
      // The question closes before the request starts; the channel was read above and is still
      // known.
      change({ isShowingDisconnectModal: false });
      // Without an address, the check for a lost answer only asks whether the channel's identifier
      // is gone.
      const result = await changeConnection(type, false, () => unregisterContact(type));
      if (result && !result.isDone) report(DISCONNECT, false, type);
    },

    otpModalData: {
      isOpen: state.code !== NO_CODE,
      email: state.code.email,
      hasError: state.code.hasError,
    },
    isShowingDisconnectModal: state.isShowingDisconnectModal,
    isConnectingEmail: state.isConnectingEmail,

    hasAdditionalDataFetchError: channels.hasFailed,
    retryAdditionalDataFetch: channels.reload,
    hasConnectionError: state.connection === Failed,
    clearConnectionError() {
      // Only a failure is cleared. Resetting a connection in progress would let a second request
      // start beside it.
      if (getState().connection === Failed) change({ connection: Waiting });
    },
  };
}
