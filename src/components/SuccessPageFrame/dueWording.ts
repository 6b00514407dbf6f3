import { isPaidAtDoor, type ClientBasket } from 'tavro_library';

/** For the texts of an order: chooses those for one that is still to be paid, at the door. */
export const getDueWording = (basket: ClientBasket) => ({
  context: isPaidAtDoor(basket) ? 'due' : undefined,
});
