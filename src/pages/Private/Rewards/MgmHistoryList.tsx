/*
 * Draws one card per invitation, with up to two rewards in the middle: the user's and the
 * friend's. The referral status picks the wording, the colours and what stands at the end of the
 * card: a check mark for an activated invitation, a share button for any other. Nothing is fetched
 * or kept here; a press on any share button runs the one handler passed down.
 */
import { StyleSheet, View } from 'react-native';
import { type ReferralReward, RewardStatusEnum } from 'tavro_library';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Icon } from '../../../components/UI/Icon/Icon';
import { Typography } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

interface MgmHistoryListProps {
  content: readonly ReferralReward[];
  /**
   * Takes no argument, so the handler is not told which invitation was pressed.
   */
  onShare: () => void;
}

/** What each invitation has brought, or will bring. */
export const MgmHistoryList = ({ content, onShare }: MgmHistoryListProps) => (
  <View role="list" style={layout.list}>
    {content.map((reward, index) => (
      <Invitation key={index} reward={reward} onShare={onShare} />
    ))}
  </View>
);

/**
 * Each card looks up its own theme and styles, so the list has only the reward and the handler to
 * pass on.
 */
function Invitation({ reward, onShare }: { reward: ReferralReward; onShare: () => void }) {
  const { t } = useTranslation();
  const {
    rewards: { invite },
    text,
  } = useTheme().theme;
  // Here rewards is a style; the theme's branch of that name was unpacked into invite just above,
  // so the two don't clash.
  const { card, activeCard, rewards, divider, status, openStatus } = useStyles(styles);
  // Only Activated counts as active; every other status, or none, is treated as still open.
  const isActive = reward.referralStatus === RewardStatusEnum.Activated;
  // Becomes part of the translation key: an activated invitation reads its labels from
  // rewards.history.active.you and its friend counterpart, so both words must exist in the texts.
  const state = isActive ? 'active' : 'available';
  const color = isActive ? invite.active : text.label;
  const iconColor = isActive ? invite.iconActive : invite.iconInactive;
  // Rewards without a message drop out before drawing, along with their label. With '300 points'
  // for the user and nothing for the friend, one block is left at index 0 and no divider is drawn;
  // with both, the divider comes before the second.
  const blocks = [
    { label: t(`rewards.history.${state}.you`), value: reward.referrerRewardMessage },
    { label: t(`rewards.history.${state}.friend`), value: reward.refereeRewardMessage },
  ].filter(({ value }) => value);
  return (
    <View role="listitem" style={[card, isActive && activeCard]}>
      <Icon name="Gift" size={26} tintColor={iconColor} />
      <View style={rewards}>
        {blocks.map(({ label, value }, index) => (
          <View key={label} style={layout.block}>
            {index > 0 && <View style={[divider, { backgroundColor: color }]} />}
            <View style={layout.texts}>
              <Typography size={scale(9)} lineHeight={scale(10)} uppercase color={color}>
                {label}
              </Typography>
              <Typography size={scale(15)} lineHeight={scale(17)} uppercase color={color}>
                {value}
              </Typography>
            </View>
          </View>
        ))}
      </View>
      {isActive ? (
        <View style={status}>
          <Icon name="Check" size={12} tintColor={iconColor} />
          <Typography
            size={scale(8)}
            lineHeight={scale(10)}
            numberOfLines={1}
            uppercase
            color={color}
          >
            {t('rewards.history.activated')}
          </Typography>
        </View>
      ) : (
        <View style={[status, openStatus]}>
          <Touchable
            label={t('rewards.mgm.shareLabel')}
            drawnSize={SHARE}
            pressedOpacity={0.7}
            onPress={onShare}
          >
            <Icon name="ContactPlus" size={20} tintColor={iconColor} style={SHARE} />
          </Touchable>
        </View>
      )}
    </View>
  );
}

/**
 * Gives the touchable and its icon the same size. It stands below the component that reads it,
 * which works because it is read only on rendering, after the module has loaded.
 */
const SHARE = { width: scale(20), height: scale(20) };

/**
 * These take nothing from the theme, so they are created once as a plain style sheet.
 */
const layout = StyleSheet.create({
  list: { gap: scale(12) },
  block: { flexDirection: 'row', alignItems: 'center' },
  texts: { alignItems: 'center', gap: scale(4) },
});

/**
 * The rewards take up the width left over, while status has a fixed one. An active and an open
 * card therefore keep their rewards in the same place, although one ends in a text and the other
 * in an icon; openStatus only moves the content to the end edge.
 */
const styles = createStyles(({ rewards: { invite } }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    minHeight: scale(54),
    paddingVertical: scale(8),
    paddingHorizontal: scale(16),
    borderRadius: scale(12),
    backgroundColor: invite.background,
    shadowColor: invite.shadow,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 4,
    elevation: 3,
  },
  activeCard: { backgroundColor: invite.selected },
  rewards: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  divider: { width: 1, height: scale(40), marginHorizontal: scale(15) },
  status: { alignItems: 'center', gap: scale(4), width: scale(44) },
  openStatus: { alignItems: 'flex-end' },
}));
