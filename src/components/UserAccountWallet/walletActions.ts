import { SessionProviderRoleEnum, WalletActionEnum, type UserSession } from 'tavro_library';
import { RechargeTypeEnum, type RechargeType } from '../../navigation';
import { type ListedAction } from '../ActionsList/ActionsList';

const { DoviRecharge, Manage, Recharge } = WalletActionEnum;

const pages: Record<WalletActionEnum, RechargeType> = {
  [DoviRecharge]: RechargeTypeEnum.DOVI_CARD,
  [Recharge]: RechargeTypeEnum.DEFAULT,
  [Manage]: RechargeTypeEnum.MANAGE,
};

/** The recharge page that an option stands for. */
export const getRechargeTypeByActionEnum = (walletAction: WalletActionEnum) => pages[walletAction];

/** Only an admin manages the balance, and nobody is sent to the recharge page that is shown already. */
export const prepareWalletActions = (
  { role }: UserSession,
  options: readonly ListedAction<WalletActionEnum>[],
  selectedRechargePage?: RechargeType,
): ListedAction<WalletActionEnum>[] =>
  options
    .filter(({ id }) => id !== Manage || role === SessionProviderRoleEnum.ADMIN)
    .map((option) => ({
      ...option,
      isFocused: option.id !== Manage && pages[option.id] === selectedRechargePage,
    }));
