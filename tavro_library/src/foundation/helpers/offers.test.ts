/*
 * Pins how an offer's characteristics are read, told apart by name.
 */
import { getRedirectUrl, hasProductTag, isGiftShopOffer } from './offers';

const offer = {
  prodSpecCharValueUse: [
    { name: 'productTag', productSpecCharacteristicValue: [{ value: 'New' }, { value: 'Points' }] },
    { name: 'giftShop', productSpecCharacteristicValue: [{ value: 'true' }] },
    { name: 'redirectUrl' },
  ],
};

test('reads what an offer says of itself, and leaves open what it does not say', () => {
  // A tag must equal a whole value: 'Point' is only part of 'Points'.
  expect([hasProductTag(offer, 'Points'), hasProductTag(offer, 'Point')]).toEqual([true, false]);
  expect([isGiftShopOffer(offer), isGiftShopOffer({})]).toEqual([true, undefined]);
  // The characteristic without values and the missing offer both give undefined.
  expect([getRedirectUrl(offer), getRedirectUrl()]).toEqual([undefined, undefined]);
});
