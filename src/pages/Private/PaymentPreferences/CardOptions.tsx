import { View, type ViewStyle } from 'react-native';
import type { ManagePaymentOption } from 'tavro_library';
import { OptionsItem } from '../../../components/UI/OptionsItem/OptionsItem';

interface CardOptionsProps {
  options: readonly ManagePaymentOption[];
  onPress: (option: ManagePaymentOption) => void;
  /** One of them is being saved. */
  isUpdating?: boolean;
  style?: ViewStyle;
}

/** What a card can be used for, as one block of switches. */
export const CardOptions = ({ options, onPress, isUpdating = false, style }: CardOptionsProps) => (
  <View style={style}>
    {options.map((option, index) => (
      <OptionsItem
        key={option.id}
        optionData={option}
        accessibilityLabel={option.id}
        hasTopRadius={index === 0}
        hasBottomRadius={index === options.length - 1}
        isUpdating={isUpdating}
        switchAction={() => onPress(option)}
      />
    ))}
  </View>
);
