/*
 * Draws what a pop-over holds: a header with a title and a close cross, unless it is switched off,
 * and the children below it. It keeps no state and closes nothing itself, so a press on the cross
 * goes straight to the caller's handler. The colours come from the modal part of the theme.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../theme';
import { IconButton } from '../UI/Controls/Buttons/IconButton/IconButton';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface PopUpContentProps {
  children?: ReactNode;
  title?: string | undefined;
  /** The close cross was pressed. */
  onPress?: (() => void) | undefined;
  /** Draws the title and the close cross. */
  showHeader?: boolean;
  /** Leaves space below the children. */
  paddingBottom?: boolean | undefined;
  /** Nearly as wide as the screen, whatever it holds. */
  isFullWidth?: boolean | undefined;
}

/** The panel of a pop-over. */
export function PopUpContent({
  children,
  title,
  onPress,
  showHeader = true,
  paddingBottom = true,
  isFullWidth = false,
}: PopUpContentProps) {
  const { modal } = useTheme().theme;
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // PopUp passes `paddingBottom` on even when its own caller left it out, and undefined then takes
  // the default of true. Only an explicit false removes the space.
  return (
    <View style={[drawn.panel, paddingBottom && drawn.spaceBelow, isFullWidth && drawn.fullWidth]}>
      {showHeader && (
        <View style={drawn.header}>
          <View style={drawn.titleRoom}>
            {title ? (
              <Typography
                type={TypographyType.H5}
                align="left"
                role="heading"
                numberOfLines={1}
                color={modal.text}
              >
                {title}
              </Typography>
            ) : null}
          </View>
          <IconButton
            name="Cross"
            size={20}
            tintColor={modal.modalClose}
            accessibilityLabel={t('accessibility.close')}
            onPress={onPress}
          />
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * The room for the title is kept at 85% of the header even when there is no title. Without that
 * box the cross would be the header's only child, and `space-between` would put it at the start
 * instead of the end.
 */
const styles = createStyles(({ modal }) => ({
  panel: {
    flexShrink: 1,
    paddingTop: scale(20),
    borderRadius: scale(12),
    backgroundColor: modal.modalBackground,
  },
  spaceBelow: { paddingBottom: scale(20) },
  fullWidth: { width: Metrics.screen.width - scale(20) },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: scale(20),
  },
  titleRoom: { width: '85%', paddingBottom: scale(10) },
}));
