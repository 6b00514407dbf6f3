/*
 * Shows the lines of the account above a list of options to switch on or off for the selected
 * line. The hook useManageBalanceLogic supplies the options, the selected line and the outcome of
 * a switch, while this component adds only its own loading flag, which the hook's callbacks set. A
 * switch goes through toggle, which waits for the hook and passes on a failure that it reports.
 * Feedback, an error, loading and the list each have their own drawing, checked in that order.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatPhoneNumber, useManageBalanceLogic, useSession } from 'tavro_library';
import { useTranslation } from '../../texts';
import { Metrics, scale } from '../../theme';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { ErrorSection } from '../UI/ErrorSection/ErrorSection';
import { OptionsItem } from '../UI/OptionsItem/OptionsItem';
import { Shimmer } from '../UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { useUnseenFailure } from '../UI-V2/Toast/useUnseenFailure';
import { UsersCarousel } from '../UsersCarousel/UsersCarousel';

/** Lets an admin say, line by line, which balances may be used. */
export function ManageBalance() {
  const { t } = useTranslation();
  const { accountSubscriptions } = useSession().session;
  const tellUnseen = useUnseenFailure();
  // Kept apart from isUpdateInProgress: loading replaces the options with the skeleton, while an
  // update leaves them in place and locks the carousel.
  const [areOptionsLoading, setAreOptionsLoading] = useState(false);
  const {
    availableOptions,
    isUpdateInProgress,
    hasError,
    reload,
    onToggleClick,
    actionFeedback,
    closeFeedback,
    selectedMsisdn,
    changeSelectedMsisdn,
  } = useManageBalanceLogic({
    onLoadingStart: () => setAreOptionsLoading(true),
    onLoadingDone: () => setAreOptionsLoading(false),
  });

  // A truthy answer from onToggleClick leads to the failure message, a falsy one ends here. The
  // message names the line that was selected when the switch was pressed, because this closure
  // keeps the selectedMsisdn of its own render across the await.
  const toggle = async ({ id, title }: (typeof availableOptions)[number]) => {
    // The empty object keeps the destructuring from throwing when no subscription has the selected
    // number. The alias is then undefined, and the message falls back to the formatted number, as
    // it does for an empty alias.
    const { alias } = accountSubscriptions.find(({ msisdn }) => msisdn === selectedMsisdn) ?? {};
    if (!(await onToggleClick(id))) return;
    tellUnseen(
      title,
      t('manage.account.error.unconfirmed', {
        alias: alias || formatPhoneNumber(selectedMsisdn, false),
      }),
    );
  };

  // Feedback takes the place of the whole panel, so no other line or option can be chosen until it
  // is closed. This return has to stay below the hooks, which must run in the same order on every
  // render. The type is part of the text's key, so a new type of feedback needs a text of its own.
  if (actionFeedback)
    return (
      <View style={styles.feedback}>
        <Typography type={TypographyType.P1} role="alert">
          {t(`manage.balance.feedback.${actionFeedback.type}`)}
        </Typography>
        <Button
          title={t('modals.buttons.close')}
          onPress={() => closeFeedback(actionFeedback.dismissAction)}
          style={styles.close}
        />
      </View>
    );

  return (
    <View style={styles.panel}>
      <Typography
        type={TypographyType.P3}
        weight="Regular"
        align="left"
        numberOfLines={2}
        style={styles.text}
      >
        {t('manage.balance.label.description')}
      </Typography>
      <View style={[styles.lines, isUpdateInProgress && styles.locked]}>
        <UsersCarousel
          subscriptions={accountSubscriptions}
          selectedSubscriptionsMsisdn={selectedMsisdn}
          handleCardPress={changeSelectedMsisdn}
        />
      </View>
      {hasError ? (
        <ErrorSection onReload={reload} />
      ) : (
        <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.options}>
          {areOptionsLoading ? (
            <ManageBalanceShimmer />
          ) : (
            availableOptions.map((option) => (
              <OptionsItem
                key={option.id}
                optionData={option}
                isUpdating={isUpdateInProgress}
                switchAction={() => void toggle(option)}
                accessibilityLabel={option.id}
              />
            ))
          )}
        </ScrollView>
      )}
    </View>
  );
}

/** A skeleton of two options. */
function ManageBalanceShimmer() {
  // The two words serve only as keys. The blocks are hidden from screen readers, since they hold
  // nothing to read.
  return ['first', 'second'].map((place) => (
    <View key={place} aria-hidden>
      <View style={styles.skeletonRow}>
        <Shimmer plain darker style={styles.skeletonTitle} />
        <Shimmer plain darker style={styles.skeletonSwitch} />
      </View>
      <Shimmer plain darker style={styles.skeletonDescription} />
    </View>
  ));
}

/**
 * The panel takes at most 70% of the screen's height, so 560 on a screen 800 high, and the options
 * scroll within what the text and the carousel leave. Its hidden overflow also cuts the content
 * along the rounded lower corners. The locked style both dims the carousel and stops its presses,
 * so a line can't be changed in the middle of an update.
 */
const styles = StyleSheet.create({
  panel: {
    // Leaves room for the title above and for what the pop-up points at.
    maxHeight: Metrics.screen.height * 0.7,
    overflow: 'hidden',
    borderBottomStartRadius: scale(12),
    borderBottomEndRadius: scale(12),
  },
  text: { paddingHorizontal: scale(20) },
  lines: { paddingHorizontal: scale(20) },
  locked: { opacity: 0.5, pointerEvents: 'none' },
  options: { marginTop: scale(15) },
  feedback: { gap: scale(20), paddingVertical: scale(10), paddingHorizontal: scale(20) },
  close: { width: '100%', marginHorizontal: 0 },
  skeletonRow: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: scale(15),
  },
  skeletonTitle: { width: '75%', height: scale(20), borderRadius: scale(4) },
  skeletonSwitch: { width: '15%', height: scale(20), borderRadius: scale(10) },
  skeletonDescription: {
    height: scale(70),
    marginVertical: scale(20),
    marginHorizontal: scale(15),
    borderRadius: scale(4),
  },
});
