/*
 * Shows the older code entry inside ModalStory, which supplies the loading state and the closing.
 * Here an error is a mere flag, so the refused state needs no error object.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { ModalStory } from '../Modal/ModalStory';
import { OtpValidatorOld } from './OtpValidatorOld';

/**
 * The receiver is an e-mail address here; it takes the same way through OtpModal as a phone
 * number.
 */
const meta = {
  title: 'OtpValidatorOld',
  component: OtpValidatorOld,
  argTypes: {
    receiverIdentification: {
      control: 'text',
      description: 'Identification of the OTP receiver',
    },
    durationInSeconds: { control: 'number', description: 'Duration of the timer in seconds' },
    hasExternalError: {
      control: 'boolean',
      description: 'Flag to indicate if there is an external error',
    },
    numOfDigits: { control: 'number', description: 'Number of OTP digits' },
    title: { control: 'text', description: 'Title of the OTP validator' },
    description: { control: 'text', description: 'Description of the OTP validator' },
    handleSubmit: {
      action: 'handleSubmit',
      description: 'Function to handle OTP submission',
    },
    handleResendCode: {
      action: 'handleResendCode',
      description: 'Function to handle resending the OTP',
    },
    isLoading: {
      control: 'boolean',
      description: 'Flag to indicate if the component is in loading state',
    },
    handleClose: {
      action: 'handleClose',
      description: 'Function to handle closing the modal',
    },
  },
  args: {
    receiverIdentification: 'noura@example.com',
    durationInSeconds: 60,
    hasExternalError: false,
    numOfDigits: 4,
    title: 'OTP Verification',
    description: 'Please enter the OTP sent to your email.',
    isLoading: false,
    handleSubmit: action('handleSubmit'),
    handleResendCode: action('handleResendCode'),
    handleClose: action('handleClose'),
  },
  // The later props replace `isLoading` and `handleClose` from the args, so the entry follows the
  // state that ModalStory hands down.
  render: (args) => (
    <ModalStory isLoading={args.isLoading} onClose={args.handleClose}>
      {({ isLoading, close }) => (
        <OtpValidatorOld {...args} isLoading={isLoading} handleClose={close} />
      )}
    </ModalStory>
  ),
} satisfies Meta<typeof OtpValidatorOld>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * No `customErrorMessage` is given, so the translated default appears. The flag also takes the
 * countdown away, disables the field and opens the resend button.
 */
export const InvalidOtp: Story = { args: { hasExternalError: true } };
/**
 * Zero reaches TimerBar as it is, since the default duration replaces only undefined.
 */
export const ExpiredOtp: Story = { args: { durationInSeconds: 0 } };
/**
 * While loading is handed down, the countdown is not mounted.
 */
export const LoadingState: Story = { args: { isLoading: true } };
