import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { SessionProviderRoleEnum, useSession, WalletActionEnum } from 'tavro_library';
import {
  AppStackScreensEnum,
  navigate,
  RechargeTypeEnum,
  type RechargeType,
} from '../../navigation';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../theme';
import { Popover } from '../overlay/Popover';
import { HeaderButton } from '../UI/Header';
import { Icon } from '../UI/Icon/Icon';
import { ListItem } from '../UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../UI-V2/Typography/Typography';

interface WalletAction {
  id: WalletActionEnum;
  /** Key of its text. */
  label: string;
  icon: string;
  /** The recharge page that it opens; without one it turns the pop-up into a panel. */
  page?: RechargeType;
}

const actions: readonly WalletAction[] = [
  {
    id: WalletActionEnum.DoviRecharge,
    label: 'common.reVidad.actionLabels.doviRecharge',
    icon: 'DoviCard',
    page: RechargeTypeEnum.DOVI_CARD,
  },
  {
    id: WalletActionEnum.Recharge,
    label: 'common.reVidad.actionLabels.recharge',
    icon: 'DefaultCard',
    page: RechargeTypeEnum.DEFAULT,
  },
  {
    id: WalletActionEnum.Manage,
    label: 'header.topNavigation.manageBalance',
    icon: 'ManageBalance',
  },
];

interface UserAccountWalletProps {
  /** What the pop-up points at. */
  children: ReactNode;
  isPopUpVisible?: boolean;
  /** Told false whenever the pop-up closes. */
  handleExternalPopUpControl?: (isVisible: boolean) => void;
  /** Opens the pop-up above what it points at. */
  topPlacement?: boolean;
}

/** The ways to recharge the account's balance, in a pop-up beside what it wraps. */
export function UserAccountWallet({
  children,
  isPopUpVisible = false,
  handleExternalPopUpControl,
  topPlacement = false,
}: UserAccountWalletProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  const { role } = useSession().session;
  const [isManaging, setIsManaging] = useState(false);
  const title = t(
    isManaging ? 'header.topNavigation.manageBalance' : 'reVidadPage.wallet.rechargeOptions',
  );

  const close = () => {
    setIsManaging(false);
    handleExternalPopUpControl?.(false);
  };
  const offered = actions.filter(({ page }) => page || role === SessionProviderRoleEnum.ADMIN);

  return (
    <Popover
      isVisible={isPopUpVisible}
      placement={topPlacement ? 'top' : 'bottom'}
      offset={scale(8)}
      label={title}
      onRequestClose={close}
      content={
        <View style={drawn.card}>
          <View style={drawn.header}>
            <TypographyV2 type={TypographyTypeV2.H4} role="heading">
              {title}
            </TypographyV2>
            <HeaderButton action={close} size={scale(16)} />
          </View>
          {isManaging ? (
            <TypographyV2 type={TypographyTypeV2.BodyM} style={drawn.text}>
              {t('onItsWay.text')}
            </TypographyV2>
          ) : (
            offered.map(({ id, label, icon, page }, position) => (
              <ListItem
                key={id}
                titleComponentProps={{
                  type: TypographyTypeV2.BodyL,
                  weight: TypographyWeight.Medium,
                }}
                showDivider={position < offered.length - 1}
                item={{
                  id,
                  title: t(label),
                  leftElement: <Icon name={icon} size={24} tintColor={theme.V2.text.primary} />,
                  onClick: () => {
                    if (!page) return setIsManaging(true);
                    close();
                    navigate(AppStackScreensEnum.RECHARGE_STACK, { rechargeType: page });
                  },
                }}
              />
            ))
          )}
        </View>
      }
    >
      {children}
    </Popover>
  );
}

const styles = createStyles(({ V2 }) => ({
  card: {
    width: Metrics.screen.width - scale(20),
    paddingVertical: scale(12),
    paddingHorizontal: scale(20),
    borderRadius: scale(16),
    backgroundColor: V2.background.surface.primary,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scale(44),
  },
  text: { paddingVertical: scale(16), color: V2.text.secondary },
}));
