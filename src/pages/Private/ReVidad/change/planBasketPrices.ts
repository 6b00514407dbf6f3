import { CurrencyHelper, type Translate } from 'tavro_library';

/** What a change of plan costs; all of them texts. */
export interface PlanBasketPrices {
  /** Less than nothing when the customer gets money back. */
  priceToPay: string;
  currentPlanPrice: string;
  newPlanPrice: string;
  currency: string;
}

/** Without a sign: the label of the amount says in which direction the money goes. */
export const formatPlanPrice = (price: string, currency: string) =>
  `${currency} ${CurrencyHelper.formatAmountValue(Math.abs(Number(price) || 0))}`;

export const getBalanceLabel = (priceToPay: string, translator: Translate) =>
  translator(
    Number(priceToPay) < 0
      ? 'reVidadPage.upgradeDowngrade.basketFooter.balanceReceive'
      : 'reVidadPage.upgradeDowngrade.basketFooter.balance',
  );
