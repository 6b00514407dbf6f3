/*
 * Holds the fixed choices for narrowing and ordering the shop's products, with the types that
 * describe them. A filter's type tells which kind of fields it has, and small builders make the
 * entries of the lists, with nothing selected at first. The arrays are shared by all that import
 * them, so a change made in place is seen everywhere.
 */
import { FilterTypeEnum, OrderByOptionsEnum } from '../foundation/values/shopDisplay';

export interface FilterOption {
  id: string;
  label: string;
  selected: boolean;
}

export interface FilterColor {
  id: string;
  colorCode: string;
  colorName: string;
  selected: boolean;
}

export interface FilterRange {
  id: string;
  min: number;
  max: number;
  values: number[];
  startLabel: string;
  endLabel: string;
}

/**
 * Checking `type` narrows `fields` to the matching kind, so a new filter type needs a member here
 * too.
 */
export type ShopFilter = { id: string; title: string } & (
  | { type: FilterTypeEnum.OptionsList; fields: FilterOption[] }
  | { type: FilterTypeEnum.ColorList; fields: FilterColor[] }
  | { type: FilterTypeEnum.RangeList; fields: FilterRange[] }
);

/**
 * Without a label the id is shown: option('Plans') has Plans as both.
 */
const option = (id: string, label = id): FilterOption => ({ id, label, selected: false });
/**
 * The id doubles as the colour code: color('blue', 'Blue') gets the code blue.
 */
const color = (id: string, colorName: string): FilterColor => ({
  id,
  colorCode: id,
  colorName,
  selected: false,
});

/** What the customer can filter by. The titles are shown as they stand. */
export const availableFilters: ShopFilter[] = [
  {
    id: 'pType',
    type: FilterTypeEnum.OptionsList,
    title: 'Product Type',
    fields: [
      option('Plans'),
      option('Add-ons'),
      option('Smartphones'),
      option('Tablets'),
      option('Accessories'),
      option('Cards & Codes 2 ', 'Cards & Codes 3'),
    ],
  },
  {
    id: 'pColor',
    type: FilterTypeEnum.ColorList,
    title: 'Color',
    fields: [
      color('blue', 'Blue'),
      color('red', 'Red'),
      color('green', 'Green'),
      color('white', 'White'),
    ],
  },
  {
    id: 'pPrice',
    type: FilterTypeEnum.RangeList,
    title: 'Price',
    fields: [
      { id: 'priceSlider', min: 10, max: 5000, values: [], startLabel: 'SAR', endLabel: 'SAR' },
    ],
  },
];

export interface OrderByOption {
  id: OrderByOptionsEnum;
  label: string;
}

/** With the keys of their labels. */
export const ORDER_BY_OPTIONS: OrderByOption[] = [
  { id: OrderByOptionsEnum.PRICE_HIGH, label: 'shop.order.price.high' },
  { id: OrderByOptionsEnum.PRICE_LOW, label: 'shop.order.price.low' },
];
