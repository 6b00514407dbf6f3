import { View } from 'react-native';
import { scale, useTheme } from '../../../theme';

interface RadioButtonProps {
  selected: boolean;
  /** In the design's units. */
  size?: number;
}

/** The round mark of one choice of several; the row that it stands in is what is pressed. */
export function RadioButton({ selected, size = 24 }: RadioButtonProps) {
  const { radioButton } = useTheme().theme;
  return (
    <View
      style={{
        width: scale(size),
        height: scale(size),
        borderRadius: scale(size / 2),
        borderWidth: scale(selected ? 6 : 2),
        borderColor: selected ? radioButton.selected : radioButton.unselected,
        backgroundColor: selected ? radioButton.background : 'transparent',
      }}
    />
  );
}
