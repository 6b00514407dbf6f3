/*
 * Draws a check mark beside a fixed, translated success text in green. It takes no props and
 * checks nothing, so whoever renders it decides whether the basket earns a reward.
 */
import { Image, View } from 'react-native';
import { FeedbackCheck } from '../../assets';
import { useTranslation } from '../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';

/** Says that the basket earns a reward. */
export function BasketRewardsMessage() {
  const { t } = useTranslation();
  const { row, picture, text } = useStyles(styles);
  return (
    <View style={row}>
      <Image source={FeedbackCheck} style={picture} />
      <Typography
        type={TypographyType.L3Button}
        bold
        size={scale(14)}
        lineHeight={scale(20)}
        letterSpacing={scale(0.5)}
        align="left"
        color={ColorsV2.green[600]}
        style={text}
      >
        {t('basket.rewards.msg.success')}
      </Typography>
    </View>
  );
}

/**
 * The text takes the width that the picture leaves, so a long translation wraps instead of running
 * out of the row.
 */
const styles = createStyles(() => ({
  row: { flexDirection: 'row', gap: scale(5) },
  picture: { width: scale(20), height: scale(20) },
  text: { flex: 1 },
}));
