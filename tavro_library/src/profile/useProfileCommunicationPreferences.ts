import { useRef } from 'react';
import {
  type ContactPreference,
  fetchContact,
  generateEmailOtp,
  registerEmailContact,
  registerTwitterContact,
  registerWhatsappContact,
  unregisterContact,
  updateContact,
} from '../foundation/calls/customerManagement';
import { fetchCommunicationChannels } from '../foundation/calls/deliveryContent';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { carryOut, type Change } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  CommunicationPreferencesActionsEnum,
  CommunicationPreferencesActionStatusEnum,
  MediumTypeEnum,
} from '../foundation/values/profile';
import {
  areCardsAlike,
  buildAuthorizationAddress,
  buildCommunicationChannelCards,
  buildContactPreferencesBody,
  type CommunicationChannelCard,
  createCodeVerifier,
  mapChannelCardsToPreferences,
} from './channelCards';
import type { CommunicationPreferencesRecord } from './channelPreferences';
import { getProfileOwner } from './profileOwner';

type Channel = `${MediumTypeEnum}`;
type Cards = readonly CommunicationChannelCard[];

/** How a change of the channels has ended. */
export interface CommunicationPreferencesActionResult {
  /** Not given when order and switches were saved. */
  type?: Channel | undefined;
  action: CommunicationPreferencesActionsEnum;
  actionStatus: CommunicationPreferencesActionStatusEnum;
}

interface CommunicationPreferencesParams extends LoadingCallbacks {
  /** What is stored. The channels of somebody else need a unit of their own. */
  initialData?: CommunicationPreferencesRecord | undefined;
  language: string;
  /** Where the social network leads when its user has answered. */
  redirectUrl: string;
  /** Shows the social network's page. */
  onWindowTransfer: (address: string) => void;
  /** Takes over what is stored now. */
  updateCommunicationPreferences: (record: CommunicationPreferencesRecord) => void;
  onActionFinish: (result: CommunicationPreferencesActionResult) => void;
}

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;
const { CONNECT, DISCONNECT, UPDATE_PREFERENCES } = CommunicationPreferencesActionsEnum;
const { EMAIL, TWITTER, WHATSAPP } = MediumTypeEnum;
const WRONG_CODE = 'APIM-400';
const NO_CODE = { otpTransactionId: '', email: '', hasError: false };
const NONE: Cards = [];

