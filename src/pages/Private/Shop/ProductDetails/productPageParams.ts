/*
 * Holds page parameters that are all undefined, for emptying a route.
 */
import type { ProductPageParams } from '../../../../navigation';

/**
 * setParams merges, so a key left out would keep its old value. The Record type makes the compiler
 * ask for each parameter here.
 */
export const NO_PARAMS: Readonly<Record<keyof ProductPageParams, undefined>> = {
  id: undefined,
  product: undefined,
  fromReVidad: undefined,
  addon: undefined,
  campaignId: undefined,
  campaignSegment: undefined,
  fromDynaLink: undefined,
  openedFrom: undefined,
};
