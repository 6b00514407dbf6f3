import { type MouseEvent } from 'react';
import { Image, Platform, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { scale, useTheme } from '../../../../theme';
import { Touchable } from '../Touchable/Touchable';

type InputIconProps = {
  source: ImageSourcePropType;
  tintColor?: string;
} & (
  | {
      onPress: () => void;
      /** What a screen reader calls the action. */
      accessibilityLabel: string;
    }
  | { onPress?: undefined; accessibilityLabel?: undefined }
);

/** A picture at either end of a field; without an action it is only a sign. */
export function InputIcon({ source, tintColor, onPress, accessibilityLabel }: InputIconProps) {
  const { theme } = useTheme();
  const picture = (
    <Image
      source={source}
      resizeMode="contain"
      style={[styles.picture, { tintColor: tintColor ?? theme.input.icon.default }]}
    />
  );
  return onPress ? (
    <Touchable
      label={accessibilityLabel}
      onPress={onPress}
      style={styles.area}
      {...(Platform.OS === 'web' && { onMouseDown: leaveFocus })}
    >
      {picture}
    </Touchable>
  ) : (
    <View style={styles.area}>{picture}</View>
  );
}

/** A press leaves the focus in the field, as it does on phones. */
const leaveFocus = (event: MouseEvent) => event.preventDefault();

const styles = StyleSheet.create({
  // The field would cut off a focus ring around it.
  area: { padding: scale(15), outlineOffset: -2 },
  picture: { width: scale(20), height: scale(20) },
});
