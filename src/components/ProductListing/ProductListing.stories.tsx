/*
 * Shows a single product row with a short description, a long one, and no picture.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { exampleListing, longListing } from './exampleListings';
import { ProductListing } from './ProductListing';

/**
 * Each story below passes an item of its own, which replaces this one as a whole.
 */
const meta = {
  title: 'ProductListing',
  component: ProductListing,
  parameters: { layout: 'padded' },
  argTypes: {
    item: {
      control: 'object',
      description:
        'Object representing a product with title, description, image, and onPress function.',
    },
  },
  args: {
    item: exampleListing(
      '0',
      'Sample Product',
      'This is a sample product description that explains the key features of the product.',
      'Product clicked!',
    ),
  },
} satisfies Meta<typeof ProductListing>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {
  args: {
    item: exampleListing(
      '0',
      'Default Product',
      'This is the default product description.',
      'Default product clicked!',
    ),
  },
};
/**
 * Its description is longer than the two lines a row gives a paragraph, so the cut can be seen.
 */
export const LongDescription: Story = { args: { item: longListing } };
/**
 * The image comes after the spread, or the sample picture would win. It is present but has no
 * renditions, which differs from an item without an image.
 */
export const NoImage: Story = {
  args: {
    item: {
      ...exampleListing(
        '0',
        'Product with No Image',
        'This product has no image, but all other details are provided.',
        'Product with no image clicked!',
      ),
      image: { renditions: [] },
    },
  },
};
