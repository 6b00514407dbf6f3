import type { AccountPlan, ProductContent } from 'tavro_library';

/** Shows what the catalogue says of a plan or of one of its allowances. */
export type OpenDetails = (content?: ProductContent, plan?: AccountPlan) => void;

/** Which part of the plans couldn't be loaded. */
export interface PlansErrors {
  hasUsageError: boolean;
  hasUsageBySubError: boolean;
}
