import { StatusBar, StyleSheet, View } from 'react-native';
import { useFeatureTogglesContext } from 'tavro_library';
import { scale } from '../../../theme';
import { AnimationsEnum, LottieAnimation } from '../LottieAnimation/LottieAnimation';
import { useLoadingLabel } from '../useLoadingLabel';

interface SpinnerProps {
  /** Width of the animation in the design's units. */
  width?: number;
  /** How far the overlay reaches below its parent, in device units. */
  bottomInset?: number;
}

/** Covers its parent while something loads, so that nothing below can be pressed. */
export function Spinner({ width = 100, bottomInset = 0 }: SpinnerProps) {
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const label = useLoadingLabel();
  // Only Android tells how high its status bar is.
  const bottom = -(bottomInset + (StatusBar.currentHeight ?? 0));
  return (
    <View
      accessible
      role={label ? 'progressbar' : undefined}
      aria-label={label}
      style={[styles.overlay, { bottom }]}
    >
      <LottieAnimation
        name={isTvr4930Enabled ? AnimationsEnum.LoadingSpinnerV2 : AnimationsEnum.LoadingSpinner}
        autoPlay
        loop
        speed={1.8}
        style={{ width: scale(width), aspectRatio: 16 / 9 }}
      />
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
});
