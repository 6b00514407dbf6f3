import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { lineByNumber } from '../model';
import type { SavedCard } from '../records/payments';
import { refuseMissing } from '../refusal';
import { callerOf, type World } from '../world';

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
  notify: false,
  used: true,
  details: {
    cardNumber: card.maskedNumber,
    expirationDate: card.expiresAt,
    nameOnCard: card.owner,
    brand: card.brand,
    token: card.gatewayToken,
  },
});

/** The cards that accounts have saved. */
export const paymentMethodServices = (world: World) =>
  new Hono()
    .get('/paymentMethods', (c) => {
      const accountId = lineByNumber(world.model, callerOf(world, c).msisdn)?.accountId;
      return c.json(
        world.model.savedCards
          .filter((card) => card.accountId === accountId && accountId === c.req.query('accountId'))
          .map(record),
      );
    })
    .post('/paymentMethods', async (c) => {
      const accountId = lineByNumber(world.model, callerOf(world, c).msisdn)?.accountId ?? '';
      const { preferred = false, autoPay = false, details = {} } = await c.req.json<SentCard>();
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
      };
      world.model.savedCards.push(card);
      return c.json(record(card), 201);
    });

export const brandOf = (cardNumber: string) => (cardNumber.startsWith('4') ? 'Visa' : 'Mastercard');
