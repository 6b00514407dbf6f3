/*
 * Draws a line with the amount to recharge and, once a contact is known, that contact below it.
 * For the user's own account the wallet's balance stands beside the contact; otherwise the contact
 * is centred alone. The amount, contact and wallet all come from the caller, and nothing here
 * loads or changes them.
 */
import { Image, View } from 'react-native';
import { CurrencyHelper, type useWalletLogic } from 'tavro_library';
import { WarningIcon } from '../../../assets';
import { ContactItem } from '../../../components/UI/ContactsAutoComplete/ContactItem';
import type { PhoneContact } from '../../../components/UI/ContactsAutoComplete/phoneContacts';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import type { RechargeAmount } from './describeRecharge';

/**
 * Just the two fields that the balance needs, so a caller can hand over the whole result of
 * useWalletLogic or only these.
 */
export type RechargeWallet = Pick<ReturnType<typeof useWalletLogic>, 'walletInfo' | 'hasError'>;

export interface ContactRechargeHeaderProps {
  amount: RechargeAmount;
  /**
   * Without a contact only the amount is drawn, and the balance is left out even for the user's
   * own account.
   */
  contact: PhoneContact | undefined;
  wallet: RechargeWallet;
  /** Shows the balance too. */
  isOwnAccount: boolean;
}

/** How much is recharged, and for whom. */
export function ContactRechargeHeader({
  amount,
  contact,
  wallet,
  isOwnAccount,
}: ContactRechargeHeaderProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  // The person style lets a long contact shrink so that the balance beside it keeps its room.
  // Where a style doesn't apply, false is passed, which React Native ignores.
  const { header, row, person, alone } = useStyles(styles);
  return (
    <View style={header}>
      <Typography type={TypographyType.P1} align="left">
        {t('topUp.recharge.currentBalance.startLabel')}
        <Typography type={TypographyType.P1} bold uppercase>
          {` ${amount.unit} ${amount.value} `}
        </Typography>
        {t('topUp.recharge.currentBalance.endLabel')}
      </Typography>
      {contact && (
        <View style={[row, !isOwnAccount && alone]}>
          <View style={isOwnAccount && person}>
            <ContactItem contact={contact} isSelected />
          </View>
          {isOwnAccount && (
            <View>
              <Typography
                type={TypographyType.L2}
                uppercase
                numberOfLines={1}
                align="right"
                color={theme.recharge.description.balanceLabel}
              >
                {t('topUp.recharge.currentBalance.placeholder')}
              </Typography>
              <Balance {...wallet} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Shows a dash and a warning icon instead of an amount when there is no wallet or loading it
 * failed.
 */
function Balance({ walletInfo, hasError }: RechargeWallet) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { balance, warning } = useStyles(styles);
  // An error outweighs a wallet that is there: its amount is then not shown, though its currency
  // is still used for the unit.
  const isKnown = walletInfo && !hasError;
  const unit = CurrencyHelper.getTranslatedUnit(walletInfo?.currency, t);
  // The empty text is what becomes the dash below, and a formatted amount that comes out empty
  // would too.
  const available = isKnown ? CurrencyHelper.formatAmountValue(walletInfo.availableAmount) : '';
  return (
    <View style={balance}>
      {!isKnown && <Image source={WarningIcon} resizeMode="contain" style={warning} />}
      <Typography type={TypographyType.P1} bold color={theme.recharge.description.amount}>
        {`${unit}  ${available || '-'}`}
      </Typography>
    </View>
  );
}

const styles = createStyles(({ alerts }) => ({
  header: { gap: scale(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
  },
  person: { flexShrink: 1 },
  alone: { justifyContent: 'center' },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: scale(6),
  },
  warning: { width: scale(14), height: scale(14), tintColor: alerts.neonRed },
}));
