/*
 * Draws a panel over the full width with an icon and a message that the caller has already worded.
 */
import { View } from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Icon } from '../UI/Icon/Icon';
import { Typography } from '../UI/Typography/Typography';

/** What should be known before something is done that can't be taken back. */
export function WarningCard({ warningMessage }: { warningMessage: string }) {
  const { infoIcon } = useTheme().theme.manageNumber;
  return (
    <View style={useStyles(styles).panel}>
      <Icon name="details" size={24} tintColor={infoIcon} />
      <Typography size={scale(12)} lineHeight={scale(18)} align="left">
        {warningMessage}
      </Typography>
    </View>
  );
}

/**
 * No flexDirection is set, so React Native's default column puts the icon above the text, and
 * `gap` keeps the two apart.
 */
const styles = createStyles(({ card }) => ({
  panel: {
    gap: scale(10),
    width: '100%',
    marginTop: scale(20),
    padding: scale(20),
    borderRadius: scale(12),
    backgroundColor: card.background,
  },
}));
