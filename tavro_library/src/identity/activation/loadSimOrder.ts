/*
 * Looks up a SIM card by its ICCID, asks the catalogue for the title of the card's first product
 * in the given language, and passes both on to be mapped into an order.
 */
import { fetchCatalogueProducts } from '../../catalogue/contentCalls';
import { fetchIccidDetails } from '../../foundation/calls/resource';
import type { Translate } from '../../foundation/configuration/libraryConfig';
import { raise } from '../../foundation/requests/raise';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { mapSelfActivationOrder } from './activationOrder';

/** The order of a SIM card, with its package called as in the shop. */
export async function loadSimOrder(
  iccid: string,
  {
    language,
    translate,
    needsShopName = false,
  }: {
    language: string;
    translate: Translate;
    /** Without the shop's name there is nothing to show. */
    needsShopName?: boolean;
  },
) {
  const sim = await requireAnswer(fetchIccidDetails(iccid));
  const { id, name = '' } = sim.productDetails[0]?.product ?? raise();
  const findShopName = async () => {
    const products = await requireAnswer(fetchCatalogueProducts([id]));
    return products.find(({ productId }) => productId === id)?.content?.[language]?.title;
  };
  // With `needsShopName`, a failed catalogue call or a missing title rejects the whole load.
  // Without it, both fall back to the name that came with the SIM.
  const shopName = await (needsShopName ? findShopName() : findShopName().catch(() => undefined));
  return mapSelfActivationOrder(sim, shopName ?? (needsShopName ? raise() : name), translate);
}
