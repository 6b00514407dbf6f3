/*
 * Shows every line it is given as a `NumberCard` inside the shared `LineList`. When a feature
 * toggle is on, an entry to SIM activation is passed along as the list's header, so it scrolls
 * away together with the cards.
 */
import { Image, StyleSheet } from 'react-native';
import { useFeatureTogglesContext, type AccountLineView } from 'tavro_library';
import { FilledLockOpen } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { LineList } from './LineList';
import { NumberCard } from './NumberCard';

/** The lines of the account, each with what can be done with it. */
export function ManageNumbers({ accountNumbers }: { accountNumbers: readonly AccountLineView[] }) {
  // With the toggle off the header is `undefined`, and `LineList` then leaves out the header's
  // margin as well.
  const { isTvr8729Enabled } = useFeatureTogglesContext();
  return (
    <LineList
      lines={accountNumbers}
      renderLine={(number) => <NumberCard number={number} />}
      header={isTvr8729Enabled ? <ActivationEntry /> : undefined}
    />
  );
}

/** Leads to the activation of a SIM card that was bought in a shop. */
function ActivationEntry() {
  const { t } = useTranslation();
  // The colour comes from the theme at render time, so it is passed inline; the style sheet below
  // is built once when the module loads and knows no theme.
  const { action } = useTheme().theme.manageNumber;
  return (
    <Touchable
      label={t('simSelfActivation.title')}
      onPress={() => navigate(AppStackScreensEnum.SIM_SELF_ACTIVATION)}
      style={styles.activation}
    >
      <Image source={FilledLockOpen} style={[styles.lock, { tintColor: action }]} />
      <Typography type={TypographyType.L3} bold uppercase color={action}>
        {t('simSelfActivation.title')}
      </Typography>
    </Touchable>
  );
}

/**
 * `flex-start` keeps the touchable as wide as its content, so the empty space beside it doesn't
 * react to a press.
 */
const styles = StyleSheet.create({
  activation: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: scale(8),
    minHeight: scale(44),
  },
  lock: { width: scale(20), height: scale(20) },
});
