import { carryOut, type Change } from './carryOut';

interface Creation<Data, Item> extends Pick<Change<Data>, 'id' | 'send'> {
  /** What is there, this one too once it is made. */
  list: () => Promise<readonly Item[]>;
  /** The same as it was loaded before, which spares a call. */
  held?: readonly Item[];
  /** Others may be alike; only one that is new is this one. */
  isAlike: (item: Item) => boolean;
}

/**
 * `carryOut` for what joins others in a list: a complaint, a card, an address. After a lost answer it is
 * found among those that weren't there before, and gives its entry of the list. Where these couldn't be
 * loaded, another try takes one that is alike for it: it says the same, and nobody wants it there twice.
 */
export const createOnce = <Data, Item extends { id: string }>({
  id,
  send,
  list,
  held,
  isAlike,
}: Creation<Data, Item>) =>
  carryOut<Data | Item, readonly string[]>({
    id,
    note: async () => (held ?? (await list())).map((item) => item.id),
    send,
    look: async (before = []) =>
      (await list()).find((item) => !before.includes(item.id) && isAlike(item)),
  });
