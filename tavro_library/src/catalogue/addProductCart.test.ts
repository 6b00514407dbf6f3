/*
 * Builds carts from one that already holds reward R1 and checks which reward ids come out, with
 * rewards switched on and off.
 */
import { emptyUserSession } from '../foundation/session/userSession';
import { BasketProductType } from '../foundation/values/basket';
import { buildAddProductCart } from './addProductCart';

const add = (rewardId: string, areRewardsEnabled = true) =>
  buildAddProductCart(
    {
      productId: 'A',
      type: BasketProductType.PRODUCT,
      productPriceType: 'MONTHLY',
      productContent: { renditions: [] },
      rewardId,
    },
    emptyUserSession,
    { id: 'C1', cartItem: [{ id: '1' }], reward: [{ id: 'R1', type: 'gamification' }] },
    'basket',
    areRewardsEnabled,
  );

test('a second reward does not take the place of the first', async () => {
  const listRewards = async (...given: Parameters<typeof add>) =>
    (await add(...given)).reward?.map(({ id }) => id);
  expect(await listRewards('R2')).toEqual(['R1', 'R2']);
  // The same reward again replaces its earlier entry, so the list doesn't grow.
  expect(await listRewards('R1')).toEqual(['R1']);
  // With rewards off the cart is built without a reward list, so R1 isn't repeated either.
  expect(await listRewards('R2', false)).toBeUndefined();
});
