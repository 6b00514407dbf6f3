/*
 * Lays out the invitations in a scrolling area with the code panel fixed below it. The two halves
 * have separate statuses, so one can load or fail while the other is usable; only when both have
 * failed are they merged into one error. The list and the panel get the same share handler, so a
 * share is counted alike from either place.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  type RewardCategory,
  type RewardRequestStatus,
  useAnalytics,
} from 'tavro_library';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { shareText } from '../../../platform/share';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { MgmHistoryList } from './MgmHistoryList';
import { MgmInfo } from './MgmInfo';

interface MgmHistoryProps {
  category: RewardCategory;
  /** Of the invitations. */
  rewardStatus: RewardRequestStatus;
  /** Nothing before it has come, and after a failure. */
  mgmCode: { referralCode: string } | undefined;
  /** Of the code. */
  mgmStatus: RewardRequestStatus;
  /**
   * Asks for the code alone; the panel uses it for its own retry.
   */
  getMgmCode: () => void;
  /** Reads the invitations and the code again. */
  onChangeSelectedCategory: (id: string) => void;
}

/** The user's invitations, above the code to invite with. */
export function MgmHistory({
  category: { id, includeMgm, content },
  rewardStatus,
  mgmCode,
  mgmStatus,
  getMgmCode,
  onChangeSelectedCategory,
}: MgmHistoryProps) {
  const { t } = useTranslation();
  const { logEvent, userProperties } = useAnalytics();
  // Waiting and loading look the same here: placeholders show and the list is held back.
  const isLoading = rewardStatus.isWaiting || rewardStatus.isLoading;
  const { hasError } = rewardStatus;

  // Logs the event only after shareText has resolved. What it resolves to is not read, so a sheet
  // that opened counts whatever the user did in it.
  const share = async () => {
    try {
      await shareText(t('rewards.mgm.share', { mgmCode: mgmCode?.referralCode ?? '' }));
    } catch {
      // A share that could not be offered ends quietly: nothing is logged, and the rejection does
      // not escape into onShare, which drops the promise.
      return;
    }
    // Only these two properties go with the event, not the whole set of user properties.
    const { user_id, account_name } = userProperties;
    logEvent(AnalyticsEventNamesEnum.SENT_INVITES, { user_id, account_name });
  };
  const onShare = () => void share();

  return (
    <View style={styles.page}>
      {isLoading && <RewardsShimmer />}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {hasError && (
          <ErrorSection
            image
            onReload={() => {
              onChangeSelectedCategory(id);
              // When both have failed, the code panel and its retry are not drawn, so this button
              // has to ask for the code too. If the code is there or still loading, it is left
              // alone.
              if (mgmStatus.hasError) getMgmCode();
            }}
          />
        )}
        {!hasError && !isLoading && content && (
          <>
            <Typography type={TypographyType.P1} align="left">
              {t('rewards.history.message')}
            </Typography>
            <MgmHistoryList content={content} onShare={onShare} />
          </>
        )}
      </ScrollView>
      {includeMgm && !(hasError && mgmStatus.hasError) && (
        <MgmInfo
          mgmStatus={mgmStatus}
          mgmCode={mgmCode}
          getMgmCode={getMgmCode}
          onShare={onShare}
        />
      )}
    </View>
  );
}

/**
 * Seven bars, five tall ones between two lower ones. The list never changes, so the index is a
 * stable key, and aria-hidden keeps the bars from screen readers.
 */
const RewardsShimmer = () => (
  <View aria-hidden style={styles.placeholders}>
    {[40, 56, 56, 56, 56, 56, 40].map((height, index) => (
      <Shimmer key={index} plain style={[styles.placeholder, { height: scale(height) }]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: scale(20), padding: scale(20) },
  placeholders: { gap: scale(12), padding: scale(20) },
  placeholder: { width: '100%', borderRadius: scale(4) },
});
