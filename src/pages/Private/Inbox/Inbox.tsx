/*
 * Shows the inbox page: a category picker above an area that holds a placeholder, an error or the
 * messages. All data and state come from useInboxLogic; this component starts the first load,
 * reports messages as read once loading is over, and passes the callbacks for opening and closing
 * down to the list.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInboxLogic } from 'tavro_library';
import { useBadge } from '../../../components/BadgeContext/BadgeContext';
import { ProductCategoriesPicker } from '../../../components/ProductCategoriesPicker/ProductCategoriesPicker';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { InboxShimmer } from './InboxShimmer';
import { NotificationsList } from './NotificationsList';

/** What the operator has sent to the selected line. Whatever is loaded counts as read. */
export function Inbox({ customBack }: { customBack?: () => void }) {
  const { t, i18n } = useTranslation();
  const { setFromInbox } = useBadge();
  const inbox = useInboxLogic({ language: i18n.language, translator: t });
  const { selectedCategory, onChangeSelectedCategory } = inbox;
  const { isWaiting, isLoading, hasError } = inbox.notificationStatus;

  // An effect event sees the inbox of the latest render without being a dependency, so the load
  // starts on mount and isn't repeated when the inbox object changes.
  const start = useEffectEvent(() => inbox.loadNotifications());
  useEffect(() => start(), []);

  const markRead = useEffectEvent(() => void inbox.onReadNotifications());
  // Runs after mount and whenever isLoading changes, but acts just when it is false. A reload that
  // sets isLoading and clears it again therefore marks the new messages too.
  useEffect(() => {
    if (!isLoading) markRead();
  }, [isLoading]);

  // Choosing the current category again is what loads it anew. This bypasses the picker's handler,
  // which ignores that choice.
  const reload = () => onChangeSelectedCategory(selectedCategory);
  const drawMessages = () => {
    // Tested before the error, so a retry shows the placeholder even if the last failure is still
    // set.
    if (isWaiting || isLoading) return <InboxShimmer />;
    if (hasError) return <ErrorSection image onReload={reload} />;
    return (
      <NotificationsList
        listNotifications={inbox.notificationList}
        onChangeNotificationIsOpen={inbox.onChangeNotificationIsOpen}
        onChangeNotificationItemDetailsIsOpen={inbox.onChangeNotificationItemDetailsIsOpen}
        onReload={reload}
      />
    );
  };

  return (
    <SafeArea>
      <AccountPageTitle
        title={t('header.sideNavigation.inbox')}
        customBack={() => {
          // Set before leaving, so the flag is already requested when customBack navigates.
          setFromInbox(true);
          customBack?.();
        }}
      />
      <View style={styles.categories}>
        <ProductCategoriesPicker
          categories={inbox.categories}
          selectedCategoryId={selectedCategory}
          onCategorySelected={(id) => {
            if (id !== selectedCategory) onChangeSelectedCategory(id);
          }}
        />
      </View>
      <View style={styles.messages}>{drawMessages()}</View>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  categories: { marginHorizontal: scale(10), marginBottom: scale(10) },
  messages: { flex: 1 },
});
