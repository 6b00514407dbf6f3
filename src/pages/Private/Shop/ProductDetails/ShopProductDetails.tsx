import { useFeatureTogglesContext } from 'tavro_library';
import { ProductDetails } from './ProductDetails';
import { ProductDetailsWrapper } from './ProductDetailsWrapper';

/** The page of a product in the shop's tab, in the generation that is switched on. */
export const ShopProductDetails = () =>
  useFeatureTogglesContext().isTvr4769Enabled ? <ProductDetailsWrapper /> : <ProductDetails />;
