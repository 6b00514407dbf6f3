/*
 * Draws a row that leads to a service list, with its title and description followed by a pill for
 * its state. isEnabled governs both parts: a list that is off can't be pressed, and its pill says
 * so in words and colour. The row keeps no state and leaves the opening to onPress.
 */
import { View } from 'react-native';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { ItemTexts } from './ItemTexts';

interface ListRowProps {
  title: string;
  description: string;
  /**
   * Shown in brackets while the list is on, an empty one as (0).
   */
  itemsLength: number;
  /** The list is on; only then it can be opened. */
  isEnabled: boolean;
  onPress: () => void;
}

/** Leads to what is on a list. */
export function ListRow({ title, description, itemsLength, isEnabled, onPress }: ListRowProps) {
  // isPending is passed as false, so in this row the pill reads either as disabled or as manage
  // with the count.
  return (
    <Touchable
      label={undefined}
      disabled={!isEnabled}
      onPress={onPress}
      style={useStyles(styles).row}
    >
      <ItemTexts value={title} description={description} />
      <ListStatus itemsLength={itemsLength} isEnabled={isEnabled} isPending={false} />
    </Touchable>
  );
}

interface ListStatusProps {
  itemsLength: number;
  isEnabled: boolean;
  /** A change of the list is on its way. */
  isPending: boolean;
}

/** Whether a list is on, and how much is on it. */
function ListStatus({ itemsLength, isEnabled, isPending }: ListStatusProps) {
  const { t } = useTranslation();
  const { pill, pillOff, pillText, pillTextOff } = useStyles(styles);
  // The order decides: a list that is off reads as disabled even with a change on its way, and a
  // pending change hides the count. Otherwise an itemsLength of 3 puts (3) after the text.
  const getText = () => {
    if (!isEnabled) return t('manage.account.serviceManagement.disabled');
    if (isPending) return t('manage.account.serviceManagement.pending');
    return `${t('manage.account.serviceManagement.manage')} (${itemsLength})`;
  };
  // The styles for off come last in their arrays and replace just the colours. While the list is
  // on they are false, which React Native skips.
  return (
    <View style={[pill, !isEnabled && pillOff]}>
      <Typography
        type={TypographyType.L3}
        bold
        numberOfLines={1}
        style={[pillText, !isEnabled && pillTextOff]}
      >
        {getText()}
      </Typography>
    </View>
  );
}

/**
 * Serves both the row and its pill. The greatest width of the pill works together with the single
 * line of text: a long translation is cut short instead of squeezing the title.
 */
const styles = createStyles(({ serviceManaging, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), minHeight: scale(56) },
  pill: {
    maxWidth: scale(150),
    paddingHorizontal: scale(14),
    paddingVertical: scale(8),
    borderWidth: 1,
    borderRadius: scale(18),
    borderColor: serviceManaging.listStatusBorder,
  },
  pillOff: { borderColor: serviceManaging.listStatusBorderDisabled },
  pillText: { color: serviceManaging.actionTitle },
  pillTextOff: { color: text.label },
}));
