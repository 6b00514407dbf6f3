/*
 * Shows the same sample product as a full card and as a compact one.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { mapCatalogProductsToInAppProducts } from 'tavro_library';
import { CatalogProductsMocks } from '../catalogueSamples';
import { RecomendedProduct } from './RecomendedProduct';

/**
 * The default keeps product from being undefined should the mapping return an empty list, as the
 * component requires one.
 */
const [product = { id: '', buyAction: () => {} }] = mapCatalogProductsToInAppProducts(
  CatalogProductsMocks.slice(1),
  () => {},
);

const meta = {
  title: 'RecomendedProduct',
  component: RecomendedProduct,
  args: { product },
} satisfies Meta<typeof RecomendedProduct>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Full: Story = {};
export const Compact: Story = { args: { compact: true } };
