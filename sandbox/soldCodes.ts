import { randomInt } from 'node:crypto';
import type { ServerCartItem } from 'tavro_library';
import { characteristicOf } from './carts';
import { findOffer } from './catalogue';
import { partsOf } from './checkout/basketContents';
import type { Cart } from './records/carts';
import type { InboxMessage } from './records/messages';
import type { Model } from './records/model';
import type { Change, Order } from './records/orders';
import type { Offer } from './records/shop';
import { RECHARGE_CARD } from './seed/shop/cards';

type SoldCode = Extract<Change, { kind: 'code' }>;

const VOUCHER_DIGITS = 14;
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

const pick = (characters: string, count: number) =>
  Array.from({ length: count }, () => characters.charAt(randomInt(characters.length))).join('');

const isVoucher = ({ varietyOf }: Offer) => varietyOf === RECHARGE_CARD;

/** What is bought for its code: a card, or what a partner gives for points. */
const isCode = ({ kind }: Offer) => kind === 'CARDSNCODES' || kind === 'REWARD';

const findCodeOffer = (item: ServerCartItem) => partsOf(item).findLast(isCode);

/** The code of an item, for whoever has that number. */
export const sellCode = (
  { type }: Pick<Cart, 'type'>,
  item: ServerCartItem,
  msisdn?: string,
): SoldCode | undefined => {
  const offer = findCodeOffer(item);
  if (!offer) return undefined;
  const code = isVoucher(offer)
    ? pick('0123456789', VOUCHER_DIGITS)
    : [4, 4, 4].map((count) => pick(LETTERS, count)).join('-');
  const words = characteristicOf(item, 'giftShopMessage') ?? '';
  const gift = type === 'gift' ? { words } : undefined;
  return { kind: 'code', itemId: item.id ?? '', offerId: offer.id, code, msisdn, gift };
};

const messageOf = ({ offerId, code, gift }: SoldCode): InboxMessage['body'] => {
  const { title, variants } = findOffer(offerId) ?? {};
  // Cards of several values have one name.
  const value = variants?.options.find(
    (option) => 'offerId' in option && option.offerId === offerId,
  )?.label;
  const en = [title?.en, value?.en].filter(Boolean).join(', ');
  const ar = [title?.ar, value?.ar].filter(Boolean).join('، ');
  return {
    title: gift ? { en: `A gift for you: ${en}`, ar: `هدية لك: ${ar}` } : { en, ar },
    smallDescription: { en: `Your code is ${code}.`, ar: `رمزك هو ${code}.` },
    description: gift && { en: gift.words, ar: gift.words },
  };
};

/** From now on the code works; whoever gets it reads it among the messages. */
export const handOverCode = (model: Model, sold: SoldCode, moment: string) => {
  const { offerId, code, msisdn } = sold;
  const offer = findOffer(offerId);
  if (offer && isVoucher(offer)) model.vouchers.push({ code, value: offer.price, isUsed: false });
  if (msisdn)
    model.messages.push({
      id: `MSG-${code}`,
      msisdn,
      category: 'Notifications',
      state: 'unread',
      createdAt: moment,
      endsAt: moment,
      characteristics: [],
      body: messageOf(sold),
    });
};

/** What the order of an item tells its buyer, once it is carried out; gifts are read by who gets them. */
export const findBoughtCode = (
  { completesAt, hasBegun, abortedAt, changes }: Order,
  itemId?: string,
) =>
  (completesAt && !hasBegun) || abortedAt
    ? undefined
    : changes.find(
        (change): change is SoldCode =>
          change.kind === 'code' && change.itemId === itemId && !change.gift,
      )?.code;
