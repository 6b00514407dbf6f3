/*
 * Shows one line of an account, first with the picture made from its number and then with a
 * picture of its own.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { SAMPLE_PICTURE } from '../../catalogueSamples';
import { AccountAvatar } from './AccountAvatar';

const account = { label: 'Noura', msisdn: '966500000001' };

const meta = {
  title: 'AccountAvatar',
  component: AccountAvatar,
  args: { account },
} satisfies Meta<typeof AccountAvatar>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const WithPicture: Story = { args: { account: { ...account, avatar: SAMPLE_PICTURE } } };
