/*
 * Shows the orders in one list, the latest before the past ones, each group under its own heading.
 * useUserOrders holds the data and the request states; this page turns them into rows and passes
 * its operations down to the cards. It loads anew when the page regains focus, and clears
 * cancellation errors when it loses it. A failed load replaces the page with an error that can be
 * retried, and an empty result gives a picture with a way to the shop.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, Image, ScrollView, StyleSheet, View } from 'react-native';
import {
  SessionProviderRoleEnum,
  useSession,
  useUserOrders,
  type UserOrderEntry,
} from 'tavro_library';
import { IllustrationEmptyBasket } from '../../../assets';
import { ReVidadErrorPage } from '../../../components/ReVidadErrorPage/ReVidadErrorPage';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { RefreshableScroll } from '../../../components/UI/RefreshableScroll/RefreshableScroll';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useUnseenFailure } from '../../../components/UI-V2/Toast/useUnseenFailure';
import { openShop } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { MyOrderCard } from './MyOrderCard';
import { MyOrderShimmer } from './MyOrderShimmer';

/**
 * A heading or an order. The two are told apart by the presence of title, so an order's row must
 * not get a field of that name.
 */
type Row = { key: string; title: string } | { key: string; entry: UserOrderEntry };

/** What the selected account or line has ordered, and how far it has come. */
export function MyOrder({ customBack }: { customBack?: () => void }) {
  const { t, i18n } = useTranslation();
  // The rest stays together in logic: the operations and the cancellation reasons that each card
  // needs.
  const {
    orders: { latestOrders, pastOrders },
    isLoadingOrders,
    hasOrdersError,
    reloadFetch,
    ...logic
  } = useUserOrders({ language: i18n.language });

  const navigation = useNavigation();
  const tellUnseen = useUnseenFailure();
  /** The tab keeps the page, and a parcel travels on meanwhile. */
  const comeBack = useEffectEvent(() => {
    // A load that is already running brings fresh data anyway, so a focus during it doesn't start
    // a second one.
    if (!isLoadingOrders) reloadFetch();
  });
  // addListener returns its own unsubscribe function, which the effect hands back as cleanup. As
  // an effect event, comeBack sees the current loading state without the listener being attached
  // again on each render.
  useEffect(() => navigation.addListener('focus', () => comeBack()), [navigation]);
  /** A refusal that was read here isn't told again on the way back, unlike one that comes meanwhile. */
  const leave = useEffectEvent(() => {
    // Runs over both groups, since a refused cancellation can belong to either. An error left
    // standing would open its card's dialog again on return.
    for (const { order, cancelOrderStatus } of [...latestOrders, ...pastOrders])
      if (cancelOrderStatus.error) logic.resetCancelOrderStatus(order.orderNumber);
  });
  // A request still under way at this moment has no error to clear. If it fails later, its error
  // survives until the user comes back.
  useEffect(() => navigation.addListener('blur', () => leave()), [navigation]);

  const pageHeader = (
    <AccountPageTitle title={t('myOrders.title')} customBack={() => customBack?.()} />
  );

  // Must stay below the hooks: returning before them would change their number between renders.
  if (hasOrdersError)
    return (
      <SafeArea>
        {pageHeader}
        <ReVidadErrorPage reload={reloadFetch} />
      </SafeArea>
    );

  // An empty group yields no heading either: two latest orders and no past ones make three rows,
  // and none at all make an empty list, which leads to NoOrders.
  const toRows = (key: string, title: string, entries: UserOrderEntry[]): Row[] =>
    entries.length > 0
      ? [{ key, title }, ...entries.map((entry) => ({ key: entry.order.orderNumber, entry }))]
      : [];
  // Headings and orders share one key space, so an order number has to be unique across both
  // groups and differ from "latest" and "past".
  const rows = [
    ...toRows('latest', t('myOrders.latest.orders'), latestOrders),
    ...toRows('past', t('myOrders.past.orders'), pastOrders),
  ];

  const drawRow = (row: Row) =>
    'title' in row ? (
      <Typography type={TypographyType.H6} role="heading" bold align="left" style={styles.row}>
        {row.title}
      </Typography>
    ) : (
      <View style={styles.row}>
        <MyOrderCard
          userOrder={row.entry.order}
          stateRequest={row.entry.orderDetailStatus}
          cancelOrderState={row.entry.cancelOrderStatus}
          fetchProcuctDetail={logic.fetchOrderDetail}
          resetCancelOrderStatus={logic.resetCancelOrderStatus}
          cancelMyOrder={(cancellation) =>
            logic.cancelOrder({
              ...cancellation,
              // The card shows the failure in its dialog; this call is for a user who is elsewhere
              // by then. It names the order, because the message appears without its card.
              onErrorCallback: ({ isUnclear }) =>
                tellUnseen(
                  t('myOrders.order.cancel.confirmCancel'),
                  t(isUnclear ? 'myOrders.order.cancel.unclear' : 'myOrders.order.cancel.failed', {
                    number: row.entry.order.orderNumber,
                  }),
                ),
            })
          }
          fetchCancellationRefData={logic.fetchCancellationRefData}
          cancellationRefData={logic.cancellationRefData}
        />
      </View>
    );

  // The header is drawn separately during loading, when the shimmer stands in for the content.
  // Afterwards it belongs to the scrolling content and moves with it, so exactly one is shown at a
  // time.
  return (
    <SafeArea>
      <GuestNotice />
      {isLoadingOrders && pageHeader}
      <MyOrderShimmer isLoading={isLoadingOrders}>
        {rows.length > 0 ? (
          <RefreshableScroll
            onRefresh={reloadFetch}
            componentToInject={
              <FlatList
                data={rows}
                keyExtractor={({ key }) => key}
                renderItem={({ item }) => drawRow(item)}
                ListHeaderComponent={pageHeader}
                maxToRenderPerBatch={3}
                windowSize={5}
                showsVerticalScrollIndicator={false}
                contentContainerStyle={styles.list}
              />
            }
          />
        ) : (
          <RefreshableScroll
            onRefresh={reloadFetch}
            componentToInject={<ScrollView showsVerticalScrollIndicator={false} />}
          >
            {pageHeader}
            <NoOrders />
          </RefreshableScroll>
        )}
      </MyOrderShimmer>
    </SafeArea>
  );
}

