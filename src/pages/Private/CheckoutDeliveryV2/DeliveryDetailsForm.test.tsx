/*
 * Drives the delivery details form through its labels and buttons, with a mocked submit in place
 * of the checkout logic. The cases follow the agent's number from field to submission, the refusal
 * of a stored agent, and the moment an email error appears.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  CheckoutManagerProvider,
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
  type CheckoutManager,
} from 'tavro_library';
import { DeliveryDetailsForm } from './DeliveryDetailsForm';

const CONFIRM = 'checkout.delivery.subSteps.deliveryDetails.confirm.button';
const OPTIONS = 'checkout.steps.deliver.options';

const submit = jest.fn(async (..._: unknown[]) => {});
// Forgets the calls but keeps the implementation; without it calls[0] could belong to an earlier
// case.
beforeEach(() => submit.mockClear());

async function open({ storedAgentCode = '', hasAgentField = true } = {}) {
  // Only the part of the checkout that the case is about is filled in, hence the cast.
  const checkout = {
    summary: { deliveryDetails: { address: { agentReferralCode: storedAgentCode } } },
  } as CheckoutManager;
  render(
    <FeatureTogglesContext
      value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, enableSendContractCopyToEmail: true }}
    >
      <CheckoutManagerProvider value={checkout}>
        <DeliveryDetailsForm
          submitDeliveryDetails={submit}
          deliveryPhoneNumber="966500000001"
          disablePhoneNumberInput={false}
          showAgentReferralCodefield={hasAgentField}
          selectOtherAddress={() => {}}
        />
      </CheckoutManagerProvider>
    </FeatureTogglesContext>,
  );
  // Lets pending promises and state updates settle before a case looks at the form.
  await act(async () => {});
}

const type = (field: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(field), text));
const canConfirm = () =>
  !screen.getByRole('button', { name: CONFIRM }).props.accessibilityState.disabled;
const confirm = () =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: CONFIRM })));

// The leading 0 gives way to 966, and Arabic-Indic digits count like Latin ones. An emptied field
// is sent empty and doesn't fall back to the stored agent.
test.each([
  ['0512345678', '966512345678'],
  ['٠٥١٢٣٤٥٦٧٨', '966512345678'],
  ['', ''],
])("an agent's number typed as %j is sent as %j", async (typed, sent) => {
  await open({ storedAgentCode: '966587654321' });
  // Unlike the agent's number, this one is sent without a calling code: only its digits are
  // converted.
  await type(`${OPTIONS}.contact.labelPhone`, '٠٥٠٠٠٠٠٠٠٢');
  await type(`${OPTIONS}.agentCode.title`, typed);
  await confirm();
  expect(submit.mock.calls[0]?.[0]).toMatchObject({
    phoneNumber: '0500000002',
    agentReferralCode: sent,
  });
});

test('who is refused for a stored agent sees that, and can go on once it is changed', async () => {
  await open({ storedAgentCode: '966587654321', hasAgentField: false });
  expect(screen.queryByLabelText(`${OPTIONS}.agentCode.title`)).toBeNull();
  // Refuses a single submission by calling the second argument, the callback for a field error.
  submit.mockImplementationOnce(async (_, onFieldError) => (onFieldError as () => void)());
  await confirm();
  expect(screen.getByRole('alert')).toHaveTextContent(`${OPTIONS}.agentCode.error`);
  expect(canConfirm()).toBe(false);
  await type(`${OPTIONS}.agentCode.title`, '');
  expect(screen.queryByRole('alert')).toBeNull();
  expect(canConfirm()).toBe(true);
});

test('an address that is no email is told once its field is left', async () => {
  await open();
  await type(`${OPTIONS}.email.labelInfo`, 'noura@');
  expect(canConfirm()).toBe(false);
  // The button is already disabled at this point, but the message waits for the blur.
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent(screen.getByLabelText(`${OPTIONS}.email.labelInfo`), 'blur');
  expect(screen.getByRole('alert')).toHaveTextContent(`${OPTIONS}.email.error`);
});
