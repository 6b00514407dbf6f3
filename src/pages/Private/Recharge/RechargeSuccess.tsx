/*
 * Confirms a paid recharge: it names who got it, shows the amount and, where there is one, the
 * invoice, and logs the event. Who is named depends on the contact: an alias goes before a number,
 * and a number before the general word for the account. The foot then offers either the return to
 * a waiting purchase or the way home and another recharge. The back button is given a handler that
 * does nothing, so the way on is through those buttons.
 */
import { View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  ButtonStyleEnum,
  findSelectedLine,
  formatPhoneNumber,
  useAnalytics,
  useInit,
  useSession,
  type InvoiceDetails,
} from 'tavro_library';
import { InvoiceSummary } from '../../../components/InvoiceSummary/InvoiceSummary';
import { BareButton } from '../../../components/SuccessPageFrame/BareButton';
import { SuccessPageFrame } from '../../../components/SuccessPageFrame/SuccessPageFrame';
import { ContainerTitleSubtitle } from '../../../components/SuccessPageFrame/SuccessTitle';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import type { PhoneContact } from '../../../components/UI/ContactsAutoComplete/phoneContacts';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useBackButton } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import type { RechargeAmount } from './describeRecharge';

interface RechargeSuccessProps {
  /**
   * Undefined stands for the own account: the default in the function has neither alias nor
   * msisdn, so the texts fall back to the account's label.
   */
  selectedContact: PhoneContact | undefined;
  /**
   * Already formatted for reading; the event gets this same string, not a number.
   */
  amount: RechargeAmount;
  /**
   * Without it the invoice block is left out altogether.
   */
  invoiceDetails?: InvoiceDetails | undefined;
  /** Not told of a voucher. */
  paymentMethod?: string | undefined;
  /** For who came from a purchase that the balance didn't cover: the only way on. */
  returnToCheckout?: (() => void) | undefined;
  /**
   * Offered just when there is no returnToCheckout, since the two foots exclude each other.
   */
  rechargeAnother: () => void;
}

/** The recharge is paid. */
export function RechargeSuccess({
  selectedContact: { alias, msisdn } = { id: '', isAccount: true },
  amount,
  invoiceDetails,
  paymentMethod = '',
  returnToCheckout,
  rechargeAnother,
}: RechargeSuccessProps) {
  const { t } = useTranslation();
  // These are the theme's colours for a recharge, not the recharge itself.
  const { recharge } = useTheme().theme;
  const drawn = useStyles(styles);
  const { goHome } = useWaysOut();
  const { logEvent, userProperties } = useAnalytics();
  const { session } = useSession();
  // The status in the event is looked up from the session's selected line, not from the contact,
  // so it needn't belong to the number that was recharged. For a voucher the payment method is the
  // empty default.
  useInit(() =>
    logEvent(
      AnalyticsEventNamesEnum.RECHARGED_NUMBER,
      AnalyticsHelper.rechargeEcommerceEvent(
        userProperties,
        amount.value,
        paymentMethod,
        findSelectedLine(session)?.status,
      ),
    ),
  );
  // What is behind this page is paid for.
  useBackButton(() => {});

  // Used where there is no alias. A contact with an msisdn shows it formatted; without one, the
  // msisdn placeholder in the texts is filled with the translated word for the account.
  const number = msisdn ? formatPhoneNumber(msisdn, false) : t('accountsList.account');
  // Unit and value are nested in one Typography, so they stay on one line of text while the unit
  // is set smaller.
  return (
    <SuccessPageFrame>
      <ContainerTitleSubtitle
        title={t('registerSuccess.congratulations')}
        subtitle={
          alias
            ? t('topUp.recharge.success.subText.alias', { alias })
            : t('topUp.recharge.success.subText.msisdn', { msisdn: number })
        }
      />
      <View style={drawn.card}>
        <Typography
          type={TypographyType.H1}
          bold
          uppercase
          letterSpacing={1}
          color={recharge.description.amount}
        >
          <Typography type={TypographyType.H3} weight="Medium" color={recharge.description.amount}>
            {`${amount.unit} `}
          </Typography>
          {amount.value}
        </Typography>
        <Typography type={TypographyType.L3} bold uppercase letterSpacing={0.5}>
          {t('payment-finish.recharge.amount')}
        </Typography>
        <Typography type={TypographyType.P2} style={drawn.notice}>
          {alias
            ? t('topUp.recharge.success.notification.alias', { alias })
            : t('payment-finish.recharge.notification', { msisdn: number })}
        </Typography>
      </View>
      {invoiceDetails && (
        <View style={drawn.invoice}>
          <InvoiceSummary {...invoiceDetails} />
        </View>
      )}
      <View style={drawn.foot}>
        {returnToCheckout ? (
          <Button
            title={t('payment-finish.buttons.returnToCheckout')}
            onPress={returnToCheckout}
            style={drawn.button}
          />
        ) : (
          <>
            <Button
              title={t('header.sideNavigation.reVidad')}
              onPress={goHome}
              style={drawn.button}
            />
            <BareButton
              variant={ButtonStyleEnum.Tertiary}
              title={t('payment-finish.buttons.rechargeOther')}
              onPress={rechargeAnother}
            />
          </>
        )}
      </View>
    </SuccessPageFrame>
  );
}

/**
 * Made from the theme, so the card's background follows it. The foot grows into the height that is
 * left and keeps its buttons at the lower end; with a long invoice it shrinks to their own height.
 */
const styles = createStyles(({ register }) => ({
  card: {
    alignItems: 'center',
    gap: scale(10),
    minHeight: scale(220),
    marginBottom: scale(30),
    paddingTop: scale(48),
    borderRadius: scale(12),
    backgroundColor: register.card.background.primary,
    boxShadow: '0 -2px 16px rgba(150, 150, 150, 0.15)',
  },
  notice: { marginVertical: scale(20), marginHorizontal: scale(20) },
  invoice: { alignItems: 'center' },
  foot: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: scale(24) },
  button: { width: '100%', marginHorizontal: 0 },
}));
