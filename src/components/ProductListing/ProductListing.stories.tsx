import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { ProductListingList } from './ProductListingList';

const items = Array.from({ length: 10 }, (_, index) => ({
  id: String(index),
  title: `Partner ${index + 1}`,
  description: 'Coffee, cake and a seat by the window, on three days a week.',
  image: { renditions: [] },
  onPress: () => {},
}));

const meta = {
  title: 'ProductListing',
  component: ProductListingList,
  args: { items },
  decorators: [
    (Story) => (
      <View style={{ height: 500 }}>
        <Story />
      </View>
    ),
  ],
} satisfies Meta<typeof ProductListingList>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Products: Story = {};
export const WithBenefits: Story = {
  args: {
    type: 'benefits',
    items: items.map((item) => ({
      ...item,
      price: { value: '57.50', currency: 'SAR' },
      benefits: [{ value: '20 GB' }, { value: '300 minutes' }],
    })),
  },
};
export const Empty: Story = {
  args: {
    items: [],
    isListEmpty: true,
    emptyListLabels: {
      empty: { title: 'Nothing here yet', description: 'New partners join every month.' },
    },
  },
};
