import { Image, StyleSheet, View } from 'react-native';
import { WarningIcon } from '../../../../assets';
import { scale, useTheme } from '../../../../theme';
import { Typography, type FontWeight } from '../../Typography/Typography';

export enum ErrorWarningVariant {
  DEFAULT,
  BOLD,
}

const texts: Record<ErrorWarningVariant, { weight: FontWeight; size: number; lineHeight: number }> =
  {
    [ErrorWarningVariant.DEFAULT]: { weight: 'Medium', size: scale(12), lineHeight: scale(18) },
    [ErrorWarningVariant.BOLD]: { weight: 'Bold', size: scale(14), lineHeight: scale(14) },
  };

interface ErrorWarningProps {
  errorMessage?: string | undefined;
  /** Draws a warning sign before the message. */
  showIcon?: boolean;
  /** Replaces the red of the message, and the sign's own colours. */
  color?: string;
  variant?: ErrorWarningVariant;
}

/** The line that says what is wrong with a field; read out as soon as it appears. */
export function ErrorWarning({
  errorMessage,
  showIcon = false,
  color,
  variant = ErrorWarningVariant.DEFAULT,
}: ErrorWarningProps) {
  const { error } = useTheme().theme.text;
  return (
    <View accessible role="alert" accessibilityLiveRegion="polite" style={styles.row}>
      {showIcon && (
        <Image
          source={WarningIcon}
          resizeMode="contain"
          style={[styles.icon, color ? { tintColor: color } : undefined]}
        />
      )}
      <Typography
        {...texts[variant]}
        align="left"
        letterSpacing={0.5}
        color={color ?? error}
        style={styles.message}
      >
        {errorMessage}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  icon: { width: scale(16), height: scale(16) },
  message: {
    flexShrink: 1,
    alignSelf: 'flex-end',
    marginTop: scale(2),
    marginStart: scale(10),
  },
});
