/*
 * Deals with phone numbers and SIM cards: it lists and reserves free numbers, tells which order
 * brings a SIM, and takes up cards from shops. The type in the query decides what "/resource/:id"
 * does with its id. A SIM is found through the line changes of the orders, while a shop's card
 * must not yet belong to a line or to an order under way. Numbers and cards are kept for the
 * holder that the request stands for.
 */
import { Hono } from 'hono';
import type { SimResource } from 'tavro_library';
import { money } from '../cartPrices';
import { findOffer } from '../catalogue';
import { holderOf, listFreeNumbers, reserveNumber } from '../numbers';
import type { Model } from '../records/model';
import type { Change } from '../records/orders';
import { isUnderWay } from '../orders';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import type { World } from '../world';

/** The cards that lie in shops have these serial numbers. */
const OWN_CARD = /^8996600\d{12}$/;

/** A SIM with the order that brings it. */
const findSim = (
  { orders }: Model,
  iccid: string,
  deliveryOrderId?: string,
): SimResource | undefined => {
  // The first order with a line change for this card wins; a delivery order id, if given, limits
  // the search to that order.
  for (const order of orders) {
    if (deliveryOrderId && order.id !== deliveryOrderId) continue;
    const change = order.changes.find(
      (each): each is Extract<Change, { kind: 'line' }> =>
        each.kind === 'line' && each.line.iccid === iccid,
    );
    if (!change) continue;
    const { line, person } = change;
    // Product and price come from the order's first item alone, which is why the order item's id
    // ends in "-1". An offer that isn't found leaves the name out and gives a price of 0.
    const [item] = order.items;
    const offer = findOffer(item?.offerId ?? '');
    return {
      phoneNumber: line.msisdn,
      iccid,
      imsi: line.imsi,
      orderType: order.attributes.orderType,
      productDetails: [
        {
          product: {
            id: item?.offerId ?? '',
            name: offer?.title.en,
            productOrderItem: [{ productOrderId: order.id, orderItemId: `${order.id}-1` }],
          },
          itemPrice: [{ id: 'unitPrice', price: money(offer?.price ?? 0) }],
        },
      ],
      contactMedium: [
        {
          mediumType: 'personal_address',
          mediumCharacteristic: {
            recipientId: person.identity.id,
            recipientIdType: person.identity.type,
            birthdate: person.birthDate,
          },
        },
      ],
    };
  }
  return undefined;
};

/** Of a link, which is good only as it was sent. */
const refuseLink = () =>
  refuse(400, {
    errorCode: '400',
    errorMessage: 'The SIM belongs to no such order',
    referenceError: 'APIM-40000',
  });

/**
 * Compares only what the request brought, so a caller who sends neither number passes. One
 * mismatch is enough to refuse.
 */
const checkCustomer = (sim: SimResource, idNumber?: string, contactNumber?: string) => {
  const customer = sim.contactMedium?.[0]?.mediumCharacteristic;
  if (
    (idNumber && idNumber !== customer?.recipientId) ||
    (contactNumber && contactNumber !== sim.phoneNumber)
  )
    refuse(400, {
      errorCode: '400',
      errorMessage: 'The SIM was sent to somebody else',
      referenceError: 'APIM-40005',
    });
};

export const resourceServices = (world: World) =>
  new Hono()
    .get('/resource', (c) => {
      const { type, category, pattern = '' } = c.req.query();
      if (type !== 'msisdn' || !category) return refuseMissing(['type', 'category']);
      // Missing or unreadable values become NaN and fall back below to page 0 and size 25, as does
      // a size of 0. Pages count from 0: page 2 of size 10 starts at 20.
      const [page, size] = [c.req.query('page'), c.req.query('size')].map(Number);
      const start = (page || 0) * (size || 25);
      const numbers = listFreeNumbers(world, category, pattern);
      const content = numbers.slice(start, start + (size || 25));
      // With 30 numbers, page 1 of 25 starts at 25 and holds 5; 25 + 5 reaches 30, so it is the
      // last.
      return c.json({
        content: content.map(({ msisdn, inventoryGroup }) => ({
          id: msisdn,
          category: inventoryGroup,
          type: 'msisdn',
        })),
        last: start + content.length >= numbers.length,
        empty: content.length === 0,
      });
    })

    .post('/resource', async (c) => {
      const { id, action } = await c.req.json<{ id?: string; action?: string }>();
      if (!id || action !== 'reserve') return refuseMissing(['id', 'action']);
      reserveNumber(world, holderOf(world, c), id);
      return c.json({});
    })

    .get('/resource/:id', (c) => {
      const { model } = world;
      const id = c.req.param('id');
      const { type, deliveryOrderId, idNumber, contactNumber } = c.req.query();
      if (type === 'ICCID') {
        const sim = findSim(model, id, deliveryOrderId);
        // With a delivery order id the request came by a link, and a miss gets the link's own
        // refusal.
        if (!sim) return deliveryOrderId ? refuseLink() : refuseUnknown('SIM');
        checkCustomer(sim, idNumber, contactNumber);
        return c.json(sim);
      }
      if (type !== 'offlineSim') return refuseMissing(['type']);
      const isTaken =
        model.lines.some(({ iccid }) => iccid === id) ||
        isUnderWay(model, (change) => change.kind === 'line' && change.line.iccid === id);
      // The serial number has 19 digits: the 7 fixed ones and 12 more. A taken card is answered
      // like one that doesn't exist.
      if (!OWN_CARD.test(id) || isTaken) return refuseUnknown('SIM card');
      // This GET changes the model: it notes the card for its holder, so it has to follow the
      // checks.
      model.cardsAtHand.push({ iccid: id, holder: holderOf(world, c) });
      return c.json({ id });
    });
