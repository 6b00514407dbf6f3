/*
 * Shows the recent addresses in Storybook with two sample searches, whose description also serves
 * as id and place id; a press is only logged as an action.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { RecentAddresses } from './RecentAddresses';

const meta = {
  title: 'RecentAddresses',
  component: RecentAddresses,
  parameters: { layout: 'padded' },
  args: {
    recentAddresses: ['King Fahd Road, Riyadh', 'Corniche Road, Jeddah'].map((description) => ({
      id: description,
      description,
      placeId: description,
    })),
    onLocationSelected: action('onLocationSelected'),
  },
} satisfies Meta<typeof RecentAddresses>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
