/** Nothing when the cart has no such item; every item it has must have a price. */
export function getCartItemPrice<Price>(
  cartItems: readonly { id?: string; price?: Price }[] | undefined,
  itemId: string,
) {
  const item = cartItems?.find(({ id }) => id === itemId);
  if (item && !item.price) {
    throw new Error('Invalid response, card item does not have price field');
  }
  return item?.price;
}
