/**
 * Declares the text values that a shop's display is set by: view, card size, filter and price
 * order.
 */
export enum ViewModeEnum {
  Grid = 'grid',
  List = 'list',
}

/** Layouts of a product card. */
export enum CardLayoutContainerEnum {
  LARGE = 'large',
  MEDIUM = 'medium',
  SMALL = 'small',
  LIST = 'list',
}

export enum FilterTypeEnum {
  OptionsList = 'options',
  RangeList = 'range',
  ColorList = 'colors',
}

export enum OrderByOptionsEnum {
  PRICE_LOW = 'priceLow',
  PRICE_HIGH = 'priceHigh',
}
