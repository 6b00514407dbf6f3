import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../../../theme';
import { Shimmer } from './Shimmer';

interface PlaceholderRowProps {
  count: number;
  /** Size, shape and margins of each placeholder. */
  box: ViewStyle;
  /** Keeps the placeholders still and grey, where nothing loads. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Placeholders side by side; what doesn't fit is cut off. */
export function PlaceholderRow({ count, box, isStill = false, style }: PlaceholderRowProps) {
  const { pill } = useTheme().theme;
  return (
    <View aria-hidden style={[{ flexDirection: 'row', overflow: 'hidden' }, style]}>
      {Array.from({ length: count }, (_, index) =>
        isStill ? (
          <View key={index} style={[{ backgroundColor: pill.emptyBackground }, box]} />
        ) : (
          <Shimmer key={index} plain style={box} />
        ),
      )}
    </View>
  );
}
