/*
 * Draws the tab buttons from the navigator's routes and turns presses into navigation. The
 * visitor's tab rules decide whether the bar shows at all and which buttons it has. Recharge and
 * More work differently from the rest: they toggle local state that opens something above the bar,
 * while the focused tab stays as it is. The shop's button also carries the basket's count and
 * flag, and opens the basket when the shop is already in front.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useState, type ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { SSOStatusEnum, useSession } from 'tavro_library';
import { useKeyboardShown } from '../../../components/UI/useKeyboardShown';
import { later } from '../../../components/ErrorBoundary/later';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import {
  AppStackScreensEnum,
  getTabs,
  navigate,
  type TabRule,
  useOnOtherPage,
} from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { useVisitor } from '../useVisitor';
import { CountMark } from './CountMark';
import { getTabBarVisibility } from './getTabBarVisibility';
import { RechargeTabBar } from './RechargeTabBar';
import { TabButton } from './TabButton';
import { tabLooks } from './tabLooks';
import { useInboxCount } from './useInboxCount';
import { useShopBubble } from './useShopBubble';

const MoreModal = later(() => import('../moreMenu/MoreModal').then(({ MoreModal: Menu }) => Menu));

const { APP, MORE_STACK, RECHARGE_STACK, SHOP_STACK } = AppStackScreensEnum;

/** The bar below the tabs. Recharge and More open something above it in place of a tab. */
export function TabBar({ state, navigation }: BottomTabBarProps): ReactNode {
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const [isRechargeOpen, setIsRechargeOpen] = useState(false);
  useOnOtherPage(() => {
    setIsMoreOpen(false);
    setIsRechargeOpen(false);
  });
  const { t } = useTranslation();
  const visitor = useVisitor();
  const { SSOStatus } = useSession().session;
  const unread = useInboxCount();
  const shopBubble = useShopBubble();
  // iPhones keep the buttons below the keyboard.
  const isCovered = useKeyboardShown() && Platform.OS === 'android';
  const { bottom } = useInsets();
  const drawn = useStyles(styles);

  // Typed with undefined because route names are plain strings, and a route may have no rule for
  // this visitor.
  const tabs: Readonly<Record<string, TabRule | undefined>> = getTabs(visitor);
  const focused = state.routes[state.index];
  const focusedTab = focused && tabs[focused.name];
  // Has to stay below the hooks above: returning earlier would change how many run between
  // renders, which React forbids.
  if (!focusedTab || !getTabBarVisibility(focusedTab, focused)) return null;

  const pressTab = ({ key, name }: { key: string; name: string }) => {
    const isFocused = key === focused.key;
    // Returns before tabPress is emitted, so listeners don't hear of a press that opens the
    // basket.
    if (isFocused && name === SHOP_STACK && shopBubble) return shopBubble.openBasket();
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: key,
      canPreventDefault: true,
    });
    // Listeners have heard the press by now and may have prevented it. A focused tab does nothing
    // more, except the shop: with an empty basket it goes on and navigates to its own first
    // screen.
    if (defaultPrevented || (isFocused && name !== SHOP_STACK)) return;
    // For the shop this gives params { screen: ShopStackScreensEnum.SHOP }. Help has no screen in
    // tabLooks, so its params stay undefined and the tab keeps what it last showed.
    const screen = tabLooks[name]?.screen;
    navigate<string>(APP, { screen: name, params: screen ? { screen } : undefined });
  };

  const drawButton = (route: { key: string; name: string }) => {
    // More is left out because its button is drawn separately, after the others. Only an explicit
    // false from hasButton hides a tab; a rule without hasButton keeps its button.
    if (route.name === MORE_STACK || tabs[route.name]?.hasButton?.(visitor) === false) return null;
    if (route.name === RECHARGE_STACK)
      return (
        <RechargeTabBar
          key={route.key}
          rechargeModalVisible={isRechargeOpen}
          setRechargeModalVisible={(isVisible) => {
            // Closing is always allowed, but opening needs an active SSO status; otherwise the
            // request is dropped and the state stays as it was.
            if (!isVisible || SSOStatus === SSOStatusEnum.ACTIVE) setIsRechargeOpen(isVisible);
          }}
        />
      );
    const bubble = route.name === SHOP_STACK ? shopBubble : undefined;
    // While More or Recharge is open the focused tab loses its highlight, so it doesn't compete
    // with the button whose menu is showing.
    return (
      <TabButton
        key={route.key}
        name={route.name}
        isActive={route.key === focused.key && !isMoreOpen && !isRechargeOpen}
        count={bubble?.count}
        onPress={() => pressTab(route)}
        onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
      >
        {bubble?.flag}
      </TabButton>
    );
  };

  // The menu stands outside the isCovered test, so a keyboard on Android hides the buttons without
  // closing an open menu.
  return (
    <View style={[drawn.bar, { paddingBottom: bottom }]}>
      {isMoreOpen && <MoreModal onClose={() => setIsMoreOpen(false)} notificationInbox={unread} />}
      {!isCovered && (
        <View role="navigation" style={drawn.buttons}>
          {state.routes.map(drawButton)}
          <TabButton
            name={MORE_STACK}
            testID="id_tab_bar_button_more"
            isActive={(isMoreOpen || focused.name === MORE_STACK) && !isRechargeOpen}
            isExpanded={isMoreOpen}
            count={
              unread > 0 && (
                <CountMark count={unread} label={t('tabBar.unread', { number: unread })} />
              )
            }
            onPress={() => setIsMoreOpen(!isMoreOpen)}
          />
        </View>
      )}
    </View>
  );
}

const styles = createStyles(({ V2: { bottomNavigation } }) => ({
  bar: {
    backgroundColor: bottomNavigation.backgroundColor,
    boxShadow: `0 0 ${scale(12)}px rgba(0, 0, 0, 0.12)`,
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', height: scale(57) },
}));
