import type { ShopPlanPrice } from 'tavro_library';

/** What is paid in the end: the page names one price for each plan, with tax. */
export const getTotal = ({ value, taxIncludedValue }: ShopPlanPrice) => taxIncludedValue ?? value;
