/*
 * Maps product data to the flatter shape that lists of plans show. Missing prices and pictures are
 * replaced by defaults, so a reader of the result needs no checks for them, while missing texts
 * and tabs stay undefined.
 */
import type { ContentPicture, PictureRendition } from '../foundation/helpers/contentPictures';
import type { ProductData, ProductTab } from './productData';

/** A product as lists of plans and the second generation's page show it. */
export interface PlanListItem {
  id: string;
  name: string;
  title?: string;
  /** With tax. */
  price: { value: number; currency: string };
  image: { renditions: PictureRendition[] };
  /** HTML, like the small one. */
  description?: string;
  smallDescription?: string;
  tabs?: ProductTab[];
  productBenefits: { value: string; icon?: ContentPicture }[];
}

/**
 * Without price information the price is 0 with an empty currency, so a 0 can also mean unknown.
 * An asset yields its first rendition alone, with an empty path if it has none, so three assets
 * give three pictures.
 */
export const mapSingleCatalogProductDataToPlanListItem = ({
  id,
  name,
  content,
  priceInfo,
}: ProductData): PlanListItem => ({
  id,
  name,
  title: content?.title,
  price: {
    value: priceInfo?.currentTaxIncludedValue ?? 0,
    currency: priceInfo?.currency ?? '',
  },
  image: {
    renditions: (content?.assets ?? []).map(({ renditions = [] }) => ({
      path: renditions[0]?.path ?? '',
      rendition: renditions[0]?.rendition,
    })),
  },
  description: content?.description,
  smallDescription: content?.smallDescription,
  tabs: content?.tabs,
  productBenefits: (content?.productBenefits ?? []).map((benefit) => ({
    value: benefit.name,
    icon: benefit.icon,
  })),
});

export const mapCatalogProductsDataToPlanListItem = (products: readonly ProductData[]) =>
  products.map(mapSingleCatalogProductDataToPlanListItem);
