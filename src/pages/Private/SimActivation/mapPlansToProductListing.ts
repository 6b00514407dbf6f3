/*
 * Turns plans into listing items one for one and in the same order; an empty list gives an empty
 * list.
 */
import type { PlanListItem } from 'tavro_library';
import type { ProductListingItem } from '../../../components/ProductListing';

export const mapPlansToProductListing = (
  plans: readonly PlanListItem[],
  onPress: (plan: PlanListItem) => void,
): ProductListingItem[] =>
  plans.map((plan) => ({
    id: plan.id,
    title: plan.title ?? plan.name,
    description: plan.smallDescription,
    price: { value: String(plan.price.value), currency: plan.price.currency },
    image: plan.image,
    benefits: plan.productBenefits,
    // Hands back the whole plan, so the caller chooses which field it needs; PackageSelection
    // takes only the id.
    onPress: () => onPress(plan),
  }));
