/*
 * Shows the newer code entry inside ModalStory, which supplies the loading state and the closing.
 * The controls feed the args, and each story changes only the one that leads to its state.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { ModalStory } from '../Modal/ModalStory';
import { OtpValidator } from './OtpValidator';

const meta = {
  title: 'OtpValidator',
  component: OtpValidator,
  argTypes: {
    receiverIdentification: { control: 'text' },
    durationInSeconds: { control: 'number' },
    numOfDigits: { control: 'number' },
    title: { control: 'text' },
    description: { control: 'text' },
    handleSubmit: { action: 'handleSubmit' },
    handleResendCode: { action: 'handleResendCode' },
    isLoading: { control: 'boolean' },
    handleClose: { action: 'handleClose' },
    error: { control: 'object' },
  },
  args: {
    receiverIdentification: '+966500000000',
    durationInSeconds: 60,
    numOfDigits: 4,
    title: 'Enter Verification Code',
    description: 'We’ve sent a code to your phone',
    isLoading: false,
    handleSubmit: action('handleSubmit'),
    handleResendCode: action('handleResendCode'),
    handleClose: action('handleClose'),
  },
  // `isLoading` and `handleClose` come after the spread so that the values of ModalStory win over
  // those in the args.
  render: (args) => (
    <ModalStory isLoading={args.isLoading} loadingTime={3000} onClose={args.handleClose}>
      {({ isLoading, close }) => (
        <OtpValidator {...args} isLoading={isLoading} handleClose={close} />
      )}
    </ModalStory>
  ),
} satisfies Meta<typeof OtpValidator>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * OtpValidator reads only `type`, `title`, `description` and `status` of it. `as const` keeps
 * `type` and `status` literal, as the error prop needs; a plain object would widen them to string.
 */
const invalidCode = {
  errorCode: '400',
  title: 'Invalid OTP',
  errorReference: 'invalid',
  remainingAttempts: 2,
  lockPeriod: undefined,
  isTerminalError: false,
  description: 'The code you entered is incorrect.',
  type: 'error',
  status: 'attempts',
} as const;

export const Default: Story = {};
export const InvalidOtp: Story = { args: { error: invalidCode } };
/**
 * One second is enough to see the countdown give way to the expiry notice and the resend button
 * open.
 */
export const ExpiredOtp: Story = { args: { durationInSeconds: 1 } };
export const LoadingState: Story = { args: { isLoading: true } };
export const OtpNearExpiryWarning: Story = { args: { error: invalidCode } };
