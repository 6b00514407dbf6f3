/*
 * Shows the usage of an add-on as a heading, a gauge and a line about its end. The heading and the
 * gauge depend on the usage data and drop out separately when it or its pill is absent. The last
 * line is always there and says that there is no expiry when no date is given.
 */
import { View } from 'react-native';
import { calculatePercentage, isUnlimitedValue, type AccountAddon } from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface AddonUsageProps {
  pillData?: AccountAddon['usage'] | undefined;
  /** With its label translated. */
  renewOrExpireDate?: AccountAddon['renewOrExpireDate'] | undefined;
}

/** How much is left of an add-on, of how much, and until when. */
export function AddonUsage({ pillData, renewOrExpireDate }: AddonUsageProps) {
  const { t } = useTranslation();
  const { titleText } = useTheme().theme.reVidad.addonUsage;
  const drawn = useStyles(styles);
  return (
    <View style={drawn.column}>
      {pillData && (
        <Typography type={TypographyType.L3Button} bold uppercase align="left" color={titleText}>
          {t(`reVidadPage.pills.${pillData.type}`)}
        </Typography>
      )}
      {pillData?.pill && <Gauge type={pillData.type} pill={pillData.pill} />}
      <Typography type={TypographyType.P2}>
        {renewOrExpireDate
          ? `${renewOrExpireDate.label} ${renewOrExpireDate.timeLeft}`
          : t('productDetailPage.addonUsage.noExpiration')}
      </Typography>
    </View>
  );
}

/**
 * Required and NonNullable take the optional marks off the usage type, so the pill must exist; the
 * caller checks for it before drawing this.
 */
function Gauge({
  type,
  pill: { amount, maxValue, unit },
}: Required<NonNullable<AccountAddon['usage']>>) {
  const { t } = useTranslation();
  // The type of usage picks the colour, which unit, amount and bar share.
  const color = useTheme().theme.reVidad.addonUsage.color[type];
  const drawn = useStyles(styles);
  // For an unlimited value a word replaces the amount, and the line with the maximum is left out.
  // Otherwise an amount of 3 with a maximum of 10 GB shows GB, then 3, and below the bar the
  // translated "of" followed by 10 GB.
  const isUnlimited = isUnlimitedValue(maxValue);
  return (
    <View style={drawn.gauge}>
      <Typography type={TypographyType.L4} weight="ExtraBold" uppercase color={color}>
        {unit}
      </Typography>
      <Typography type={TypographyType.H3} bold color={color}>
        {isUnlimited ? t('reVidadPage.pills.unlimited') : amount}
      </Typography>
      <View style={drawn.bar}>
        <View
          style={[
            drawn.fill,
            { width: `${calculatePercentage(amount, maxValue)}%`, backgroundColor: color },
          ]}
        />
      </View>
      {!isUnlimited && (
        <Typography type={TypographyType.P3}>
          {t('common.of')} {maxValue} {unit}
        </Typography>
      )}
    </View>
  );
}

/**
 * The track takes the full width, as the fill's width is a percentage of it. Clipping keeps the
 * fill within the round ends.
 */
const styles = createStyles(({ reVidad }) => ({
  column: { gap: scale(10) },
  gauge: { alignItems: 'center', gap: scale(4) },
  bar: {
    overflow: 'hidden',
    width: '100%',
    height: scale(5),
    borderRadius: scale(5),
    backgroundColor: reVidad.addonUsage.progressBarBg,
  },
  fill: { height: '100%', borderRadius: scale(5) },
}));
