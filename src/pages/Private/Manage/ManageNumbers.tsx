import { Image, StyleSheet, View } from 'react-native';
import { useFeatureTogglesContext, type AccountLineView } from 'tavro_library';
import { FilledLockOpen } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { NumberCard } from './NumberCard';

/** The lines of the account, each with what can be done with it. */
export function ManageNumbers({ accountNumbers }: { accountNumbers: readonly AccountLineView[] }) {
  const { t } = useTranslation();
  const { isTvr8729Enabled } = useFeatureTogglesContext();
  const { action } = useTheme().theme.manageNumber;
  return (
    <View style={styles.list}>
      {isTvr8729Enabled && (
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
      )}
      {accountNumbers.map((number, position) => (
        <NumberCard key={number.id} number={number} numberIndex={position} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: scale(20) },
  activation: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: scale(8),
    minHeight: scale(44),
  },
  lock: { width: scale(20), height: scale(20) },
});
