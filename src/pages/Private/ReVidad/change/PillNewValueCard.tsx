/*
 * Draws a small card with the chosen amount above a dividing line and its price below. The values
 * come from PillContent, which shows the card beside a pill whose choice differs from the current
 * plan; only the price's number is formatted here.
 */
import { View } from 'react-native';
import { CurrencyHelper } from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface PillNewValueCardProps {
  /** Towards the end of the line, for the card at that side of the screen. */
  alignRight: boolean;
  allowanceUnit: string;
  newValue: number | string;
  priceUnit: string;
  /**
   * PillContent passes the price with tax where there is one, else the plain price, else 0, so an
   * unknown price shows as a formatted zero.
   */
  priceValue: number;
}

/** How much was chosen, and what that much costs. */
export function PillNewValueCard({
  alignRight,
  allowanceUnit,
  newValue,
  priceUnit,
  priceValue,
}: PillNewValueCardProps) {
  const { allowanceTextColor, priceTextColor } = useTheme().theme.upgradeDowngrade.PillNewValueCard;
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const align = alignRight ? 'right' : 'left';
  return (
    <View style={drawn.card}>
      <Typography type={TypographyType.L2} uppercase align={align} style={drawn.unit}>
        {t('reVidadPage.upgradeDowngrade.newValue')} {allowanceUnit}
      </Typography>
      <Typography type={TypographyType.H5} bold align={align} color={allowanceTextColor}>
        {newValue}
      </Typography>
      <View style={drawn.divider} />
      <Typography type={TypographyType.L2} bold align={align} color={priceTextColor}>
        {priceUnit} {CurrencyHelper.formatAmountValue(priceValue)}
      </Typography>
    </View>
  );
}

/**
 * The card sets no width of its own; the box around it in PillContent does. Its divider has the
 * same theme colour as the marker line there.
 */
const styles = createStyles(({ upgradeDowngrade: { PillNewValueCard: card } }) => ({
  card: {
    gap: scale(2),
    padding: scale(6),
    borderWidth: 1,
    borderColor: card.border,
    borderRadius: scale(6),
    backgroundColor: card.background,
  },
  unit: { color: 'white' },
  divider: { height: 1, marginVertical: scale(3), backgroundColor: card.dividerColor },
}));
