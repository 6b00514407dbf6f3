/*
 * Draws a small card for one line: its picture, its name, and side by side what it used of data
 * and voice. Each allowance goes to `Part`, which writes the unit and amount and adds either an
 * infinity sign or a bar. The card keeps no state, and the variant does nothing but choose
 * colours.
 */
import { Image, View } from 'react-native';
import {
  formatPhoneNumber,
  isUnlimitedValue,
  type AllowanceGauge,
  type LineUsageEntry,
  type TypePillEnum,
} from 'tavro_library';
import { InfiniteIcon } from '../../../../assets';
import { BasicCard } from '../../../../components/UsersCarousel/BasicCard';
import { LinePicture } from '../../../../components/UI/LinePicture/LinePicture';
import { Typography } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { getFilledPercentage } from './getFilledPercentage';

interface PlanDataConsumptionCardProps {
  data: LineUsageEntry;
  variant: TypePillEnum;
}

/** What one line used of the allowances that it shares. */
export function PlanDataConsumptionCard({ data, variant }: PlanDataConsumptionCardProps) {
  const drawn = useStyles(styles);
  // The picture and the formatter both receive the number, so a missing one becomes an empty
  // string. The default covers undefined, not null.
  const { alias, number = '', dataPill, voicePill } = data;
  // `||` lets an empty alias fall back to the formatted number too, where `??` would leave the
  // name blank. The separator needs both allowances, so a single one stands without a line beside
  // it.
  return (
    <BasicCard>
      <View style={drawn.card}>
        <LinePicture msisdn={number} size={32} style={drawn.picture} />
        <Typography weight="ExtraBold" uppercase numberOfLines={1} size={scale(10)}>
          {alias || formatPhoneNumber(number, false)}
        </Typography>
        <View style={drawn.parts}>
          {dataPill && <Part pill={dataPill} variant={variant} />}
          {dataPill && voicePill && <View style={drawn.separator} />}
          {voicePill && <Part pill={voicePill} variant={variant} />}
        </View>
      </View>
    </BasicCard>
  );
}

/**
 * The amount is written as it is, while `getFilledPercentage` keeps the bar between 0 and 100%: 12
 * used of 10 reads 12 above a full bar.
 */
function Part({ pill, variant }: { pill: AllowanceGauge; variant: TypePillEnum }) {
  const drawn = useStyles(styles);
  const { theme } = useTheme();
  // The check for an unlimited value comes before the percentage, since a share needs a numeric
  // limit to be measured against.
  return (
    <View style={drawn.part}>
      <Typography weight="ExtraBold" uppercase numberOfLines={1} size={scale(10)}>
        {pill.unit}
      </Typography>
      <Typography bold numberOfLines={1} size={scale(24)} lineHeight={scale(30)}>
        {pill.amount}
      </Typography>
      {isUnlimitedValue(pill.maxValue) ? (
        <Image
          source={InfiniteIcon}
          resizeMode="contain"
          style={[drawn.infinity, { tintColor: theme.pill.infiniteIcon[variant] }]}
        />
      ) : (
        <View style={drawn.track}>
          <View
            style={[
              drawn.bar,
              {
                width: `${getFilledPercentage(pill)}%`,
                backgroundColor: theme.balanceDetails.background[variant],
              },
            ]}
          />
        </View>
      )}
    </View>
  );
}

/**
 * `parts` takes the height that picture and name leave in the fixed card. Each `part` has `flex:
 * 1`, so two share the width equally and one fills it. The bar's percentage is relative to the
 * track, which therefore needs its fixed width.
 */
const styles = createStyles(({ balanceDetails, monochromatic, text }) => ({
  card: {
    alignItems: 'center',
    width: scale(128),
    height: scale(127),
    backgroundColor: balanceDetails.consumptionCardBackground,
  },
  picture: { marginTop: scale(10), marginBottom: scale(4) },
  parts: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingHorizontal: scale(8),
    paddingBottom: scale(10),
  },
  separator: { width: 1, height: '95%', opacity: 0.2, backgroundColor: text.black },
  part: { flex: 1, alignItems: 'center' },
  infinity: { width: scale(12), height: scale(5.5), marginTop: scale(4) },
  track: {
    width: scale(27),
    height: scale(5),
    marginTop: scale(4),
    borderRadius: scale(10),
    backgroundColor: monochromatic.darkGrey,
  },
  bar: { height: '100%', borderRadius: scale(10) },
}));
