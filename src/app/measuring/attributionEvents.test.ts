/*
 * Checks which events reach the attribution service and in what shape. Sending is mocked, so the
 * tests compare the recorded events with the settings and texts they should carry.
 */
import { AnalyticsEventNamesEnum } from 'tavro_library';
import { getTrackingStatus, sendAttributionEvent } from '../../platform/attribution';
import { EnvironmentConfig } from '../../settings';
import { logAdjustEvent } from './attributionEvents';

// The real module stays underneath because the tested code compares with its TrackingStatus. An
// answer of 3 lets events through unless a test says otherwise.
jest.mock('../../platform/attribution', () => ({
  ...jest.requireActual('../../platform/attribution'),
  getTrackingStatus: jest.fn(async () => 3),
  sendAttributionEvent: jest.fn(),
}));

/**
 * Takes the first argument alone, as forEach also passes the index and the whole list to the mock.
 */
const sent = () => jest.mocked(sendAttributionEvent).mock.calls.map(([event]) => event);

beforeEach(() => jest.mocked(sendAttributionEvent).mockClear());

test('a purchase is told as a whole and by its items', async () => {
  await logAdjustEvent(AnalyticsEventNamesEnum.PURCHASE, {
    value: '270.50',
    currency: 'SAR',
    transaction_id: 'CART-1',
    items: [{ item_id: 'TVR-eSIM-1', price: 20 }, { item_id: 'TVR-SIM' }, { item_id: 'SIM-2' }],
  });

  // The same value is told twice: as the number 270.5 for the revenue and unchanged as the text
  // '270.50'.
  expect(sent()[0]).toEqual({
    id: EnvironmentConfig.ADJUST_PURCHASE,
    revenue: { amount: 270.5, currency: 'SAR' },
    transactionId: 'CART-1',
    partnerParameters: {
      item_id: '[{TVR-eSIM-1}{TVR-SIM}{SIM-2}]',
      content_type: 'product',
      quantity: '3',
      currency: 'SAR',
    },
    callbackParameters: expect.objectContaining({ value: '270.50', quantity: '3' }),
  });
  // One event follows for each item, in the order of the purchase.
  expect(sent().slice(1)).toEqual([
    {
      id: EnvironmentConfig.ADJUST_PURCHASE_ESIM_ITEM,
      partnerParameters: {
        item_id: '[{TVR-eSIM-1}]',
        item_type: '{eSim}',
        content_type: 'product',
        quantity: '1',
        currency: 'SAR',
      },
      callbackParameters: {
        value: '20',
        item_id: '[{TVR-eSIM-1}]',
        content_type: 'product',
        quantity: '1',
        currency: 'SAR',
      },
    },
    expect.objectContaining({ id: EnvironmentConfig.ADJUST_PURCHASE_SIM_ITEM }),
    expect.objectContaining({ id: EnvironmentConfig.ADJUST_PURCHASE_OTHER_ITEM }),
  ]);
});

test('only counted events are told, and only with leave', async () => {
  await logAdjustEvent(AnalyticsEventNamesEnum.LOGIN);
  await logAdjustEvent(AnalyticsEventNamesEnum.LOGIN_FAILED);
  // Set just before the last call, which uses it up, so the login above still has leave.
  jest.mocked(getTrackingStatus).mockResolvedValueOnce(2);
  await logAdjustEvent(AnalyticsEventNamesEnum.VIEW_CART);
  expect(sent()).toEqual([{ id: EnvironmentConfig.ADJUST_LOGIN }]);
});
