import { buildCartParties } from '../catalogue/cartParties';
import { toChoice } from '../catalogue/specialCarts';
import type { ProductOffer } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { findCharacteristicValue } from '../foundation/helpers/offers';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import type { UserSession } from '../foundation/session/userSession';
import { BasketTypeEnum } from '../foundation/values/basket';
import { CartActionEnum } from '../foundation/values/cart';

/** Whether money is put into a wallet or taken from it. */
export enum CreditTypeAction {
  ADD = 'ADD',
  DEDUCT = 'DEDUCT',
}

export const creditTypeActionLabels: Readonly<Record<CreditTypeAction, string>> = {
  [CreditTypeAction.ADD]: 'creditAccount.action.type.add',
  [CreditTypeAction.DEDUCT]: 'creditAccount.action.type.deduct',
};

const actionsByType: Readonly<Partial<Record<string, CreditTypeAction>>> = {
  CREDIT: CreditTypeAction.ADD,
  DEBIT: CreditTypeAction.DEDUCT,
};

type AdjustmentOffer = Pick<ProductOffer, 'id' | 'prodSpecCharValueUse'>;

/** Nothing for an offer that moves no money. */
export const getCreditTypeAction = ({ prodSpecCharValueUse }: AdjustmentOffer) =>
  actionsByType[findCharacteristicValue('adjustmentType', prodSpecCharValueUse) ?? ''];

export interface CreditAdjustmentOption {
  id: string;
  label: string;
}

/** What the agent may do with the wallet. */
export const mapCreditAdjustmentOptions = (
  offers: readonly AdjustmentOffer[],
  translate: Translate,
): CreditAdjustmentOption[] =>
  offers.flatMap((offer) => {
    const action = getCreditTypeAction(offer);
    const label = action && translate(creditTypeActionLabels[action]);
    return label ? [{ id: offer.id, label }] : [];
  });

export interface WalletAdjustment {
  /** The amount. */
  walletValue: string;
  /** Of the reason. */
  adjustmentCode?: string;
  /** What the agent says to it. */
  adjustmentReason?: string;
  /** The adjustment offer. */
  productId?: string;
  priceType?: string;
}

export const buildWalletAdjustmentCart = (
  {
    walletValue,
    adjustmentCode = '',
    adjustmentReason,
    productId = '',
    priceType = 'ONETIME',
  }: WalletAdjustment,
  session: UserSession,
): ServerShoppingCart => ({
  type: BasketTypeEnum.ADJUST_WALLET,
  cartItem: [
    {
      action: CartActionEnum.ADD,
      product: {
        id: productId,
        '@type': 'product',
        productCharacteristic: [
          toChoice('walletValue', walletValue),
          toChoice('adjustmentCode', adjustmentCode),
          ...(adjustmentReason
            ? [{ name: 'adjustmentReason', value: adjustmentReason, configValue: false }]
            : []),
        ],
      },
      cartItem: [],
      itemPrice: [{ priceType }],
    },
  ],
  ...buildCartParties(BasketTypeEnum.ADJUST_WALLET, session),
});

/** Whoever tries again may give another reason, or write the amount in another way: the money counts. */
export const describeMoney = ({ productId = '', walletValue }: WalletAdjustment) =>
  `${productId}/${Number(walletValue)}`;

/** The offer of an adjustment that is described so. */
export const getMoneyOffer = (money: string) => money.split('/')[0];
