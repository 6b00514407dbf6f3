import { useState } from 'react';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import { useIsOrdered } from '../foundation/holders/orderRecords';

/**
 * The basket of a checkout. Once it is ordered the shop lets go of it; here it stays in view until there
 * is another one.
 */
export function useBought(given: ClientBasket): ClientBasket {
  const [bought, setBought] = useState(given);
  const isOrdered = useIsOrdered(bought.id);
  const basket = isOrdered && !given.id ? bought : given;
  if (basket !== bought) setBought(basket);
  return basket;
}
