import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { selectAccountOrSubscription } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { CorvelActionsType, ProductActionEnum } from '../foundation/values/lineServices';
import type { CorvelAction } from './corvelActions';
import { useInternationalBarringService } from './useInternationalBarringService';
import { useLineServiceBasket } from './useLineServiceBasket';

const backEnd = startBackEnd(startSandbox);
const OWN = '966500000001';
beforeEach(() => signIn(backEnd, OWN));
afterEach(signOut);

const toSwitch = (payloadId: 'voice' | 'sms', isActive: boolean): CorvelAction => ({
  id: ProductActionEnum.INTERNATIONAL_CALLS,
  type: CorvelActionsType.SWITCH,
  text: '',
  payloadId,
  isActive,
  offerInstanceId: '',
});

test('only what was switched is barred, once the code is right', async () => {
  const { result } = await renderHook(useInternationalBarringService, { selectedNumber: OWN });
  const loaded = [toSwitch('voice', false), toSwitch('sms', false)];
  const change = (productActions: CorvelAction[]) =>
    act(() => result().onConfirmInternationalUsage({ productActions }, loaded));

  await change(loaded);
  expect(result()).toMatchObject({ hasError: true, isShowingOtp: false });
  expect(await backEnd.getCalls('service/validate')).toHaveLength(0);

  await change([toSwitch('voice', true), toSwitch('sms', false)]);
  expect(result()).toMatchObject({ hasError: false, isShowingOtp: true });
  const [{ body } = {}] = await backEnd.getCalls('service/validate');
  expect(body).toEqual({
    feature: [
      {
        id: 'voice',
        featureCharacteristic: [{ id: 'international', value: [{ incomingBarring: 'enabled' }] }],
      },
    ],
  });

  await act(() => result().onConfirmOtp('nope'));
  expect(result()).toMatchObject({ hasError: true, isShowingOtp: false });

  await change([toSwitch('voice', true), toSwitch('sms', false)]);
  const code = await backEnd.getCode(OWN);
  await act(() => result().onConfirmOtp(code));
  expect(result()).toMatchObject({ hasError: false, isProcessFinished: true });
});

test('a service is bought for the line that signed in, whatever the header shows', async () => {
  selectAccountOrSubscription('SUB-0002');
  const onBasketCreateCallback = jest.fn();
  const { result } = await renderHook(
    useLineServiceBasket,
    { language: 'en', onBasketCreateCallback },
    SessionProvider,
  );
  await act(() => result().onUnsubscribeCorvelSubscription('INS-1'));
  expect(onBasketCreateCallback).toHaveBeenCalledWith(
    expect.objectContaining({ basket: expect.objectContaining({ id: expect.any(String) }) }),
    'control',
    'delete',
  );
  const [{ body } = {}] = await backEnd.getCalls('shopping-carts');
  expect(body).toMatchObject({
    type: 'manage_barring',
    cartItem: [{ action: 'delete', product: { relatedEntity: [{ id: OWN }] } }],
  });
  expect(body).not.toHaveProperty('target');
});

test('a basket that can not be made says so, and opens no checkout', async () => {
  await backEnd.tell('faults', { path: 'shopping-carts', status: 500 });
  const onBasketCreateCallback = jest.fn();
  const { result } = await renderHook(
    useLineServiceBasket,
    { language: 'en', onBasketCreateCallback },
    SessionProvider,
  );
  await act(() => result().onConfirmCorvelSubscription());
  expect(result().hasError).toBe(true);
  expect(onBasketCreateCallback).not.toHaveBeenCalled();
  await act(async () => result().clearError());
  expect(result().hasError).toBe(false);
});
