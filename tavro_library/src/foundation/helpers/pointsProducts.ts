import { PricingModelEnum } from '../values/internal/offers';

/** Whether a product is bought with loyalty points. */
export const isPointsProduct = ({ pricingModel }: { pricingModel?: string }) =>
  pricingModel === PricingModelEnum.LOYALTY;
