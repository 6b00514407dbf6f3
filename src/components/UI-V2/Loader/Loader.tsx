import { View, type StyleProp, type ViewStyle } from 'react-native';
import { scale } from '../../../theme';
import { AnimationsEnum, LottieAnimation } from '../../UI/LottieAnimation/LottieAnimation';
import { useLoadingLabel } from '../../UI/useLoadingLabel';

/** The small animation that stands where data is on its way; a `style` can give it another width. */
export function Loader({ style }: { style?: StyleProp<ViewStyle> }) {
  const label = useLoadingLabel();
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      style={[{ width: scale(32), aspectRatio: 1 }, style]}
    >
      <LottieAnimation
        name={AnimationsEnum.LoadingSpinnerV2}
        autoPlay
        loop
        speed={1.8}
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
}
