/*
 * Shows the product list with one row, with many, with benefits, and in two ways of being empty.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { exampleListing, longListing } from './exampleListings';
import { ProductListingList } from './ProductListingList';

const meta = {
  title: 'ProductListingList',
  component: ProductListingList,
  parameters: { layout: 'fullscreen' },
  argTypes: {
    items: {
      control: 'object',
      description: 'Array of ProductListingItem objects to be rendered in the list.',
    },
  },
  args: {
    items: [
      longListing,
      exampleListing(
        '1',
        'Another Product',
        'Shorter description for another product.',
        'Another product clicked!',
      ),
    ],
  },
} satisfies Meta<typeof ProductListingList>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Indexes 0 to 9 give the ids "0" to "9" and the titles "Product 1" to "Product 10".
 */
const manyItems = Array.from({ length: 10 }, (_, index) => {
  const title = `Product ${index + 1}`;
  return exampleListing(
    String(index),
    title,
    `This is the description for ${title}.`,
    `${title} clicked!`,
  );
});

export const Default: Story = { args: { items: [longListing] } };
export const LongList: Story = { args: { items: manyItems } };
/**
 * With neither labels nor isListEmpty the list stays blank, as it does while items may still come.
 */
export const NoProducts: Story = { args: { items: [] } };
/**
 * Adds a price and benefits to the same ten items. The type is what switches the rows to the
 * compact form, which shows them.
 */
export const WithBenefits: Story = {
  args: {
    type: 'benefits',
    items: manyItems.map((item) => ({
      ...item,
      price: { value: '57.50', currency: 'SAR' },
      benefits: [{ value: '20 GB' }, { value: '300 minutes' }],
    })),
  },
};
/**
 * Both settings are needed: the labels supply the message, and isListEmpty lets it be seen.
 */
export const Empty: Story = {
  args: {
    items: [],
    isListEmpty: true,
    emptyListLabels: {
      empty: { title: 'Nothing here yet', description: 'New partners join every month.' },
    },
  },
};
