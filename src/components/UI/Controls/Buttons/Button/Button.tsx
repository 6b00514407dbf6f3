import { type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { ButtonStyleEnum, getConfigs, LanguageEnum } from 'tavro_library';
import { Metrics, scale, ThemeMode, useTheme } from '../../../../../theme';
import { Typography, TypographyType } from '../../../Typography/Typography';
import { Touchable } from '../../Touchable/Touchable';

interface ButtonProps {
  title?: string;
  /** Drawn in place of the title. */
  children?: ReactNode;
  variant?: ButtonStyleEnum;
  /** A style for each mode of the theme, in place of `variant`; counts only when both are given. */
  themeVariants?: { light?: ButtonStyleEnum; dark?: ButtonStyleEnum };
  /** Colour of the title while the button can be pressed. */
  titleColor?: string;
  disabled?: boolean;
  small?: boolean;
  onPress?: () => void;
  /** What a screen reader calls the button; the title when not given. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

const NORMAL = { width: Metrics.screen.width * 0.9, height: scale(44) };
const SMALL = { width: Metrics.screen.width * 0.45, height: scale(38) };

/** The push button of the first generation. */
export function Button({
  title,
  children,
  variant = ButtonStyleEnum.Primary,
  themeVariants,
  titleColor,
  disabled = false,
  small = false,
  onPress,
  accessibilityLabel = title,
  style,
}: ButtonProps) {
  const { mode, theme } = useTheme();
  const { background, border, title: titles } = theme.button;
  const look = calculateVariant({ variant, themeVariants, mode });
  const state = disabled ? 'disabled' : 'active';

  return (
    <Touchable
      label={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      drawnSize={small ? SMALL : NORMAL}
      style={[
        styles.body,
        small ? SMALL : NORMAL,
        { backgroundColor: background[look][state], borderColor: border[look][state] },
        style,
      ]}
    >
      {children ?? (
        <Typography
          type={TypographyType.P2}
          numberOfLines={1}
          bold
          uppercase
          size={scale(14)}
          lineHeight={scale(26)}
          letterSpacing={scale(getConfigs().language === LanguageEnum.AR ? 0.5 : 1.5)}
          color={(!disabled && titleColor) || titles[look][state]}
        >
          {title}
        </Typography>
      )}
    </Touchable>
  );
}

/** The operator can turn every button into the secondary one from afar. */
function calculateVariant({
  variant,
  themeVariants,
  mode,
}: Required<Pick<ButtonProps, 'variant'>> & Pick<ButtonProps, 'themeVariants'> & { mode: string }) {
  if (getConfigs().remoteConfigValues?.isNotDefaultButton === 'true')
    return ButtonStyleEnum.Secondary;
  const { light, dark } = themeVariants ?? {};
  if (!light || !dark) return variant;
  return mode === ThemeMode.DARK ? dark : light;
}

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    borderWidth: scale(1),
    borderRadius: scale(8),
    marginTop: scale(10),
    marginEnd: scale(5),
    marginBottom: scale(10),
    marginStart: scale(5),
  },
});
