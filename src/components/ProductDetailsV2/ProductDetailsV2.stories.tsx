/*
 * Shows the product page with a sample plan and one button.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ButtonSize, mapCatalogProductsDataToPlanListItem } from 'tavro_library';
import { CatalogProductsMocks } from '../catalogueSamples';
import { ProductDetailsV2 } from './ProductDetailsV2';

/**
 * The first of the mapped sample plans.
 */
const [plan] = mapCatalogProductsDataToPlanListItem(CatalogProductsMocks);

const meta = {
  title: 'ProductDetailsV2',
  component: ProductDetailsV2,
  parameters: { layout: 'fullscreen' },
  args: {
    productData: plan,
    buttonList: [
      { title: 'Take this plan', fullWidth: true, size: ButtonSize.Large, onPress: () => {} },
    ],
    // With this set, the back press does nothing here instead of calling the navigator's goBack.
    customBack: () => {},
  },
} satisfies Meta<typeof ProductDetailsV2>;

export default meta;

export const WithAButton: StoryObj<typeof meta> = {};
