/*
 * Lists, adds, changes and removes the saved cards of an account. The account is found through the
 * caller's line, and a card id in the path only finds cards of that account. Adding and changing
 * first set the flags of the card itself and then call takeOver, which adjusts the other cards of
 * the account to it.
 */
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { findCardBrand } from 'tavro_library';
import { lineByNumber } from '../model';
import type { SavedCard } from '../records/payments';
import { refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, type World } from '../world';

/**
 * All is optional because adding and changing share this shape. A missing flag means false for a
 * new card and no change for a saved one.
 */
interface SentCard {
  preferred?: boolean;
  autoPay?: boolean;
  notify?: boolean;
  details?: { token?: string; cardNumber?: string; expirationDate?: string; nameOnCard?: string };
}

const record = (card: SavedCard) => ({
  id: card.id,
  '@type': 'CC',
  preferred: card.isPreferred,
  autoPay: card.paysAutomatically,
  notify: card.notifies,
  used: card.wasUsed,
  details: {
    cardNumber: card.maskedNumber,
    expirationDate: card.expiresAt,
    nameOnCard: card.owner,
    brand: card.brand,
    token: card.gatewayToken,
  },
});

/** The cards that accounts have saved. */
export const paymentMethodServices = (world: World) => {
  const accountOf = (c: Context) =>
    lineByNumber(world.model, callerOf(world, c).msisdn)?.accountId ?? '';

  // A card of another account is refused as unknown, just like one that doesn't exist.
  const findCard = (c: Context) => {
    const accountId = accountOf(c);
    const id = c.req.param('id');
    return (
      world.model.savedCards.find((card) => card.accountId === accountId && card.id === id) ??
      refuseUnknown('Payment method')
    );
  };

  /** One card of an account is the preferred one, and one pays plans: it takes over from the last. */
  const takeOver = (chosen: SavedCard) => {
    for (const card of world.model.savedCards) {
      if (card === chosen || card.accountId !== chosen.accountId) continue;
      // The flag of another card is cleared only when the chosen card has it. If the chosen one
      // gives it up, the others keep what they had, so no card takes its place.
      card.isPreferred &&= !chosen.isPreferred;
      card.paysAutomatically &&= !chosen.paysAutomatically;
    }
  };

  return new Hono()
    .get('/paymentMethods', (c) => {
      const accountId = accountOf(c);
      // The account in the query has to be the caller's own. Another one gives an empty list, not
      // an error.
      return c.json(
        world.model.savedCards
          .filter((card) => card.accountId === accountId && accountId === c.req.query('accountId'))
          .map(record),
      );
    })
    .post('/paymentMethods', async (c) => {
      const accountId = accountOf(c);
      const sent = await c.req.json<SentCard>();
      const { preferred = false, autoPay = false, notify = false, details = {} } = sent;
      const { token, cardNumber, expirationDate = '', nameOnCard = '' } = details;
      if (!token || !cardNumber) return refuseMissing(['details.token', 'details.cardNumber']);
      const card: SavedCard = {
        id: `CARD-${randomUUID().slice(0, 8).toUpperCase()}`,
        accountId,
        gatewayToken: token,
        brand: brandOf(cardNumber),
        maskedNumber: cardNumber,
        expiresAt: expirationDate,
        owner: nameOnCard,
        isPreferred: preferred,
        paysAutomatically: autoPay,
        notifies: notify,
        wasUsed: false,
      };
      world.model.savedCards.push(card);
      // Needs the very object that was pushed: takeOver skips the chosen card by identity, and a
      // copy would make the new card lose its own flags.
      takeOver(card);
      return c.json(record(card), 201);
    })
    .patch('/paymentMethods/:id', async (c) => {
      const card = findCard(c);
      const { preferred, autoPay, notify } = await c.req.json<SentCard>();
      // With ?? only a missing field keeps the old value, so a false that is sent does switch the
      // flag off.
      card.isPreferred = preferred ?? card.isPreferred;
      card.paysAutomatically = autoPay ?? card.paysAutomatically;
      card.notifies = notify ?? card.notifies;
      takeOver(card);
      return c.json(record(card));
    })
    .delete('/paymentMethods/:id', (c) => {
      const { savedCards } = world.model;
      // findCard refuses an unknown card before splice runs. This matters because an index of -1
      // would remove the last card of the list.
      savedCards.splice(savedCards.indexOf(findCard(c)), 1);
      return c.json({});
    });
};

/** As far as the digits that a masked number begins with tell. */
export const brandOf = (cardNumber: string) => findCardBrand(cardNumber)?.name ?? '';
