import type { Translate } from 'tavro_library';

/** What a change of plan costs; all of them texts. */
export interface PlanBasketPrices {
  /** Less than nothing when the customer gets money back. */
  priceToPay: string;
  currentPlanPrice: string;
  newPlanPrice: string;
  currency: string;
}

/** The summary shows whole riyals; the checkout has the exact price. */
const getWholeAmount = (price: string) => Number.parseInt(price, 10) || 0;

export const formatWholePrice = (price: string, currency: string) =>
  `${currency} ${Math.abs(getWholeAmount(price))}`;

/** Says in which direction the money goes. */
export const getBalanceLabel = (priceToPay: string, translator: Translate) =>
  translator(
    getWholeAmount(priceToPay) < 0
      ? 'reVidadPage.upgradeDowngrade.basketFooter.balanceReceive'
      : 'reVidadPage.upgradeDowngrade.basketFooter.balance',
  );
