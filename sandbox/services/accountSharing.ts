/*
 * Lets an admin share a balance with a line or divide an offer among the lines of the account. The
 * single route chooses between shareBalance and shareOffer by the type of the request. Both look
 * up what is to be shared within the caller's account, refuse a second change while the same one
 * is under way, and place an order that carries the new setting as its change. readReserved checks
 * a division against the present buckets before it becomes part of such an order.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { balanceProductId, isBalance } from '../balances';
import { isUnderWay, placeOrder } from '../orders';
import { bucketsOf, offerOf } from '../plans';
import type { Account, Person } from '../records/people';
import type { Change } from '../records/orders';
import type { AccountProduct } from '../records/plans';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, callersAccount, findProduct, type World } from '../world';

/**
 * Used on two levels: directly in a bucket it names the allowance, within sharingDetails the line.
 */
type SharedProduct = { id?: string; publicIdentifier?: string };

type SharingRequest = {
  '@type'?: 'wallet-sharing' | 'offer-sharing';
  relatedEntities?: { id?: string }[];
  bucket?: {
    /**
     * The whole bucket as the sender last saw it, not the part of a line.
     */
    id?: string;
    '@type'?: string;
    isShared?: boolean;
    product?: SharedProduct[];
    sharingDetails?: { product?: SharedProduct[]; reservedValue?: { amount: number } }[];
  }[];
};

/**
 * The callers go on without a return after it, so they count on it to throw.
 */
const refuseSharing = (errorMessage: string) =>
  refuse(400, { errorCode: 'SUM-E012', errorMessage });

export const accountSharingServices = (world: World) => {
  // The caller says what counts as the same: for a balance its kind and the line, for an offer the
  // product. Changes to different lines can therefore run side by side.
  const refuseSecond = (isSame: (change: Change) => boolean) => {
    if (isUnderWay(world.model, isSame)) refuseSharing('The last change is still under way');
  };

  const shareBalance = (caller: Person, account: Account, { bucket }: SharingRequest) => {
    // A missing isShared means off. Of the lists in the request the first entry alone is read.
    const { '@type': balance, isShared = false, sharingDetails } = bucket?.[0] ?? {};
    const lineId = sharingDetails?.[0]?.product?.[0]?.id;
    // Looked up by id and account together, so a line of another account is refused as unknown.
    const line =
      world.model.lines.find((each) => each.id === lineId && each.accountId === account.id) ??
      refuseUnknown('Line');
    if (!isBalance(balance)) return refuseMissing(['bucket.@type']);
    refuseSecond(
      (change) =>
        change.kind === 'balance' && change.lineId === line.id && change.balance === balance,
    );
    const productId = balanceProductId(balance);
    // The order below refers to this cart, which is stored as submitted because the user never
    // filled one.
    const cartId = randomUUID();
    world.model.carts.push({
      id: cartId,
      type: 'wallet-sharing',
      status: 'submitted',
      owner: { id: caller.ssoId, type: 'sso' },
      cartItem: [
        { product: { id: productId, relatedEntity: [{ id: line.msisdn, type: 'msisdn' }] } },
      ],
    });
    return placeOrder(world.model, world.clock.now(), {
      accountId: account.id,
      msisdns: [line.msisdn],
      type: 'WALLET_SHARING',
      cartId,
      items: [{ offerId: productId, characteristics: {} }],
      changes: [{ kind: 'balance', lineId: line.id, balance, isOn: isShared }],
      // Nobody asks for open orders on the wallet itself: it changes at once.
      ...(balance === 'wallet' && { scheduledFor: world.clock.now().toISOString() }),
    });
  };

  /** The new parts, by allowance and line, once they fit what there is and what was used. */
  const readReserved = (product: AccountProduct, { bucket = [] }: SharingRequest) => {
    const buckets = bucketsOf(world.model, product);
    return Object.fromEntries(
      bucket.map(({ id, product: allowances, sharingDetails = [] }) => {
        const allowanceId = allowances?.[0]?.id ?? '';
        const ofAllowance = buckets.filter(({ allowance }) => allowance.id === allowanceId);
        // The entry for the allowance itself, against which the parts of the lines are measured.
        const whole = ofAllowance.find(({ isPart }) => !isPart) ?? refuseUnknown('Allowance');
        // Works as a check for a stale view: if the id of the whole is no longer the one that was
        // sent, the division was based on old figures. A request without an id skips this.
        if (id && id !== whole.id) refuseSharing('Somebody else has divided it meanwhile');
        const parts = sharingDetails.map(({ product: lines, reservedValue }) => {
          const lineId = lines?.[0]?.id;
          const part =
            ofAllowance.find((each) => each.isPart && each.lineId === lineId) ??
            refuseUnknown('Line');
          // A missing amount counts as 0, which passes only for a line that has used nothing. An
          // amount equal to what was used is allowed.
          const amount = reservedValue?.amount ?? 0;
          if (amount < part.used) refuseSharing('A line has used more than that already');
          return [lineId, amount] as const;
        });
        const amounts = parts.map(([, amount]) => amount);
        // In a reserved pool the parts are taken out of the whole, so they are added up: 60 and 50
        // do not fit into 100. Otherwise each amount is just a limit on the same pool, so the
        // largest one counts, and 60 and 50 do fit.
        const asked =
          offerOf(product).sharing === 'RESERVED_POOL'
            ? amounts.reduce((total, amount) => total + amount, 0)
            : Math.max(...amounts);
        // A total that is not a number sets no bound, so any parts fit it.
        if (typeof whole.total === 'number' && asked > whole.total)
          refuseSharing('The parts are more than the whole');
        // Gives entries such as { A1: { L1: 60, L2: 40 } }: the allowance first, then the amount
        // for each line.
        return [allowanceId, Object.fromEntries(parts)];
      }),
    );
  };

  const shareOffer = (caller: Person, account: Account, request: SharingRequest) => {
    const product = findProduct(world, account.id, request.relatedEntities?.[0]?.id);
    // Asked before the division is read, so a product with an open change is refused whatever the
    // parts are. The division is read while the order is being put together, so if it is refused,
    // no order is placed.
    refuseSecond((change) => change.kind === 'reserved' && change.productId === product.id);
    return placeOrder(world.model, world.clock.now(), {
      accountId: account.id,
      msisdns: [caller.msisdn],
      type: 'SET_SHARING_LIMITS',
      items: [{ offerId: product.offerId, characteristics: { offerInstanceId: product.id } }],
      changes: [
        { kind: 'reserved', productId: product.id, reserved: readReserved(product, request) },
      ],
    });
  };

  return new Hono().patch('/accounts/:accountId/buckets', async (c) => {
    const account = callersAccount(world, c);
    const caller = callerOf(world, c);
    // Decided before the body is read: any other user gets 403, whatever the request contains.
    if (caller.group !== '/admin')
      return refuse(403, { errorCode: '403', errorMessage: 'Only an admin can share' });
    const request = await c.req.json<SharingRequest>();
    // Whatever is not 'wallet-sharing' is treated as the sharing of an offer, a missing type
    // included.
    const share = request['@type'] === 'wallet-sharing' ? shareBalance : shareOffer;
    return c.json({ id: share(caller, account, request) });
  });
};
