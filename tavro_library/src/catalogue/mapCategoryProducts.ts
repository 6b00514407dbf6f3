/*
 * Builds the product list of one category from offers and contents that are already loaded.
 * Pairing goes by the varieties the content offers to choose, and the products keep the order of
 * the contents. The eSIM swaps can be dropped only after pairing, because the mark they are known
 * by is set while offer and content are merged.
 */
import type { ProductOffer } from '../foundation/calls/productManagement';
import { PricingModelEnum } from '../foundation/values/internal/offers';
import type { CatalogueContentProduct } from './contentProduct';
import { BY_CHOICE, pairProducts } from './loadProducts';
import type { ProductData } from './productData';

/**
 * A category always names a model, so the offer's own prices don't decide it.
 */
export const getPricingModel = (isPointsCategory: boolean) =>
  isPointsCategory ? PricingModelEnum.LOYALTY : PricingModelEnum.MONETARY;

/** A SIM card can be changed for an eSIM only by who has one. */
export const dropEsimSwaps = (products: ProductData[], canBuyEsim: boolean) =>
  products.filter(({ isESimSwap }) => canBuyEsim || !isESimSwap);

export const mapCategoryProducts = ({
  productsData,
  productsContentData,
  language,
  canBuyEsim,
  isPointsCategory = false,
}: {
  productsData: readonly ProductOffer[];
  productsContentData: readonly CatalogueContentProduct[];
  language: string;
  canBuyEsim: boolean;
  isPointsCategory?: boolean;
}) =>
  dropEsimSwaps(
    pairProducts(productsData, productsContentData, BY_CHOICE, {
      language,
      pricingModel: getPricingModel(isPointsCategory),
    }),
    canBuyEsim,
  );
