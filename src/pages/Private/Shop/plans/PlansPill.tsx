import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import {
  calculatePercentage,
  PillVariantsEnum,
  type AllowanceMaximum,
  type PlanCardAllowance,
  type PlanValue,
} from 'tavro_library';
import { nativeDriver } from '../../../../components/overlay/nativeDriver';
import { Capsule } from '../../../../components/UI/Capsule/Capsule';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { readAs } from '../../../../components/UI/readAs';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { scale, useTheme } from '../../../../theme';
import { usePlanValueText } from './usePlanValueText';

/** In the design's units; lower than on the account home, as more stands below. */
export const PILL_HEIGHT = 175;

interface PlansPillFrameProps {
  planValue: PlanValue;
  /** Below the amount, where it has one of its own. */
  price?: ReactNode;
  /** The coloured part, behind everything else. */
  fill: ReactNode;
  /** Above the amount. */
  top?: ReactNode;
  /** Below it. */
  bottom?: ReactNode;
}

/** The pill in which the shop draws data and minutes, be they fixed or chosen. */
export function PlansPillFrame({ planValue, price, fill, top, bottom }: PlansPillFrameProps) {
  const { pill } = useTheme().theme;
  const { amount, unit } = usePlanValueText(planValue);
  const color = pill.pillLabel[PillVariantsEnum.Available];
  return (
    <Capsule color={pill.emptyBackground} height={scale(PILL_HEIGHT)}>
      {fill}
      <View style={styles.content}>
        <View style={styles.end}>{top}</View>
        <View style={styles.amount}>
          <Typography
            type={TypographyType.L2}
            bold
            uppercase
            numberOfLines={1}
            lineHeight={scale(18)}
            color={color}
          >
            {unit}
          </Typography>
          <Typography
            type={TypographyType.H3}
            bold
            uppercase
            numberOfLines={1}
            size={scale(typeof planValue.value === 'number' ? 24 : 14)}
            lineHeight={scale(24)}
            color={color}
          >
            {amount}
          </Typography>
          {price}
        </View>
        <View style={styles.end}>{bottom}</View>
      </View>
    </Capsule>
  );
}

interface PlansPillProps {
  data: PlanCardAllowance;
  /** What the largest plan gives, which fills the pill. */
  maxPillValue: AllowanceMaximum | undefined;
}

/** What a plan gives of one kind, beside what the others do. */
export function PlansPill({ data, maxPillValue }: PlansPillProps) {
  const { assets, planValue, title } = data;
  const { spoken } = usePlanValueText(planValue);
  return (
    <View accessible {...readAs(`${title}: ${spoken}`)}>
      <PlansPillFrame
        planValue={planValue}
        fill={<SlidingFill share={getShare(data, maxPillValue)} />}
        bottom={
          assets.renditions?.length ? (
            <View style={styles.picture}>
              <ImageParser renditions={assets.renditions} aspectRatio={1} />
            </View>
          ) : null
        }
      />
    </View>
  );
}

/** From 0 to 1. Without a limit the pill is full, and without anything to compare with it is empty. */
function getShare(
  { isUnlimited, planValue }: Pick<PlanCardAllowance, 'isUnlimited' | 'planValue'>,
  maxPillValue: Pick<AllowanceMaximum, 'maximum'> | undefined,
) {
  if (isUnlimited) return 1;
  return Math.min(calculatePercentage(planValue.value, maxPillValue?.maximum ?? 0), 100) / 100;
}

/** Goes from the level of the plan that was looked at before to that of this one. */
function SlidingFill({ share }: { share: number }) {
  const { pill } = useTheme().theme;
  const [level] = useState(() => new Animated.Value(share));
  useEffect(() => {
    const sliding = Animated.timing(level, {
      toValue: share,
      duration: 750,
      easing: Easing.linear,
      ...nativeDriver,
    });
    sliding.start();
    return () => sliding.stop();
  }, [level, share]);

  const translateY = level.interpolate({
    inputRange: [0, 1],
    outputRange: [scale(PILL_HEIGHT), 0],
  });
  const backgroundColor = pill.background[PillVariantsEnum.Available];
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { backgroundColor, transform: [{ translateY }] }]}
    />
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  end: { alignItems: 'center', justifyContent: 'center', height: scale(58) },
  amount: { alignItems: 'center', width: '100%', paddingHorizontal: scale(4) },
  picture: { width: scale(24), height: scale(24) },
});
