/*
 * Draws the account's balance as a button and reports a press to its parent. It keeps no state of
 * its own: UserAccountWallet holds whether the pop-up is open, and passes no wallet after an
 * error. The wallet and isExpected together choose between three looks: unit and amount, the same
 * row led by an alert picture, or the wallet picture alone.
 */
import { Image, View } from 'react-native';
import { CurrencyHelper, type WalletInfo } from 'tavro_library';
import { Alert, WalletPlusIcon } from '../../assets';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { MoreMark } from './MoreMark';

interface BalanceButtonProps {
  wallet?: WalletInfo | undefined;
  /** There should be a balance to show. */
  isExpected: boolean;
  disabled: boolean;
  isExpanded: boolean;
  onPress: () => void;
}

/** The balance of the account, which opens what can be done with it. */
export function BalanceButton({
  wallet,
  isExpected,
  disabled,
  isExpanded,
  onPress,
}: BalanceButtonProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const unit = CurrencyHelper.getTranslatedUnit(wallet?.currency, t);
  // A falsy result of the formatting becomes a dash, on screen and in the label alike. With
  // neither a wallet nor isExpected the row of unit and amount is left out, but the label still
  // carries both values.
  const amount = CurrencyHelper.formatAmountValue(wallet?.availableAmount) || '-';
  return (
    <Touchable
      label={t('accountHeader.balance', { amount, unit })}
      aria-expanded={isExpanded}
      disabled={disabled}
      onPress={onPress}
      style={drawn.button}
    >
      {(wallet || isExpected) && (
        <View style={drawn.balance}>
          {!wallet && <Image source={Alert} style={drawn.alert} />}
          <Typography type={TypographyType.L3}>{unit}</Typography>
          <Typography type={TypographyType.H3Money} bold numberOfLines={1}>
            {amount}
          </Typography>
        </View>
      )}
      <View>
        <Image source={WalletPlusIcon} resizeMode="contain" style={drawn.wallet} />
        <MoreMark />
      </View>
    </Touchable>
  );
}

const styles = createStyles(({ userAccountWallet }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: scale(10),
    height: scale(72),
    paddingHorizontal: scale(25),
  },
  balance: { flexDirection: 'row', alignItems: 'baseline', gap: scale(5) },
  alert: { width: scale(12), height: scale(12) },
  wallet: { width: scale(32), height: scale(32), tintColor: userAccountWallet.iconWallet },
}));
