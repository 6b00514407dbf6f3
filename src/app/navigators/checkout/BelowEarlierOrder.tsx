import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore, type ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useHasAwaitedOrders } from 'tavro_library';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { Toast } from '../../../components/UI-V2/Toast/Toast';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { closeNews, describeNews, earlierOrder, hasEnd, roomsForNews } from '../../earlierOrder';

/** Whoever leaves the checkout has read that nothing was paid; what was ordered can still be looked at. */
function useRoomForNews() {
  const isInView = useIsFocused();
  useEffect(() => {
    if (!isInView) return undefined;
    roomsForNews.set(roomsForNews.get() + 1);
    return () => {
      if (earlierOrder.get()?.outcome === 'notOrdered') closeNews();
      roomsForNews.set(roomsForNews.get() - 1);
    };
  }, [isInView]);
  return isInView;
}

/** Tells above the checkout, not over it, what became of an earlier order, or that it can still be paid. */
export function BelowEarlierOrder({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  const { page, notice } = useStyles(styles);
  const insets = useInsets();
  const isInView = useRoomForNews();
  const news = useSyncExternalStore(earlierOrder.subscribe, earlierOrder.get, earlierOrder.get);
  // Its own checkout may have told what became of it.
  const isAwaited = useHasAwaitedOrders();
  const order = (hasEnd(news) ? isInView : isAwaited) ? news : undefined;
  return (
    <View style={page}>
      {order && (
        <View role="alert" style={[notice, { paddingTop: insets.top + scale(8) }]}>
          <Toast {...describeNews(order, t)} />
        </View>
      )}
      <SafeAreaInsetsContext value={order ? { ...insets, top: 0 } : insets}>
        {children}
      </SafeAreaInsetsContext>
    </View>
  );
}

const styles = createStyles(({ background }) => ({
  page: { flex: 1, backgroundColor: background },
  notice: { alignItems: 'center', paddingBottom: scale(8) },
}));
