import { useSyncExternalStore, type ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useHasAwaitedOrders } from 'tavro_library';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { Toast, ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { earlierOrder } from '../../earlierOrder';

/** Warns above the checkout, not over it, that an earlier order can still be paid as well. */
export function BelowEarlierOrder({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  const { page, notice } = useStyles(styles);
  const insets = useInsets();
  const warning = useSyncExternalStore(earlierOrder.subscribe, earlierOrder.get, earlierOrder.get);
  // Its own checkout may have told what became of it.
  const isAwaited = useHasAwaitedOrders();
  const order = isAwaited ? warning : undefined;
  const close = () => earlierOrder.set(undefined);
  return (
    <View style={page}>
      {order && (
        <View role="alert" style={[notice, { paddingTop: insets.top + scale(8) }]}>
          <Toast
            type={ToastType.WARNING}
            title={t(`checkout.news.${order}.title`)}
            message={t(`checkout.news.${order}.message`)}
            handleAction={close}
            handleClose={close}
          />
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
