import type { AccountAddon, CampaignParams, ProductData } from 'tavro_library';

/** What the page of a product can be opened with. */
export interface ProductPageParams extends CampaignParams {
  /** Of its offer. */
  id?: string;
  /** What is known of it already. */
  product?: ProductData;
  /** Opened from the account home, for an add-on that the customer has. */
  fromReVidad?: boolean;
  addon?: AccountAddon;
  /** Opened by a link, which nothing that lies below belongs to. */
  fromDynaLink?: boolean;
  /** The tab to return to, when the page has a tab of its own: tabs go back to the first one. */
  openedFrom?: string;
}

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
