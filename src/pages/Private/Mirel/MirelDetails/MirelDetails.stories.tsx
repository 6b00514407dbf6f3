/*
 * Sets up `MirelDetails` for Storybook in three states: a new member, a returning one and one
 * without points data. Each story's args are laid over the shared ones in `meta`, so a story names
 * only what differs.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { MirelDetails } from './MirelDetails';

const meta = {
  title: 'MirelDetails',
  component: MirelDetails,
  args: {
    isMirelNewComer: true,
    mirelPointsData: {
      loyaltyId: '123456789',
      loyaltyStatus: 'Active',
      balanceRewardPoints: '1000',
      expiringRewardPoints: '200',
    },
    mirelCarouselData: undefined,
    onRefreshData: () => {},
  },
  argTypes: {
    isMirelNewComer: {
      control: 'boolean',
      description: 'Indicates if the user is a new Mirel customer',
    },
    mirelPointsData: { control: 'object', description: 'Mirel points data object' },
  },
} satisfies Meta<typeof MirelDetails>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const ReturningUser: Story = {
  args: {
    isMirelNewComer: false,
    mirelPointsData: {
      loyaltyId: '987654321',
      loyaltyStatus: 'Inactive',
      balanceRewardPoints: '1500',
      expiringRewardPoints: '100',
    },
  },
};
/**
 * The summary falls back to '0' points here, and the greeting still shows because
 * `isMirelNewComer` stays true.
 */
export const NoMirelData: Story = { args: { mirelPointsData: undefined } };
