/*
 * Shows `ProductItem` in several layouts and with different kinds of products. The stories share
 * the arguments of `meta` and replace just the one they are about.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { CardLayoutContainerEnum } from 'tavro_library';
import { action } from 'storybook/actions';
import {
  CatalogProductWithActionsMock,
  ProductBYOPMock,
} from '../../../../components/catalogueSamples';
import { exampleProduct } from '../exampleProducts';
import { ProductItem } from './ProductItem';

/**
 * The favourites list the same `12` that the sample product is made from.
 */
const meta = {
  title: 'ProductCard',
  component: ProductItem,
  args: {
    item: exampleProduct('12'),
    cardLayout: CardLayoutContainerEnum.LARGE,
    favorites: { id: '', products: ['12'] },
    onFavoritePress: () => {},
  },
} satisfies Meta<typeof ProductItem>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Large: Story = {};
export const InAList: Story = { args: { cardLayout: CardLayoutContainerEnum.LIST } };
export const Small: Story = { args: { cardLayout: CardLayoutContainerEnum.SMALL } };
/**
 * `action` makes a handler that logs its calls in Storybook's actions panel, so a purchase can be
 * tried without a shop.
 */
export const Plan: Story = { args: { item: CatalogProductWithActionsMock(action('buy')) } };
export const OwnMix: Story = { args: { item: ProductBYOPMock } };
