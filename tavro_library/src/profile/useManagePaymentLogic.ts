/*
 * Loads the saved cards of the account, gives each its payment options, and carries out two
 * changes: turning a switch and removing a card. Both changes go through carryOut with a request
 * to send and a look that reads the stored cards afresh, and both reload the list once they are
 * done. Their progress sits in one live state, which the handlers consult before they start, so
 * that one change keeps the other from beginning. The result of a switch is shown only on the list
 * it was made on.
 */
import { buildPaymentOptionToggle } from '../checkout/payments/savedCardRecords';
import { mapSavedCards } from '../checkout/savedCards';
import {
  deletePaymentMethod,
  fetchSavedPaymentMethods,
  patchPaymentMethod,
  type SavedCardChange,
  type SavedPaymentMethod,
} from '../foundation/calls/paymentMethods';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { carryOut } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ManagePaymentOptionsId } from '../foundation/values/payments';
import { listPaymentOptions, type ManagedSavedCard } from './cardOptions';

export interface ManagePaymentParams extends LoadingCallbacks {
  /** Empty for none. The first card, when not given or when there is no such card. */
  selectedCardId?: string | undefined;
  translator: Translate;
}

type Methods = readonly SavedPaymentMethod[];

/** The last change of a switch. */
interface OptionChange {
  /**
   * Card and option together name the one switch that shows the status.
   */
  cardId: string;
  optionId: ManagePaymentOptionsId;
  status: RequestStatusEnum;
  /** The list that it belongs to; another one is a new beginning. */
  methods: Methods;
}

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

/**
 * An answer without a list counts as no cards.
 */
const fetchMethods = async (accountId: string): Promise<Methods> =>
  (await requireAnswer(fetchSavedPaymentMethods(accountId))) ?? [];

/**
 * Compares just the fields of the update, and reads a missing field as false: an update that turns
 * a field off matches a card that lacks the field. A card that isn't found matches nothing.
 */
const isStoredAs = (method: SavedPaymentMethod | undefined, update: SavedCardChange) =>
  method !== undefined &&
  Object.entries(update).every(
    ([field, value]) => Boolean(method[field as keyof SavedCardChange]) === value,
  );

/** The cards that the account keeps, what they may be used for, and their removal. */
export function useManagePaymentLogic({
  selectedCardId,
  translator,
  ...loadingCallbacks
}: ManagePaymentParams) {
  const { accountId } = useSession().session;
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { state, getState, change } = useLiveState(() => ({
    removal: Waiting,
    option: undefined as OptionChange | undefined,
  }));

  // An empty account id becomes undefined, so that it isn't used as a key.
  const { result, status, hasFailed, isLoading, reload } = useSelectionLoad(
    accountId || undefined,
    () => fetchMethods(accountId),
  );
  useLoadingCallbacks(isLoading, loadingCallbacks);
  useLoadingCallbacks(state.removal === InProgress, {
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });

  // While a load runs or after it fails there is no list, so no card can be selected or changed.
  const methods = status === Success ? result : undefined;
  // Compared by identity: once a reload brings a new array, the old status no longer applies and
  // the options show what was stored.
  const changed = state.option?.methods === methods ? state.option : undefined;
  const availableCards = mapSavedCards(methods ?? []).map((card): ManagedSavedCard => ({
    ...card,
    options: listPaymentOptions(card, translator).map((option) =>
      changed?.cardId === card.id && changed.optionId === option.id
        ? { ...option, status: changed.status }
        : option,
    ),
  }));
  // An empty text selects nothing, while undefined or an unknown id falls back to the first card.
  // With no cards this is undefined too.
  const selectedCard =
    selectedCardId === ''
      ? undefined
      : (availableCards.find(({ id }) => id === selectedCardId) ?? availableCards[0]);

  // Reads the live state rather than the rendered one, so a handler from an earlier render also
  // sees a change that has begun since.
  const isChanging = () =>
    getState().removal === InProgress || getState().option?.status === InProgress;

  return {
    /** The preferred card first; none while they load. */
    availableCards,
    selectedCard,
    isLoading,
    isUpdateInProgress: changed?.status === InProgress,
    hasError: hasFailed || state.removal === Failed,
    reload() {
      // A failed removal is part of hasError and would keep it true even after the cards load
      // well.
      if (getState().removal === Failed) change({ removal: Waiting });
      reload();
    },

    /**
     * Changes a switch of the selected card, and says whether that has failed. The callback hears of a
     * new default card.
     */
    async onToggleClick(optionId: ManagePaymentOptionsId, onNewDefault?: () => void) {
      // False means that nothing failed, which also holds when nothing was started.
      if (!selectedCard || !methods || isChanging()) return false;
      const { id: cardId } = selectedCard;
      const started = { cardId, optionId, methods };
      change({ option: { ...started, status: InProgress } });
      const update = buildPaymentOptionToggle(optionId, selectedCard);
      // The update is part of the id, so turning a switch on and turning it off are different
      // operations.
      const { outcome } = await carryOut({
        id: `card/${cardId}/${JSON.stringify(update)}`,
        send: () => patchPaymentMethod(cardId, update),
        // Gives true once the card is stored as asked, and otherwise undefined instead of false.
        look: async () => {
          const stored = (await fetchMethods(accountId)).find(({ id }) => id === cardId);
          return isStoredAs(stored, update) || undefined;
        },
      });
      change({ option: { ...started, status: outcome === 'done' ? Success : Failed } });
      if (outcome !== 'done') return true;
      if (optionId === ManagePaymentOptionsId.DEFAULT) onNewDefault?.();
      reload();
      return false;
    },

    /** Removes the selected card, and says whether that has failed. */
    async onRemoveCard(onRemoved?: () => void) {
      if (!selectedCard || isChanging()) return false;
      const { id: cardId } = selectedCard;
      change({ removal: InProgress });
      // The look counts the card as gone when no stored card has its id; an empty list passes as
      // well, which covers removing the last card.
      const { outcome } = await carryOut({
        id: `card/${cardId}/gone`,
        send: () => deletePaymentMethod(cardId),
        look: async () =>
          (await fetchMethods(accountId)).every(({ id }) => id !== cardId) || undefined,
      });
      change({ removal: outcome === 'done' ? Success : Failed });
      if (outcome !== 'done') return true;
      // The callback runs before the reload starts, while this render's list still holds the
      // removed card.
      onRemoved?.();
      reload();
      return false;
    },
  };
}
