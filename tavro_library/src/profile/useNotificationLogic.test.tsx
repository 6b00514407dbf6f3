/*
 * Checks how a pushed message becomes a notice, and where its button and products lead.
 * fetchNotice draws the hook, fetches one message from the sandbox back end and gives back the
 * first notice handed on, with the navigateTo mock that records each navigation. The tests then
 * press what the notice offers and compare the calls.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { MessageProviders } from '../foundation/testing/messageProviders';
import { renderHook } from '../foundation/testing/renderHook';
import type { InAppNotification } from './inAppNotification';
import { useNotificationLogic } from './useNotificationLogic';

const backEnd = startBackEnd(startSandbox);

/**
 * A given message replaces the content of the answer and must be told before the fetch. Without
 * one, the sandbox's own message is used, or whatever fault the test has told beforehand.
 */
async function fetchNotice(id: string, message?: object) {
  const navigateTo = jest.fn();
  const shown: (InAppNotification | undefined)[] = [];
  const useLogic = () =>
    useNotificationLogic({
      language: 'en',
      navigateTo,
      onNotification: (notice) => shown.push(notice),
    });
  const screen = await renderHook(useLogic, undefined, MessageProviders);
  // Lets what the drawing has set going finish before the notice is asked for.
  await act(() => backEnd.settle());
  if (message)
    await backEnd.tell('faults', {
      path: 'messages/push',
      body: { content: JSON.stringify({ message }) },
    });
  await act(() => screen.result().fetchNotification(id));
  // The notice is undefined when onNotification was not called, which is how the last test sees
  // that nothing is shown.
  return { notice: shown[0], navigateTo };
}

/**
 * Serves both as a plain button target and as the end of a 'link_product_details_' target.
 */
const GULF = 'SRV1110003001';

test('a notice offers its products, and its button follows its link', async () => {
  const { notice, navigateTo } = await fetchNotice('PUSH-1');
  expect(notice).toMatchObject({
    id: 'PUSH-1',
    type: 'modal',
    title: 'More data for the weekend',
    products: [{ id: 'SRV1110002002', title: 'Weekend data' }],
    action: { label: 'See all plans', style: 'tertiary' },
  });
  // Fetching a notice alone leads nowhere here; only the presses below do. The campaign test shows
  // the other case.
  expect(navigateTo).not.toHaveBeenCalled();
  notice?.action.onPress();
  expect(navigateTo).toHaveBeenLastCalledWith({ url: '/content/tavro/en/shop/plans.html' });
  notice?.products?.[0]?.buyAction();
  expect(navigateTo).toHaveBeenLastCalledWith(
    expect.objectContaining({
      id: 'SRV1110002002',
      url: `${backEnd.address()}/content-server/content/tavro/en/shop/plans.html`,
    }),
  );
});

test('a button that offers a product leads to it, also when the notice doesn’t list it', async () => {
  const { notice, navigateTo } = await fetchNotice('PUSH-3', {
    primaryButtonType: 'add_basket',
    primaryButtonTarget: GULF,
  });
  expect(notice).toMatchObject({ type: 'alert', action: { style: 'tertiary' } });
  // The product is known from the button's target alone, so the press has to find its id without a
  // product list.
  expect(notice?.products).toBeUndefined();
  notice?.action.onPress();
  expect(navigateTo).toHaveBeenCalledWith(expect.objectContaining({ id: GULF }));
});

test('a campaign leads to its product before anything is pressed, and again when it is', async () => {
  // Told here and not through fetchNotice, because the campaign is named by characteristics beside
  // the content, which the message argument can't carry.
  await backEnd.tell('faults', {
    path: 'messages/push',
    body: {
      content: JSON.stringify({ message: { primaryButtonTarget: `link_product_details_${GULF}` } }),
      characteristic: [
        { name: 'target', value: `link_product_details_${GULF}` },
        { name: 'campaignId', value: 'GULF-1' },
      ],
    },
  });
  const { notice, navigateTo } = await fetchNotice('PUSH-3');
  // Both navigations are alike but for isUnasked: true for the one that comes with the notice,
  // false for the one that follows a press.
  const toProduct = (isUnasked: boolean) =>
    expect.objectContaining({
      id: GULF,
      isInternalNavigation: true,
      isUnasked,
      campaignProps: expect.objectContaining({ campaignId: 'GULF-1' }),
    });
  // The whole list of calls is compared, so a second unasked navigation would be noticed.
  expect(navigateTo.mock.calls).toEqual([[toProduct(true)]]);
  notice?.action.onPress();
  expect(navigateTo.mock.calls).toEqual([[toProduct(true)], [toProduct(false)]]);
});

// Three ways to fail: the request itself, content that can't be parsed, and content that parses
// but holds no message.
test.each([{ status: 500 }, { body: { content: 'no JSON' } }, { body: { content: '{}' } }])(
  'shows nothing of a notice that can’t be had or read: %j',
  async (fault) => {
    await backEnd.tell('faults', { path: 'messages/push', ...fault });
    // PUSH-1 is shown in the first test, so only the fault can be why nothing appears.
    const { notice, navigateTo } = await fetchNotice('PUSH-1');
    expect(notice).toBeUndefined();
    expect(navigateTo).not.toHaveBeenCalled();
  },
);
