import { useSession } from 'tavro_library';
import { UserAccountWallet } from '../../../components/UserAccountWallet/UserAccountWallet';
import { AppStackScreensEnum, AuthStackEnum, navigate } from '../../../navigation';
import { TabButton } from './TabButton';

interface RechargeTabBarProps {
  rechargeModalVisible: boolean;
  /** Asks to open or close the options; the bar decides. */
  setRechargeModalVisible: (isVisible: boolean) => void;
}

/** The button that offers the ways to recharge, in place of opening a tab. */
export function RechargeTabBar({
  rechargeModalVisible,
  setRechargeModalVisible,
}: RechargeTabBarProps) {
  const { isUserAuthenticated } = useSession().session;
  return (
    <UserAccountWallet
      topPlacement
      isPopUpVisible={rechargeModalVisible}
      handleExternalPopUpControl={setRechargeModalVisible}
    >
      <TabButton
        name={AppStackScreensEnum.RECHARGE_STACK}
        testID="id_tab_bar_button_recharge"
        isActive={rechargeModalVisible}
        isExpanded={rechargeModalVisible}
        hasIndicator={false}
        onPress={() =>
          isUserAuthenticated
            ? setRechargeModalVisible(!rechargeModalVisible)
            : navigate(AuthStackEnum.AUTH, { screen: AuthStackEnum.LOGIN })
        }
      />
    </UserAccountWallet>
  );
}
