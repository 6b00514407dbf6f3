import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { WithBasket } from '../../../components/Basket/WithBasket';
import { TabBar } from './TabBar';

/** The bar with the basket sheet above it. */
export const TabBarWithBasket = (props: BottomTabBarProps) => (
  <WithBasket>
    <TabBar {...props} />
  </WithBasket>
);
