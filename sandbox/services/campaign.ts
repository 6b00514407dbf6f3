/*
 * Serves the loyalty programme and the list of games to the person who calls. The account routes
 * look the member up by number at the current moment, then give the points or the past movements,
 * and joining writes a membership for the caller's own number. The type parameter has to name the
 * expected operation for movements and for joining. The games route only checks the request and
 * maps the seeded list.
 */
import { Hono } from 'hono';
import { findMember, join, movementsOf, pointsOf } from '../loyalty';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { games } from '../seed/games';
import { callerOf, numberAskedFor, type World } from '../world';

type JoinRequest = { phoneNumber?: string; relatedEntity?: { '@type': string; id: string }[] };
type GamesRequest = { keyword?: string; queryParams?: { key: string; keyType: string }[] };

export const campaignServices = (world: World) =>
  new Hono()
    .get('/loyaltyAccount/:msisdn', (c) => {
      const { msisdn } = callerOf(world, c);
      const member = findMember(world.model, msisdn, world.clock.now());
      // Somebody else's number gets the same refusal as a caller who is no member, so the answer
      // doesn't tell the two apart.
      if (!member || msisdn !== c.req.param('msisdn')) return refuseUnknown('Loyalty account');
      const entries = {
        loyaltyId: member.memberId,
        loyaltyStatus: 'Active',
        balanceRewardPoints: String(pointsOf(world.model, member)),
        expiringRewardPoints: '0',
      };
      return c.json({
        relatedEntity: Object.entries(entries).map(([type, id]) => ({ '@type': type, id })),
      });
    })

    .get('/loyaltyAccount', (c) => {
      if (c.req.query('type') !== 'mirelTransactions') return refuseMissing(['type']);
      const msisdn = numberAskedFor(world, c);
      const member =
        findMember(world.model, msisdn, world.clock.now()) ?? refuseUnknown('Loyalty account');
      // The sign of the points becomes the type and the quantity has none: -50 is a redemption of
      // 50. Zero would count as a redemption too.
      return c.json(
        movementsOf(world.model, member).map(({ id, at, points, code, offerId, partner }) => ({
          id,
          transactionCode: code,
          type: points > 0 ? 'accrual' : 'redemption',
          orderDate: at,
          loyaltyProgramProduct: {
            productOffering: offerId && { id: offerId },
            quantity: { value: Math.abs(points) },
          },
          relatedParty: partner && [{ name: partner.name, branchId: partner.branch }],
        })),
      );
    })

    .post('/loyaltyAccount', async (c) => {
      const { msisdn } = callerOf(world, c);
      const { phoneNumber, relatedEntity } = await c.req.json<JoinRequest>();
      // The language must be there for the call to pass, but it isn't handed on to join.
      const language = relatedEntity?.find((entity) => entity['@type'] === 'lang')?.id;
      if (c.req.query('type') !== 'mirelEnroll') return refuseMissing(['type']);
      if (phoneNumber !== msisdn || !language) return refuseMissing(['phoneNumber', 'lang']);
      // Every check stands before this line, so a refused request creates no membership.
      join(world.model, msisdn, world.clock.now());
      return c.body(null, 204);
    })

    .post('/games', async (c) => {
      const { msisdn } = callerOf(world, c);
      if (!c.req.header('entityId') || !c.req.header('version'))
        return refuse(400, {
          errorCode: 'APIM-40000',
          errorMessage: 'entityId or version missing',
        });
      const { queryParams } = await c.req.json<GamesRequest>();
      const number = queryParams?.find(({ keyType }) => keyType === 'Msisdn')?.key;
      // A wrong or missing number is told in respDesc with status 200, unlike the missing headers
      // above, so clients have to read the text.
      if (number !== msisdn) return c.json({ respDesc: 'Msisdn not valid' });
      return c.json({
        respDesc: 'SUCCESS',
        responseDetail: { games: games.map(({ id, type }) => ({ gameId: id, gameType: type })) },
      });
    });