const fetchPreferences = async (ssoId: string): Promise<readonly ContactPreference[]> =>
  (await requireAnswer(fetchContact(ssoId))).contactMedium?.preferences ?? [];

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
  const getRecord = useLatest(initialData);
  /** Closing what asks for an address or a code makes the answer to it late. */
  const askForCode = useNewest();
  const codeVerifier = useRef('');

  const { state, getState, change } = useLiveState(() => ({
    /** Since that load; worth nothing after another one. */
    edited: { loaded: NONE, cards: NONE, saved: NONE },
    save: Waiting,
    connection: Waiting,
    typeBeingManaged: undefined as Channel | undefined,
    code: NO_CODE,
    isShowingDisconnectModal: false,
    isConnectingEmail: false,
  }));

  const load = useSelectionLoad(language, async () =>
    buildCommunicationChannelCards(
      getRecord()?.preferences,
      await requireAnswer(fetchCommunicationChannels(language)),
    ),
  );
  const loaded: Cards = load.result ?? NONE;
  const getLoaded = useLatest(loaded);
  const choose = (newest: Cards, { edited }: typeof state) =>
    edited.loaded === newest ? edited : { loaded: newest, cards: newest, saved: newest };
  const getLists = () => choose(getLoaded(), getState());
  const edit = (lists: { cards?: Cards; saved?: Cards }) =>
    change({ edited: { ...getLists(), ...lists } });
  const { cards, saved } = choose(loaded, state);

  useLoadingCallbacks(
    load.isLoading || state.save === InProgress || state.connection === InProgress,
    loadingCallbacks,
  );

  const report = (action: CommunicationPreferencesActionsEnum, isDone: boolean, type?: Channel) => {
    const { SUCCESS, ERROR } = CommunicationPreferencesActionStatusEnum;
    onActionFinish({ type, action, actionStatus: isDone ? SUCCESS : ERROR });
  };

  /** Keeps these as stored, for the next change of the contact too. */
  const settle = (stored: Cards) => {
    edit({ saved: stored });
    const record = getRecord();
    if (record)
      updateCommunicationPreferences({
        ...record,
        preferences: mapChannelCardsToPreferences(stored),
      });
  };

  const store = async (sent: Cards) => {
    const record = getRecord();
    if (!record) return false;
    const preferences = mapChannelCardsToPreferences(sent);
    const { outcome } = await carryOut({
      id: `contact/${ownerId}/channels/${JSON.stringify(preferences)}`,
      send: () => updateContact(buildContactPreferencesBody(record, preferences)),
      look: async () => {
        const stored = await fetchPreferences(ownerId);
        return (
          preferences.every(({ mediumType, enabled, priority }) =>
            stored.some(
              (other) =>
                other.mediumType === mediumType &&
                other.enabled === enabled &&
                other.priority === priority,
            ),
          ) || undefined
        );
      },
    });
    return outcome === 'done';
  };

  /** The channel is switched on with its connection, and off with its end. */
  const markConnected = async (type: Channel, isConnected: boolean) => {
    const mark = (list: Cards) =>
      list.map((card) =>
        card.type === type ? { ...card, isConnected, isEnabled: isConnected } : card,
      );
    const before = getLists();
    const [marked, stored] = [mark(before.cards), mark(before.saved)];
    edit({ cards: marked });
    // What wasn't saved yet goes along, or it would only look saved.
    const isAllStored = areCardsAlike(marked, stored) || (await store(marked));
    settle(isAllStored ? marked : stored);
  };

  const changeConnection = async (
    type: Channel,
    isConnected: boolean,
    send: Change<{ status: 'Success' }>['send'],
  ) => {
    if (getState().connection === InProgress) return undefined;
    change({ connection: InProgress });
    const result = await carryOut({
      id: `contact/${ownerId}/${type}/${isConnected}`,
      send,
      look: async () => {
        const stored = (await fetchPreferences(ownerId)).find(
          ({ mediumType }) => mediumType === type,
        );
        return Boolean(stored?.identifier) === isConnected
          ? { status: 'Success' as const }
          : undefined;
      },
    });
    const isDone = result.outcome === 'done';
    if (isDone) await markConnected(type, isConnected);
    change({ connection: isDone ? Success : Failed });
    if (isDone) report(isConnected ? CONNECT : DISCONNECT, true, type);
    return {
      isDone,
      isInvalidOtp: result.outcome === 'notDone' && result.refusal?.errorCode === WRONG_CODE,
    };
  };

  const connect = async (type: Channel, send: Change<{ status: 'Success' }>['send']) => {
    const result = await changeConnection(type, true, send);
    if (result && !result.isDone) report(CONNECT, false, type);
    change({ typeBeingManaged: undefined });
  };

  /** Has a code sent to the address; gives nothing when nobody waits for it any more. */
  const requestEmailOtp = async (email: string) => {
    const isAwaited = askForCode();
    change({ connection: InProgress });
    const otpTransactionId = await generateEmailOtp({ email, language }).then(
      (sent) => sent.otpTransactionId,
      () => '',
    );
    change({ connection: otpTransactionId ? Success : Failed });
    return isAwaited() ? { otpTransactionId } : undefined;
  };

  const submitEmail = async (email: string) => {
    if (getState().connection === InProgress) return;
    const sent = await requestEmailOtp(email);
    if (!sent) return;
    const { otpTransactionId } = sent;
    change({
      isConnectingEmail: false,
      typeBeingManaged: undefined,
      code: otpTransactionId ? { otpTransactionId, email, hasError: false } : NO_CODE,
    });
    if (!otpTransactionId) report(CONNECT, false, EMAIL);
  };

  const submitCode = async (otp: string) => {
    const code = { ...getState().code, hasError: false };
    change({ code });
    const result = await changeConnection(EMAIL, true, () =>
      registerEmailContact(otp, code.otpTransactionId, getLists().cards),
    );
    if (!result) return;
    change({ code: result.isInvalidOtp ? { ...code, hasError: true } : NO_CODE });
    if (!result.isDone && !result.isInvalidOtp) report(CONNECT, false, EMAIL);
  };

  return {
    communicationPreferences: cards,
    isSaveEnabled: !areCardsAlike(cards, saved),
    /** Only the customer's own can be: a registration doesn't say whose it is. */
    canChangeConnections: ownerId === session.SSOId,

    onToggleSwitch: (type: Channel, isEnabled: boolean) =>
      edit({
        cards: getLists().cards.map((card) => (card.type === type ? { ...card, isEnabled } : card)),
      }),
    onChangeCardOrder(type: Channel, targetIndex: number) {
      const { cards: before } = getLists();
      const moved = before.filter((card) => card.type === type);
      const others = before.filter((card) => card.type !== type);
      edit({ cards: [...others.slice(0, targetIndex), ...moved, ...others.slice(targetIndex)] });
    },
    async onSaveChanges() {
      const { cards: sent } = getLists();
      if (!getRecord() || getState().save === InProgress) return;
      change({ save: InProgress });
      const isStored = await store(sent);
      if (isStored) settle(sent);
      change({ save: isStored ? Success : Failed });
      report(UPDATE_PREFERENCES, isStored);
    },

    typeBeingManaged: state.typeBeingManaged,
    async onPressConnectButton(type: Channel, isConnected: boolean) {
      change({ typeBeingManaged: type });
      if (isConnected) change({ isShowingDisconnectModal: true });
      else if (type === EMAIL) change({ isConnectingEmail: true });
      else if (type === WHATSAPP)
        await connect(type, () => registerWhatsappContact(language, getLists().cards));
      else if (type === TWITTER) {
        codeVerifier.current = createCodeVerifier();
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
      if (otp) await submitCode(otp);
      else if (email) await submitEmail(email);
      else if (twitterAuthCode)
        await connect(TWITTER, () =>
          registerTwitterContact(
            twitterAuthCode,
            redirectUrl,
            codeVerifier.current,
            getLists().cards,
          ),
        );
    },
    async onResendOtp() {
      const { email } = getState().code;
      change({ code: { ...NO_CODE, email } });
      const sent = await requestEmailOtp(email);
      if (sent) change({ code: { ...sent, email, hasError: !sent.otpTransactionId } });
    },
    onCloseConnectModal() {
      askForCode();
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
      change({ isShowingDisconnectModal: false });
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

    hasAdditionalDataFetchError: load.hasFailed,
    retryAdditionalDataFetch: load.reload,
    hasConnectionError: state.connection === Failed,
    clearConnectionError() {
      if (getState().connection === Failed) change({ connection: Waiting });
    },
  };
}
