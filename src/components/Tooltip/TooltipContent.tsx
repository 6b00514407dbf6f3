import { StyleSheet, View } from 'react-native';
import { ColorsV2, Metrics, scale } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';

/** Of the bubble and its pointer, in both themes. */
export const TOOLTIP_COLOR = ColorsV2.grey[600];

export interface TooltipContentProps {
  title?: string | undefined;
  description?: string | undefined;
}

/** The dark bubble of a hint; whoever draws it gives it its place and its pointer. */
export const TooltipContent = ({ title, description }: TooltipContentProps) => (
  <View style={styles.bubble}>
    {title ? (
      <Typography type={TypographyType.P1} bold color={ColorsV2.white} align="left">
        {title}
      </Typography>
    ) : null}
    {description ? (
      <Typography type={TypographyType.P1} size={scale(14)} color={ColorsV2.grey[100]} align="left">
        {description}
      </Typography>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  bubble: {
    gap: scale(4),
    width: Metrics.screen.width * 0.7,
    padding: scale(12),
    borderRadius: scale(8),
    backgroundColor: TOOLTIP_COLOR,
  },
});
