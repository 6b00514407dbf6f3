/*
 * Shows what the wallet holds, what is missing and what would be left after paying, or an error
 * with a reload in place of all that. It keeps no state: the parent passes the balance, the price
 * and the verdict on whether it is enough, and this card works out the differences.
 */
import { View } from 'react-native';
import { CurrencyHelper, type CurrencyEnum } from 'tavro_library';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

interface WalletBalanceCardProps {
  userBalance?: number;
  basketPrice: { value: number; unit: CurrencyEnum };
  /**
   * Taken as given, not worked out from the two amounts, so it has to match balance >= price: true
   * for 30 against 50 would hide the missing 20.
   */
  userHasEnoughBalance: boolean;
  hasError: boolean;
  fetchWallet: () => void;
}

/** The balance against what is to be paid. */
export function WalletBalanceCard({
  userBalance = 0,
  basketPrice: { value: price, unit },
  userHasEnoughBalance,
  hasError,
  fetchWallet,
}: WalletBalanceCardProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { card, failure, row, label, head, flair } = useStyles(styles);
  // Comes before the rows because the balance falls back to 0, which would otherwise be shown as
  // if it had been read.
  if (hasError)
    return (
      <View style={[card, failure]}>
        <ErrorSection onReload={fetchWallet} />
      </View>
    );

  const invalid = theme.input.text.invalid;
  // A plain function, called while drawing. As a component declared here it would be a new type on
  // each render, and its rows would be mounted again.
  const drawRow = (text: string, amount: number, color?: string) => (
    <View style={row}>
      <Typography type={TypographyType.P1} align="left" style={label}>
        {text}
      </Typography>
      <Typography type={TypographyType.P1} bold align="right" color={color}>
        {CurrencyHelper.formatAmountValue(amount)}
      </Typography>
    </View>
  );
  const title = { type: TypographyType.L2, uppercase: true, bold: true };
  // With 30 against 50 the rows say 30 in the invalid colour, 20 remaining and 0 afterwards, as
  // Math.max stops the -20. With 80 against 50 they say 80 and 30, and the remaining row and the
  // warning are left out.
  return (
    <View style={card}>
      <View style={[row, head]}>
        <Typography {...title} align="left" style={label}>
          {t('checkout.steps.payment.methods.wallet.cardLabel')}
        </Typography>
        <Typography {...title}>{CurrencyHelper.getTranslatedUnit(unit, t)}</Typography>
      </View>
      {drawRow(
        t('checkout.steps.payment.methods.wallet.available'),
        userBalance,
        userHasEnoughBalance ? undefined : invalid,
      )}
      {!userHasEnoughBalance &&
        drawRow(t('checkout.steps.payment.methods.wallet.remaining'), price - userBalance)}
      {drawRow(
        t('checkout.steps.payment.methods.wallet.balanceAfter'),
        Math.max(0, userBalance - price),
      )}
      {!userHasEnoughBalance && (
        <Typography type={TypographyType.P3} bold align="left" color={invalid} style={flair}>
          {t('checkout.steps.payment.methods.wallet.errorFlair')}
        </Typography>
      )}
    </View>
  );
}

/**
 * The failure style follows card in the array, so its zero paddingTop replaces the card's and the
 * error sits in the middle.
 */
const styles = createStyles(({ summaryCard }) => ({
  card: {
    width: '90%',
    paddingTop: scale(20),
    paddingHorizontal: scale(15),
    borderWidth: 1,
    borderRadius: scale(10),
    borderColor: summaryCard.border,
    backgroundColor: summaryCard.background,
  },
  failure: { justifyContent: 'center', minHeight: scale(125), paddingTop: 0 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: scale(12),
    marginBottom: scale(20),
  },
  head: { opacity: 0.8 },
  label: { flex: 1 },
  flair: { marginBottom: scale(20) },
}));
