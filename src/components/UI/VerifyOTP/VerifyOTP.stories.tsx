import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { VerifyOTP } from './VerifyOTP';

const meta = {
  title: 'VerifyOTP',
  component: VerifyOTP,
  args: {
    isVisible: true,
    phoneNumberToVerify: '966500000001',
    onConfirm: action('onConfirm'),
    onClose: action('onClose'),
    resendCode: action('resendCode'),
  },
} satisfies Meta<typeof VerifyOTP>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const OfSeveralLengths: Story = { args: { maxLength: 6, isMocked: false } };
export const Refused: Story = { args: { hasError: true } };
export const TimeIsUp: Story = { args: { timerDuration: 1 } };
export const Loading: Story = { args: { isLoading: true } };