/**
 * The caller wraps it in a scroll view of its own, so that an empty page can be pulled to refresh
 * as well.
 */
function NoOrders() {
  const { t } = useTranslation();
  const { role } = useSession().session;
  return (
    <View style={styles.empty}>
      <Image source={IllustrationEmptyBasket} style={styles.picture} />
      <Typography type={TypographyType.P1}>{t('myOrders.order.empty')}</Typography>
      {/* Guests of the older programme have no shop. */}
      {role !== SessionProviderRoleEnum.GUEST_BAU && (
        <Button title={t('myOrders.order.toShop')} onPress={openShop} />
      )}
    </View>
  );
}

/** Guests of the older programme have no account whose orders could be shown. */
function GuestNotice() {
  // Open from the start, but visible just for a guest of that role without an account. Closing it
  // lasts as long as the component stays mounted.
  const { t } = useTranslation();
  const { role, accountId } = useSession().session;
  const [isOpen, setIsOpen] = useState(true);
  const close = () => setIsOpen(false);
  return (
    <FeedbackOverlay
      isVisible={isOpen && role === SessionProviderRoleEnum.GUEST_BAU && !accountId}
      title={t('myOrders.bau.user.title')}
      titleBold
      message={t('myOrders.bau.user.description')}
      textAlign="center"
      buttons={[{ label: t('modals.buttons.close'), action: close }]}
      onClose={close}
    />
  );
}

/**
 * The gap separates headings and cards alike, so rows need no vertical margins of their own.
 */
const styles = StyleSheet.create({
  list: { gap: scale(16), paddingBottom: scale(30) },
  row: { marginHorizontal: scale(20) },
  empty: {
    alignItems: 'center',
    gap: scale(24),
    paddingVertical: scale(40),
    paddingHorizontal: scale(20),
  },
  picture: { width: scale(180), height: scale(180) },
});
