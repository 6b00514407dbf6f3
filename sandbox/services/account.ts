import { Hono } from 'hono';
import { linesOfAccount, type Line } from '../model';
import { callersAccount, type World } from '../world';

const deviceProduct = (line: Line) => ({
  id: line.deviceId,
  msisdn: line.msisdn,
  activationCode: line.activationCode,
  simEpcOfferId: line.simOfferId,
  relatedEntity: { id: line.id, alias: line.alias, status: line.status },
  productOffering: line.offering,
});

export const accountServices = (world: World) =>
  new Hono().get('/accounts/:accountId/products', (c) => {
    const account = callersAccount(world, c);
    const products = linesOfAccount(world.model, account.id).map(deviceProduct);
    return products.length ? c.json({ products }) : c.body(null, 204);
  });
