/*
 * Shows the wallet button with a balance, with one recharge page already in view, and after a
 * failure.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { RechargeTypeEnum } from '../../navigation';
import { UserAccountWallet } from './UserAccountWallet';

const meta = {
  title: 'UserAccountWallet',
  component: UserAccountWallet,
  args: {
    currentUserAccountInfo: { id: '1' },
    walletInfo: { id: 'wallet', currency: 'SAR', availableAmount: 1250.5 },
  },
} satisfies Meta<typeof UserAccountWallet>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Balance: Story = {};
export const WithinRecharge: Story = { args: { selectedRechargePage: RechargeTypeEnum.DEFAULT } };
/**
 * The account info from the shared args stays, and without it the failure would not be shown.
 */
export const Failed: Story = { args: { walletInfo: undefined, walletError: true } };
