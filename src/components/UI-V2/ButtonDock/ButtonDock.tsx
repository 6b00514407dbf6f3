/*
 * Lays out a divider, optional content and a list of buttons as one band of the screen's width.
 * The list becomes a column or a row, and each entry goes on to ButtonV2 unchanged apart from its
 * style, which is merged with the dock's own.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, Metrics, scale, useStyles } from '../../../theme';
import { ButtonV2, type ButtonV2Props } from '../Button/Button';

interface ButtonDockProps {
  buttonsList: ButtonV2Props[];
  /** "horizontal" sets the buttons side by side. */
  orientation?: 'horizontal' | 'vertical' | undefined;
  /** Drawn above the buttons, such as the terms. */
  children?: ReactNode;
}

/** The band at the foot of a screen with its main buttons. */
export function ButtonDock({ buttonsList, orientation, children }: ButtonDockProps) {
  const { dock, divider, buttons, row, equalPart } = useStyles(styles);
  // In a row, flexBasis 0 with the flexGrow 1 that fullWidth brings shares the space equally
  // whatever the titles; a button's own style comes last and can override it.
  const isRow = orientation === 'horizontal';
  return (
    <View style={dock}>
      <View style={divider} />
      {children}
      <View style={[buttons, isRow && row]}>
        {buttonsList.map(({ style, ...button }, position) => (
          <ButtonV2
            key={position}
            {...button}
            style={[isRow && button.fullWidth && equalPart, style]}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * A column has no gap of its own: the vertical margins of the buttons, 5 and 5, leave 10 between
 * them before scaling.
 */
const styles = createStyles(({ V2: { background, divider } }) => ({
  dock: {
    alignSelf: 'center',
    gap: scale(16),
    width: Metrics.screen.width,
    padding: scale(16),
  },
  divider: {
    alignSelf: 'center',
    width: Metrics.screen.width,
    height: scale(1),
    backgroundColor: divider.background,
  },
  buttons: { backgroundColor: background.surface.primary },
  row: { flexDirection: 'row', gap: scale(8) },
  equalPart: { flexBasis: 0 },
}));
