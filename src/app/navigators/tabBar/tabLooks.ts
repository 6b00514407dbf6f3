/*
 * Maps route names to the icon and text key of their tab button, and optionally to the screen a
 * press leads to. TabButton draws nothing for a name that has no entry here, while TabBar reads
 * the screen when it navigates.
 */
import type { ImageSourcePropType } from 'react-native';
import { HelpIcon, MoreMenuIcon, RechargeIcon, ReVidadIcon, ShopIcon } from '../../../assets';
import { MirelMenuIcon } from '../../../assets/BottomTabBar';
import {
  AppStackScreensEnum,
  AuthStackEnum,
  ReVidadStackScreensEnum,
  ShopStackScreensEnum,
} from '../../../navigation';

interface TabLook {
  icon: ImageSourcePropType;
  /** Key of its text. */
  label: string;
  /** Where a press on the button leads within the tab; else it shows what it showed last. */
  screen?: string;
}

/**
 * A new tab needs an entry here under its exact route name, or its button stays out of the bar.
 * Recharge and More have no screen because their buttons don't navigate to a tab.
 */
export const tabLooks: Readonly<Record<string, TabLook>> = {
  [AppStackScreensEnum.MY_TAVRO_STACK]: {
    icon: ReVidadIcon,
    label: 'common.navigation.reVidad',
    screen: ReVidadStackScreensEnum.HOME,
  },
  [AuthStackEnum.AUTH]: { icon: ReVidadIcon, label: 'common.navigation.homeGuest' },
  [AppStackScreensEnum.SHOP_STACK]: {
    icon: ShopIcon,
    label: 'common.navigation.shop',
    screen: ShopStackScreensEnum.SHOP,
  },
  [AppStackScreensEnum.RECHARGE_STACK]: { icon: RechargeIcon, label: 'common.navigation.recharge' },
  [AppStackScreensEnum.MIREL_STACK]: { icon: MirelMenuIcon, label: 'common.navigation.mirel' },
  [AppStackScreensEnum.HELP_STACK]: { icon: HelpIcon, label: 'common.navigation.helpScreen' },
  [AppStackScreensEnum.MORE_STACK]: { icon: MoreMenuIcon, label: 'common.navigation.more' },
};
