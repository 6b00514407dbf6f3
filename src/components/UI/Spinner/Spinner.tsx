import { useRef } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useFeatureTogglesContext } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { ColorsV2, scale } from '../../../theme';
import { useCover } from '../../overlay/reach';
import { AnimationsEnum, LottieAnimation } from '../LottieAnimation/LottieAnimation';
import { Typography, TypographyType } from '../Typography/Typography';
import { useIsLate } from '../useIsLate';
import { useLoadingLabel } from '../useLoadingLabel';

/** After this time whoever waits wants to know why. */
const PATIENCE = 5000;

interface SpinnerProps {
  /** Width of the animation in the design's units. */
  width?: number;
  /** How far the overlay reaches below its parent, in device units. */
  bottomInset?: number;
}

/** Covers its parent while something loads, so that nothing below can be pressed, typed into or read out. */
export function Spinner({ width = 100, bottomInset = 0 }: SpinnerProps) {
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const label = useLoadingLabel();
  const { t } = useTranslation(undefined, { useSuspense: false });
  const isSlow = useIsLate(PATIENCE);
  // Only Android tells how high its status bar is.
  const bottom = -(bottomInset + (StatusBar.currentHeight ?? 0));
  const cover = useRef<View>(null);
  const sign = useRef<View>(null);
  useCover(cover, sign);
  return (
    <View ref={cover} accessibilityViewIsModal style={[styles.overlay, { bottom }]}>
      <View ref={sign} accessible role={label ? 'progressbar' : undefined} aria-label={label}>
        <LottieAnimation
          name={isTvr4930Enabled ? AnimationsEnum.LoadingSpinnerV2 : AnimationsEnum.LoadingSpinner}
          autoPlay
          loop
          speed={1.8}
          style={{ width: scale(width), aspectRatio: 16 / 9 }}
        />
      </View>
      {isSlow && label && (
        <Typography
          type={TypographyType.P1}
          role="status"
          color={ColorsV2.white}
          style={styles.reason}
        >
          {t('error.network.slow')}
        </Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
  },
  // Legible over whatever the spinner covers.
  reason: {
    maxWidth: scale(280),
    marginTop: scale(12),
    padding: scale(12),
    borderRadius: scale(8),
    overflow: 'hidden',
    backgroundColor: ColorsV2.grey[600],
  },
});
