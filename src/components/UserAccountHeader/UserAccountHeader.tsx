import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react';
import { View } from 'react-native';
import {
  getCurrentAndRemainingAccounts,
  SessionProviderRoleEnum,
  SessionContext,
  useAccountSession,
  useWalletLogic,
} from 'tavro_library';
import type { RechargeType } from '../../navigation';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Shimmer } from '../UI/Shimmer/Shimmer';
import { UserAccountWallet } from '../UserAccountWallet/UserAccountWallet';
import { AccountEntry } from './AccountEntry';
import { HEADER_HEIGHT, UserAccountsDropdown } from './UserAccountsDropdown';

export interface UserAccountHeaderHandle {
  /** Reads the balance again. */
  fetchWallet: () => void;
}

interface UserAccountHeaderProps {
  ref?: Ref<UserAccountHeaderHandle>;
  /** The balance, where the screen has read it already. */
  wallet?: ReturnType<typeof useWalletLogic>;
  /** Changes the recharge page in place, instead of opening the recharge. */
  handleRechargeTypeUpdate?: (page: RechargeType) => void;
  /** The recharge page that is shown already. */
  selectedRechargePage?: RechargeType | undefined;
  /** The screen below is not ready for another line. */
  isParentLoading?: boolean;
  /** Shows no balance, and leaves only the way out of the account. */
  disableWalletAndActions?: boolean;
}

/** Says which part of the account the user looks at and what its wallet holds, and changes both. */
export function UserAccountHeader({
  ref,
  wallet,
  handleRechargeTypeUpdate,
  selectedRechargePage,
  isParentLoading = false,
  disableWalletAndActions = false,
}: UserAccountHeaderProps) {
  const { session, accountDataList } = useAccountSession();
  const { selectAccountOrSubscription } = use(SessionContext);
  const { isUserAuthenticated, role } = session;
  const { currentAccount, remainingAccounts } = getCurrentAndRemainingAccounts(
    accountDataList,
    session,
  );
  const isWalletDisabled = disableWalletAndActions || role === SessionProviderRoleEnum.INITIAL;
  const areControlsDisabled =
    isParentLoading || (isUserAuthenticated && role === SessionProviderRoleEnum.GUEST_BAU);

  const [isDropdownOpen, setIsDropdownOpen] = useState(false);
  const ownWallet = useWalletLogic({ disableWallet: isWalletDisabled || wallet !== undefined });
  const { walletInfo, isLoading, hasError, fetchWallet } = wallet ?? ownWallet;
  useImperativeHandle(ref, () => ({ fetchWallet }), [fetchWallet]);

  const navigation = use(NavigationContext);
  /** Something may have been paid meanwhile. */
  const comeBack = useEffectEvent(() => {
    if (!wallet && !isLoading) fetchWallet();
  });
  useEffect(() => navigation?.addListener('focus', () => comeBack()), [navigation]);

  const drawn = useStyles(styles);
  return (
    <View style={[drawn.row, isDropdownOpen && drawn.open]}>
      {currentAccount ? (
        <Touchable
          label={undefined}
          aria-expanded={isDropdownOpen}
          disabled={isParentLoading}
          onPress={() => setIsDropdownOpen(true)}
          style={drawn.account}
        >
          <AccountEntry entry={currentAccount} hasMore={accountDataList.length > 1} />
        </Touchable>
      ) : (
        <View style={drawn.account} />
      )}
      {!isWalletDisabled && (
        <UserAccountWallet
          walletInfo={walletInfo}
          walletError={hasError}
          onReloadWallet={fetchWallet}
          isVisible={!isDropdownOpen}
          handleRechargeTypeUpdate={handleRechargeTypeUpdate}
          selectedRechargePage={selectedRechargePage}
          currentUserAccountInfo={currentAccount}
          disabled={areControlsDisabled}
        >
          {/* In the button's place, so that a pop-up from which the balance is read again stays. */}
          {isLoading ? <Shimmer plain style={drawn.placeholder} /> : undefined}
        </UserAccountWallet>
      )}
      {isDropdownOpen && (
        <UserAccountsDropdown
          userAccounts={remainingAccounts}
          hideActions={disableWalletAndActions || areControlsDisabled}
          onAccountPress={selectAccountOrSubscription}
          onClose={() => setIsDropdownOpen(false)}
        />
      )}
    </View>
  );
}

const styles = createStyles(({ userAccountHeader }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: Metrics.screen.width,
    height: HEADER_HEIGHT,
    paddingStart: scale(30),
  },
  open: { backgroundColor: userAccountHeader.dropdownBackground },
  account: { flexShrink: 1, minWidth: scale(44), height: HEADER_HEIGHT, justifyContent: 'center' },
  placeholder: {
    width: scale(100),
    height: scale(30),
    margin: scale(15),
    borderRadius: scale(4),
  },
}));
