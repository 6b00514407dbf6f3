import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { isUnlimitedValue, TypePillEnum, type AllowanceGauge } from 'tavro_library';
import { nativeDriver } from '../../../../components/overlay/nativeDriver';
import { PILL_HEIGHT } from '../../../../components/UI/Capsule/Capsule';
import { scale } from '../../../../theme';
import { getFilledPercentage } from './getFilledPercentage';

interface FillShift {
  /** How far the fill is shifted down out of the pill, or up when negative. */
  from: number;
  to: number;
}

const NOTHING: FillShift = { from: PILL_HEIGHT, to: PILL_HEIGHT };
const EVERYTHING: FillShift = { from: 0, to: 0 };

/** What is left fills the pill from the bottom, what was used from the top. */
export function getFill(
  { maxValue, amount }: Pick<AllowanceGauge, 'maxValue' | 'amount'>,
  variant: TypePillEnum,
  isEmpty = false,
): FillShift {
  const isAvailable = variant === TypePillEnum.available;
  if (isEmpty) return NOTHING;
  if (isUnlimitedValue(maxValue)) return isAvailable ? EVERYTHING : NOTHING;
  const from = isAvailable ? PILL_HEIGHT : -PILL_HEIGHT;
  const share = getFilledPercentage({ amount, maxValue }) / 100;
  return { from, to: Math.round(from * (1 - share)) };
}

/** The coloured part of a pill, which rises or sinks to its level when it is drawn. */
export function PillFill({ color, from, to }: FillShift & { color: string }) {
  const [shift] = useState(() => new Animated.Value(from));
  useEffect(() => {
    shift.setValue(from);
    if (from === to) return;
    const filling = Animated.timing(shift, {
      toValue: to,
      duration: 500,
      easing: Easing.linear,
      ...nativeDriver,
    });
    filling.start();
    return () => filling.stop();
  }, [shift, from, to]);

  const translateY = Animated.multiply(shift, scale(1));
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { backgroundColor: color, transform: [{ translateY }] }]}
    />
  );
}
