import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore, type ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useAwaitedOrders } from 'tavro_library';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { Toast } from '../../../components/UI-V2/Toast/Toast';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { closeNews, describeNews, earlierOrders, hasEnd, roomsForNews } from '../../earlierOrder';

/** Whoever leaves the checkout has read that nothing was paid; what was ordered can still be looked at. */
function useRoomForNews() {
  const isInView = useIsFocused();
  useEffect(() => {
    if (!isInView) return undefined;
    roomsForNews.set(roomsForNews.get() + 1);
    return () => {
      closeNews('notOrdered');
      roomsForNews.set(roomsForNews.get() - 1);
    };
  }, [isInView]);
  return isInView;
}

/** Tells above the checkout, not over it, what became of an earlier order, or that it can still be paid. */
export function BelowEarlierOrder({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  const { page, notices } = useStyles(styles);
  const insets = useInsets();
  const isInView = useRoomForNews();
  const orders = useSyncExternalStore(
    earlierOrders.subscribe,
    earlierOrders.get,
    earlierOrders.get,
  );
  const awaited = useAwaitedOrders();
  const news = orders
    // Without an end it holds until the buyer has heard elsewhere what became of it.
    .filter((order) => (hasEnd(order) ? isInView : awaited.includes(order.cartId)))
    .filter(({ outcome }, at, all) => all.findIndex((each) => each.outcome === outcome) === at);
  const hasNews = news.length > 0;
  return (
    <View style={page}>
      {hasNews && (
        <View role="alert" style={[notices, { paddingTop: insets.top + scale(8) }]}>
          {news.map((order) => (
            <Toast key={order.outcome} {...describeNews(order, t)} />
          ))}
        </View>
      )}
      <SafeAreaInsetsContext value={hasNews ? { ...insets, top: 0 } : insets}>
        {children}
      </SafeAreaInsetsContext>
    </View>
  );
}

const styles = createStyles(({ background }) => ({
  page: { flex: 1, backgroundColor: background },
  notices: { alignItems: 'center', gap: scale(8), paddingBottom: scale(8) },
}));
