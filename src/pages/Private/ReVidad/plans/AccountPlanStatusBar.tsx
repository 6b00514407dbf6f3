/*
 * Draws a row of two columns, the date at the start and the price at the end. Without any date the
 * first column is empty but still there, so that space-between keeps the price at the far end.
 */
import { Image, View } from 'react-native';
import { CurrencyHelper, type AccountPlan } from 'tavro_library';
import { PlanCalendarIcon, WalletLessIcon } from '../../../../assets';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';

/**
 * Picked from AccountPlan, so a field whose type changes there is checked here and at the callers.
 */
type AccountPlanStatusBarProps = Pick<
  AccountPlan,
  'purchasePrice' | 'renewOrExpireDate' | 'unitPrice' | 'startDate'
>;

/** When a plan begins, renews or ends, and what it costs. */
export function AccountPlanStatusBar({
  purchasePrice,
  renewOrExpireDate,
  unitPrice,
  startDate,
}: AccountPlanStatusBarProps) {
  const { t } = useTranslation();
  const { row, label, dateLabel, value, icon, atEnd } = useStyles(styles);
  // A start date wins: when a plan has both, its renewal or expiry isn't shown. The expression
  // below then splits timeLeft. "18 days" gives the time "18" and the unit "days". "Today" doesn't
  // match, so the list is empty, the time falls back to the whole text and the unit is undefined.
  // A number without a space after it doesn't match either and is also drawn whole.
  const date = startDate ?? renewOrExpireDate;
  // "18 days" is drawn as a number with its unit, "Today" as it is.
  const [, time = date?.timeLeft, timeUnit] = /^(\d+) (.*)/.exec(date?.timeLeft ?? '') ?? [];
  return (
    <View style={row}>
      <View>
        {date && (
          <>
            <Typography
              type={TypographyType.L2}
              uppercase
              numberOfLines={1}
              align="left"
              style={[label, dateLabel]}
            >
              {date.label}
            </Typography>
            <View style={value}>
              <Image source={PlanCalendarIcon} resizeMode="contain" style={icon} />
              <Typography type={TypographyType.H3Money}>{time}</Typography>
              <Typography type={TypographyType.L3}>{timeUnit}</Typography>
            </View>
          </>
        )}
      </View>
      <View style={atEnd}>
        <Typography type={TypographyType.L2} uppercase numberOfLines={1} style={label}>
          {t('tavroWallet.title')}
        </Typography>
        <View style={value}>
          <Typography type={TypographyType.L3}>
            {CurrencyHelper.getTranslatedUnit(unitPrice, t)}
          </Typography>
          <Typography type={TypographyType.H3Money}>
            {CurrencyHelper.formatAmountValue(purchasePrice)}
          </Typography>
          <Image source={WalletLessIcon} resizeMode="contain" style={icon} />
        </View>
      </View>
    </View>
  );
}

/**
 * The row takes the width of the screen, whatever its parent's. The date's label may fill 40% of
 * that and is held to one line, so a long one is cut short before it can push the price aside.
 */
const styles = createStyles(({ text }) => ({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: Metrics.screen.width,
    paddingTop: scale(20),
    paddingHorizontal: scale(30),
  },
  atEnd: { alignItems: 'flex-end' },
  label: { color: text.altGrey },
  dateLabel: { maxWidth: Metrics.screen.width * 0.4 },
  value: { flexDirection: 'row', alignItems: 'center', gap: scale(5) },
  icon: { width: scale(20), height: scale(20), tintColor: text.black },
}));
