/*
 * Draws a text button for an order card, with room for an extra such as an arrow beside the title;
 * everything else is passed on to Touchable.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import {
  Touchable,
  type TouchableProps,
} from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { scale } from '../../../theme';

/**
 * label is left out because the title serves as the label too, so what is read aloud can't drift
 * from what is seen. style is left out because the component sets it, dimming the button when
 * disabled.
 */
interface CardActionProps extends Omit<TouchableProps, 'label' | 'style' | 'children'> {
  title: string;
  color: string;
  /** Stands beside the title. */
  children?: ReactNode;
}

/** Something that can be done with an order. */
export const CardAction = ({ title, color, children, ...props }: CardActionProps) => (
  <Touchable {...props} label={title} style={[styles.button, props.disabled && styles.disabled]}>
    <Typography type={TypographyType.L3} bold uppercase letterSpacing={scale(1.5)} color={color}>
      {title}
    </Typography>
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(8),
    minHeight: scale(32),
  },
  disabled: { opacity: 0.4 },
});
