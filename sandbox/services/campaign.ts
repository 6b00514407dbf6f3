import { Hono } from 'hono';
import { refuse } from '../refusal';
import { games } from '../seed/games';
import { callerOf, type World } from '../world';

type GamesRequest = { keyword?: string; queryParams?: { key: string; keyType: string }[] };

export const campaignServices = (world: World) =>
  new Hono().post('/games', async (c) => {
    const { msisdn } = callerOf(world, c);
    if (!c.req.header('entityId') || !c.req.header('version'))
      return refuse(400, { errorCode: 'APIM-40000', errorMessage: 'entityId or version missing' });
    const { queryParams } = await c.req.json<GamesRequest>();
    const number = queryParams?.find(({ keyType }) => keyType === 'Msisdn')?.key;
    if (number !== msisdn) return c.json({ respDesc: 'Msisdn not valid' });
    return c.json({
      respDesc: 'SUCCESS',
      responseDetail: { games: games.map(({ id, type }) => ({ gameId: id, gameType: type })) },
    });
  });
