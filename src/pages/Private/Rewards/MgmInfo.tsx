/*
 * Shows the invitation code in a panel at the foot, with buttons to copy and to share it. The
 * panel has three faces, chosen in order: placeholders while the code is on its way, an error with
 * a retry, and the code itself. All of them are drawn inside Panel, so the background, the shadow
 * and the space at the bottom stay the same when one replaces another.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import type { RewardRequestStatus } from 'tavro_library';
import { CopyButton } from '../../../components/CopyButton/CopyButton';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { Icon } from '../../../components/UI/Icon/Icon';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

interface MgmInfoProps {
  mgmStatus: RewardRequestStatus;
  mgmCode: { referralCode: string } | undefined;
  /**
   * Used only as the retry of the error.
   */
  getMgmCode: () => void;
  onShare: () => void;
}

/** The code to invite friends with, at the foot of the screen. */
export function MgmInfo({ mgmStatus, mgmCode, getMgmCode, onShare }: MgmInfoProps) {
  const { t } = useTranslation();
  const { mgm } = useTheme().theme.rewards;
  // The hooks are called before the first early return, as React needs the same hooks in the same
  // order on each render.
  const { row, code, buttons } = useStyles(styles);
  // Checked before the error, so a retry shows placeholders even if hasError is still set from the
  // last attempt.
  if (mgmStatus.isLoading || mgmStatus.isWaiting) return <MgmInfoShimmer />;
  if (mgmStatus.hasError)
    return (
      <Panel>
        <ErrorSection onReload={getMgmCode} />
      </Panel>
    );
  // The code may be undefined even after the checks above, as far as the types go; the fallback
  // gives the text and the copy button a string in that case.
  const { referralCode = '' } = mgmCode ?? {};
  return (
    <Panel>
      <View style={row}>
        <View style={code}>
          <Typography
            type={TypographyType.H1}
            bold
            size={scale(24)}
            lineHeight={scale(24)}
            align="left"
            color={mgm.code}
          >
            {referralCode}
          </Typography>
          <Typography size={scale(10)} lineHeight={scale(14)} align="left" uppercase>
            {t('rewards.mgm.codeLabel')}
          </Typography>
        </View>
        <View style={buttons}>
          <CopyButton textToCopy={referralCode} iconSize={24} tintColor={mgm.icon} />
          <Touchable label={t('rewards.mgm.shareLabel')} drawnSize={ICON} onPress={onShare}>
            <Icon name="Share" size={24} tintColor={mgm.icon} style={ICON} />
          </Touchable>
        </View>
      </View>
    </Panel>
  );
}

/**
 * Reuses the row of the loaded panel, with one wide bar for the code and two small ones for the
 * buttons. The wide bar takes the width the other two leave.
 */
function MgmInfoShimmer() {
  const { row, codePlaceholder, buttonPlaceholder } = useStyles(styles);
  return (
    <Panel>
      <View aria-hidden style={row}>
        <Shimmer plain style={codePlaceholder} />
        <Shimmer plain style={buttonPlaceholder} />
        <Shimmer plain style={buttonPlaceholder} />
      </View>
    </Panel>
  );
}

function Panel({ children }: { children: ReactNode }) {
  // The inset is added to the padding unscaled, since it is already a measure of the device: with
  // an inset of 34 the padding is scale(20) + 34, and with 0 it is just scale(20). The background
  // thus reaches the screen's edge while the content stays above it.
  const { bottom } = useInsets();
  return (
    <View style={[useStyles(styles).panel, { paddingBottom: scale(20) + bottom }]}>{children}</View>
  );
}

/**
 * Shared by the share button and its icon, so that the drawn size told to the touchable matches
 * what is seen.
 */
const ICON = { width: scale(24), height: scale(24) };

/**
 * The elevation draws the shadow on Android, and the other shadow values do so on iOS.
 */
const styles = createStyles(({ rewards: { mgm } }) => ({
  panel: {
    paddingTop: scale(20),
    paddingHorizontal: scale(30),
    borderTopStartRadius: scale(6),
    borderTopEndRadius: scale(6),
    backgroundColor: mgm.background,
    shadowColor: mgm.shadow,
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.5,
    shadowRadius: 4,
    elevation: 10,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  code: { flexShrink: 1, gap: scale(4) },
  buttons: { flexDirection: 'row', gap: scale(35) },
  codePlaceholder: { flex: 1, height: scale(34), marginEnd: scale(20), borderRadius: scale(4) },
  buttonPlaceholder: {
    width: scale(49),
    height: scale(34),
    marginStart: scale(6),
    borderRadius: scale(4),
  },
}));
