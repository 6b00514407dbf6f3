import { useState, type ReactNode } from 'react';
import { useSession, WalletActionEnum, type WalletInfo } from 'tavro_library';
import { AppStackScreensEnum, navigate, type RechargeType } from '../../navigation';
import { useTranslation } from '../../texts';
import { scale } from '../../theme';
import { ActionsList } from '../ActionsList/ActionsList';
import { later } from '../ErrorBoundary/later';
import { PopUp } from '../PopUp/PopUp';
import { BalanceButton } from './BalanceButton';
import { getRechargeTypeByActionEnum, prepareWalletActions } from './walletActions';

const ManageBalance = later(() =>
  import('./ManageBalance').then(({ ManageBalance: Management }) => Management),
);

interface UserAccountWalletProps {
  walletInfo?: WalletInfo | undefined;
  /** Draws the button with the balance, where nothing else is wrapped. */
  isVisible?: boolean;
  walletError?: boolean;
  onReloadWallet?: () => void;
  /** Changes the recharge page in place, instead of opening the recharge. */
  handleRechargeTypeUpdate?: ((page: RechargeType) => void) | undefined;
  /** Told false whenever the pop-up closes. */
  handleExternalPopUpControl?: (isVisible: boolean) => void;
  /** The recharge page that is shown already. */
  selectedRechargePage?: RechargeType | undefined;
  /** What the user looks at: the account or one of its lines. Nobody hears of failures without it. */
  currentUserAccountInfo?: { id: string } | undefined;
  /** Opens the pop-up from outside. */
  isPopUpVisible?: boolean;
  /** What the pop-up points at, in place of the button with the balance. */
  children?: ReactNode;
  /** Opens the pop-up above what it points at. */
  topPlacement?: boolean;
  /** Only for the button with the balance. */
  disabled?: boolean;
}

const labels: readonly { id: WalletActionEnum; label: string }[] = [
  { id: WalletActionEnum.DoviRecharge, label: 'common.reVidad.actionLabels.doviRecharge' },
  { id: WalletActionEnum.Recharge, label: 'common.reVidad.actionLabels.recharge' },
  { id: WalletActionEnum.Manage, label: 'header.topNavigation.manageBalance' },
];

/** The balance of the account, with a pop-up of what can be done with it. */
export function UserAccountWallet({
  walletInfo,
  isVisible = true,
  walletError = false,
  onReloadWallet,
  handleRechargeTypeUpdate,
  handleExternalPopUpControl,
  selectedRechargePage,
  currentUserAccountInfo,
  isPopUpVisible = false,
  children,
  topPlacement = false,
  disabled = false,
}: UserAccountWalletProps) {
  const { t } = useTranslation();
  const { session } = useSession();
  const [popUpOpen, setPopUpOpen] = useState(false);
  const [showManage, setShowManage] = useState(false);
  const isOpen = isPopUpVisible || popUpOpen;
  const isBalanceExpected = currentUserAccountInfo !== undefined;

  const close = () => {
    handleExternalPopUpControl?.(false);
    setPopUpOpen(false);
    setShowManage(false);
  };

  const choose = (action: WalletActionEnum) => {
    if (action === WalletActionEnum.Manage) return setShowManage(true);
    const page = getRechargeTypeByActionEnum(action);
    close();
    if (handleRechargeTypeUpdate) handleRechargeTypeUpdate(page);
    else navigate(AppStackScreensEnum.RECHARGE_STACK, { rechargeType: page });
  };

  const options = labels.map(({ id, label }) => ({ id, label: t(label) }));
  return (
    <PopUp
      isVisible={isOpen}
      onClose={close}
      isFullWidth
      placement={topPlacement ? 'top' : 'bottom'}
      verticalOffset={topPlacement ? 0 : scale(-10)}
      paddingBottom={!showManage}
      popUpData={
        showManage
          ? { title: t('header.topNavigation.manageBalance'), component: <ManageBalance /> }
          : {
              title: t('reVidadPage.wallet.rechargeOptions'),
              component: (
                <ActionsList
                  options={prepareWalletActions(session, options, selectedRechargePage)}
                  onPressOption={choose}
                  error={{ hasError: walletError && isBalanceExpected, onReload: onReloadWallet }}
                />
              ),
            }
      }
    >
      {children ??
        (isVisible && (
          <BalanceButton
            wallet={walletError ? undefined : walletInfo}
            isExpected={isBalanceExpected}
            disabled={disabled}
            isExpanded={isOpen}
            onPress={() => setPopUpOpen(true)}
          />
        ))}
    </PopUp>
  );
}
