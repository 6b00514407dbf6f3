import { Hono } from 'hono';
import { refuse, refuseUnknown } from '../refusal';
import { games } from '../seed/games';
import { callerOf, type World } from '../world';

type GamesRequest = { keyword?: string; queryParams?: { key: string; keyType: string }[] };

export const campaignServices = (world: World) =>
  new Hono()
    .get('/loyaltyAccount/:msisdn', (c) => {
      const { msisdn } = callerOf(world, c);
      const account = world.model.loyaltyAccounts.find((each) => each.msisdn === msisdn);
      const isActive = account && account.activeFrom <= world.clock.now().toISOString();
      if (!isActive || msisdn !== c.req.param('msisdn')) return refuseUnknown('Loyalty account');
      const entries = {
        loyaltyId: account.memberId,
        loyaltyStatus: 'Active',
        balanceRewardPoints: String(account.points),
        expiringRewardPoints: String(account.expiringPoints),
      };
      return c.json({
        relatedEntity: Object.entries(entries).map(([type, id]) => ({ '@type': type, id })),
      });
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
      if (number !== msisdn) return c.json({ respDesc: 'Msisdn not valid' });
      return c.json({
        respDesc: 'SUCCESS',
        responseDetail: { games: games.map(({ id, type }) => ({ gameId: id, gameType: type })) },
      });
    });
