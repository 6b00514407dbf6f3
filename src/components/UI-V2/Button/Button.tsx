import { useState } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { mirrored, scale, useTheme } from '../../../theme';
import { Touchable, type TouchableProps } from '../../UI/Controls/Touchable/Touchable';
import { TintedPicture } from '../../UI/TintedPicture/TintedPicture';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

enum ButtonStateEnum {
  Standard = 'standard',
  Pressed = 'pressed',
  Disabled = 'disabled',
}

export interface ButtonV2Props extends Omit<
  TouchableProps,
  'label' | 'drawnSize' | 'pressedOpacity'
> {
  title?: string | undefined;
  size?: ButtonSize;
  /** The colours, and whether the title looks like a link. */
  buttonType?: ButtonType | undefined;
  leftIcon?: ImageSourcePropType;
  rightIcon?: ImageSourcePropType;
  /** The right picture points on along the line of reading. */
  isRightIconDirected?: boolean;
  /** Takes all the free space of the row or column that it stands in. */
  fullWidth?: boolean;
  /** What a screen reader calls the button; the title when not given. */
  accessibilityLabel?: string | undefined;
}

/** The push button of the second generation. */
export function ButtonV2({
  title,
  size = ButtonSize.Medium,
  buttonType = ButtonType.Primary,
  leftIcon,
  rightIcon,
  isRightIconDirected = false,
  fullWidth = false,
  disabled = false,
  accessibilityLabel = title,
  onPressIn,
  onPressOut,
  children,
  style,
  ...props
}: ButtonV2Props) {
  const { theme } = useTheme();
  const [isPressed, setIsPressed] = useState(false);
  // A button that is disabled under the finger may never hear of its release.
  if (disabled && isPressed) setIsPressed(false);

  const state = disabled
    ? ButtonStateEnum.Disabled
    : isPressed
      ? ButtonStateEnum.Pressed
      : ButtonStateEnum.Standard;
  const { background, border, text } = theme.V2.button[buttonType][state];
  const { height, padding, radius = 12 } = SIZES[size] ?? {};
  const hasIcon = Boolean(leftIcon || rightIcon);
  const drawnHeight = height && scale(size === ButtonSize.Small && hasIcon ? 32 : height);

  return (
    <Touchable
      {...props}
      label={accessibilityLabel}
      disabled={disabled}
      drawnSize={drawnHeight ? { width: scale(44), height: drawnHeight } : undefined}
      pressedOpacity={1}
      onPressIn={(event) => {
        onPressIn?.(event);
        setIsPressed(true);
      }}
      onPressOut={(event) => {
        onPressOut?.(event);
        setIsPressed(false);
      }}
      style={[
        styles.body,
        {
          height: drawnHeight,
          paddingHorizontal: padding && scale(padding),
          borderRadius: scale(radius),
          flexGrow: fullWidth ? 1 : 0,
          // In a column the free space is below the button, which is wide already.
          maxHeight: fullWidth ? drawnHeight : undefined,
          backgroundColor: background,
          borderColor: border,
          borderWidth: scale(isPressed ? 2 : 1),
        },
        style,
      ]}
    >
      {children ?? (
        <View style={styles.content}>
          {leftIcon && <TintedPicture source={leftIcon} tintColor={text} style={styles.icon} />}
          {title ? (
            <TypographyV2
              type={getButtonTextType(size, buttonType)}
              numberOfLines={1}
              maxFontSizeMultiplier={ROOM_FOR_LARGER_LETTERS}
              style={[styles.title, { color: text }]}
            >
              {title}
            </TypographyV2>
          ) : null}
          {rightIcon && (
            <TintedPicture
              source={rightIcon}
              tintColor={text}
              style={isRightIconDirected ? styles.directedIcon : styles.icon}
            />
          )}
        </View>
      )}
    </Touchable>
  );
}

/** How far the title can grow within the height of every size. */
const ROOM_FOR_LARGER_LETTERS = 1.4;

const SIZES: Partial<Record<ButtonSize, { height: number; padding: number; radius?: number }>> = {
  [ButtonSize.XL]: { height: 56, padding: 24 },
  [ButtonSize.Large]: { height: 48, padding: 16 },
  [ButtonSize.Medium]: { height: 40, padding: 16 },
  [ButtonSize.Small]: { height: 28, padding: 12, radius: 360 },
};

function getButtonTextType(size: ButtonSize, buttonType: ButtonType): TypographyTypeV2 {
  const isLink = buttonType === ButtonType.Ghost;
  if (size === ButtonSize.Small) return isLink ? TypographyTypeV2.LinkM : TypographyTypeV2.ButtonM;
  return isLink ? TypographyTypeV2.LinkL : TypographyTypeV2.ButtonL;
}

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: scale(5),
    borderStyle: 'solid',
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: scale(5) },
  icon: { width: scale(24), height: scale(24) },
  directedIcon: { width: scale(24), height: scale(24), ...mirrored },
  title: { flexShrink: 1 },
});
