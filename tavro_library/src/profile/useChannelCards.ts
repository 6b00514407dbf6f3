/*
 * Loads the customer's communication channels as cards, lets them be switched and reordered on the
 * screen, and stores them in the contact. The state holds three lists: the load that the edits
 * belong to, the cards as edited, and the cards as last saved. Edits touch only the cards; a
 * successful store copies them to the saved list and hands the updated record to `onStored`. The
 * callbacks read the lists and the record through getters, so that a step after an `await` doesn't
 * work with the values of an old render.
 */
import {
  type ContactPreference,
  fetchContact,
  updateContact,
} from '../foundation/calls/customerManagement';
import { fetchCommunicationChannels } from '../foundation/calls/deliveryContent';
import { carryOut } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useLatest, useLiveState } from '../foundation/useLiveState';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  areCardsAlike,
  buildCommunicationChannelCards,
  buildContactPreferencesBody,
  type CommunicationChannelCard,
  mapChannelCardsToPreferences,
} from './channelCards';
import type { CommunicationPreferencesRecord } from './channelPreferences';

type Cards = readonly CommunicationChannelCard[];

/**
 * One shared empty list, because `choose` compares lists by identity. A new `[]` on each render
 * would look like another load and discard the edits.
 */
const NONE: Cards = [];

export const fetchPreferences = async (ssoId: string): Promise<readonly ContactPreference[]> =>
  (await requireAnswer(fetchContact(ssoId))).contactMedium?.preferences ?? [];

/** The customer's channels in their order, as they are shown and as they are stored. */
export function useChannelCards({
  ownerId,
  language,
  stored: storedRecord,
  onStored,
}: {
  ownerId: string;
  language: string;
  stored: CommunicationPreferencesRecord | undefined;
  onStored: (record: CommunicationPreferencesRecord) => void;
}) {
  const getRecord = useLatest(storedRecord);
  // Only the language is given as the selection; the stored preferences are read at the moment the
  // loader runs.
  const { hasFailed, isLoading, reload, result } = useSelectionLoad(language, async () =>
    buildCommunicationChannelCards(
      getRecord()?.preferences,
      await requireAnswer(fetchCommunicationChannels(language)),
    ),
  );
  const loaded: Cards = result ?? NONE;
  const getLoaded = useLatest(loaded);

  /** Since that load; worth nothing after another one. */
  const { state, getState, change } = useLiveState(() => ({
    loaded: NONE,
    cards: NONE,
    saved: NONE,
  }));
  // Edits hold only for the list they were made on. When the newest load is another array, even
  // one with equal contents, both the cards and the saved list start again from it.
  const choose = (newest: Cards, edited: typeof state) =>
    edited.loaded === newest ? edited : { loaded: newest, cards: newest, saved: newest };
  const getLists = () => choose(getLoaded(), getState());
  // Goes through `getLists`, so the first edit after a load also writes that load into the state
  // and ties the edit to it.
  const edit = (lists: { cards?: Cards; saved?: Cards }) => change({ ...getLists(), ...lists });
  const { cards, saved } = choose(loaded, state);

  /** Keeps these as stored, for the next change of the contact too. */
  const settle = (stored: Cards) => {
    edit({ saved: stored });
    const record = getRecord();
    if (record) onStored({ ...record, preferences: mapChannelCardsToPreferences(stored) });
  };

  const send = async (sent: Cards) => {
    const record = getRecord();
    if (!record) return false;
    const preferences = mapChannelCardsToPreferences(sent);
    // The id holds the owner and the whole set of preferences, so another order or another switch
    // is another operation, while repeating the same one keeps its id.
    const { outcome } = await carryOut({
      id: `contact/${ownerId}/channels/${JSON.stringify(preferences)}`,
      send: () => updateContact(buildContactPreferencesBody(record, preferences)),
      // Reads the contact back and answers true only if each preference sent is stored with the
      // same switch and priority. Others that are stored don't matter. A mismatch gives undefined,
      // not false.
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

  return {
    cards,
    getCards: () => getLists().cards,
    isChanged: !areCardsAlike(cards, saved),
    isLoading,
    hasFailed,
    reload,

    toggle: (type: CommunicationChannelCard['type'], isEnabled: boolean) =>
      edit({
        cards: getLists().cards.map((card) => (card.type === type ? { ...card, isEnabled } : card)),
      }),

    // The card is taken out before the index is applied, so `targetIndex` counts among the other
    // cards: moving A to 2 in A, B, C splits B, C after its second card and gives B, C, A.
    move(type: CommunicationChannelCard['type'], targetIndex: number) {
      const { cards: before } = getLists();
      const moved = before.filter((card) => card.type === type);
      const others = before.filter((card) => card.type !== type);
      edit({ cards: [...others.slice(0, targetIndex), ...moved, ...others.slice(targetIndex)] });
    },

    /** Nothing can be stored before it is known what is. */
    canStore: () => getRecord() !== undefined,
    /** Tells whether it went well. */
    async store() {
      // Taken before the wait, so that exactly what was sent is marked as saved. A card switched
      // in the meantime stays in `cards` and still counts as changed.
      const { cards: sent } = getLists();
      const isStored = await send(sent);
      if (isStored) settle(sent);
      return isStored;
    },

    /** The channel is switched on with its connection, and off with its end. */
    async markConnected(type: CommunicationChannelCard['type'], isConnected: boolean) {
      // Marks the edited and the saved list alike, since a connection by itself is not an unsaved
      // edit.
      const mark = (list: Cards) =>
        list.map((card) =>
          card.type === type ? { ...card, isConnected, isEnabled: isConnected } : card,
        );
      const before = getLists();
      const [marked, stored] = [mark(before.cards), mark(before.saved)];
      edit({ cards: marked });
      // What wasn't saved yet goes along, or it would only look saved.
      const isAllStored = areCardsAlike(marked, stored) || (await send(marked));
      // If sending fails, only the connection is settled, on the saved list. The other edits stay
      // on the screen and `isChanged` still reports them.
      settle(isAllStored ? marked : stored);
    },
  };
}
