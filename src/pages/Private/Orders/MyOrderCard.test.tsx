/*
 * Plays a whole cancellation through the card as a guest whose session ends with the order.
 * Contexts supply the role and the feature flag, and stubbed operations succeed at once, so the
 * test follows the card's own steps: open, ask, choose, confirm, read the message, close it. What
 * matters is the order at the end: navigation is reset on closing the message, not before.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ContextType } from 'react';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  emptyUserSession,
  FeatureTogglesContext,
  FeedbackProvider,
  SessionContext,
  SessionProviderRoleEnum,
  type UserOrder,
} from 'tavro_library';
import { AuthStackEnum, resetNavigation } from '../../../navigation';
import { MyOrderCard } from './MyOrderCard';

// Everything but resetNavigation stays real, so that screen names keep their values and just the
// reset is recorded.
jest.mock('../../../navigation', () => ({
  ...jest.requireActual('../../../navigation'),
  resetNavigation: jest.fn(),
}));

const price = { dutyFreeAmount: { unit: 'SAR', value: '10' } };
const order: UserOrder = {
  states: [],
  orderNumber: 'ORD-1',
  deliveryId: '',
  date: '',
  totalPrice: price,
  address: '',
  deliveryType: '',
  contactName: '',
  contactNumber: '',
  additionalInfo: '',
  agentName: '',
  agentContact: '',
  canBeCancelled: true,
  isConcluded: false,
  items: [],
};
const state = { loading: false, error: false };
/**
 * The value "other" forms the last part of the translation key by which the option is pressed
 * below.
 */
const reason = { id: '1', name: 'Other', value: 'other', code: 'R1' };

test('a customer of the guest programme is signed out with the order, and led to the welcome page', async () => {
  const session = { ...emptyUserSession, role: SessionProviderRoleEnum.GUEST_BAU };
  const holder = { session } as ContextType<typeof SessionContext>;
  // Both this flag and the guest role are needed; with either missing, closing the message would
  // merely hide it.
  const flags = { ...DEFAULT_FEATURE_TOGGLES_CONTEXT, enableGuestBAUCancelOrder: true };
  render(
    <FeatureTogglesContext value={flags}>
      <SessionContext value={holder}>
        <FeedbackProvider>
          <MyOrderCard
            userOrder={order}
            stateRequest={state}
            cancelOrderState={{ ...state, isUnclear: false }}
            fetchProcuctDetail={jest.fn()}
            resetCancelOrderStatus={jest.fn()}
            cancelMyOrder={async ({ onSuccessCallback }) => onSuccessCallback?.()}
            fetchCancellationRefData={async ({ successCallback } = {}) => successCallback?.()}
            cancellationRefData={[reason]}
          />
        </FeedbackProvider>
      </SessionContext>
    </FeatureTogglesContext>,
  );
  // A name can occur more than once, as with a dialog above the card; the last match is the one
  // drawn latest. findAllByRole rejects when nothing matches, so the fallback merely satisfies the
  // type of at().
  const press = async (name: string) =>
    fireEvent.press((await screen.findAllByRole('button', { name })).at(-1) ?? screen.root);
  // Each press brings up the button for the next, so the order can't be changed.
  await press('myOrders.more.details');
  await press('myOrders.cancel.order');
  await press('myOrders.order.cancelModal.form.cancellationReason');
  await press('myOrders.order.cancelModal.form.cancellationReason.other');
  await press('myOrders.order.cancel.confirmCancel');
  expect(await screen.findByText(/successFeedbackMessage/)).toBeOnTheScreen();
  // The user must be able to read the message first, hence no reset yet.
  expect(resetNavigation).not.toHaveBeenCalled();
  // The question before it is still on its way out.
  await waitFor(() =>
    expect(screen.getAllByRole('button', { name: 'accessibility.close' })).toHaveLength(1),
  );
  await press('accessibility.close');
  expect(resetNavigation).toHaveBeenCalledWith([{ name: AuthStackEnum.AUTH }]);
});
