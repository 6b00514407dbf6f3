/*
 * Renders the page for a recharge that can't go on. On each render the props are boiled down to
 * one reason, and that reason picks the texts from a fixed table; no state is kept here. The
 * reason also steers what the main button does, unless a lost payment is given, which takes
 * precedence over it. The parent holds what was entered and is told by callbacks whether to go
 * back, change the contact or look into the payment.
 */
import { Trans } from 'react-i18next';
import {
  AnalyticsEventNamesEnum,
  ButtonStyleEnum,
  useAnalytics,
  useInit,
  type FailedPayment,
} from 'tavro_library';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import {
  getContactLabel,
  type PhoneContact,
} from '../../../components/UI/ContactsAutoComplete/phoneContacts';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../../../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { RechargeTypeEnum, type RechargeType } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import type { RechargeAmount } from './describeRecharge';

/**
 * The members are numbers and NOT_TAVRO is 0, so a reason has to be compared with ===, not tested
 * for being truthy.
 */
enum RechargeErrorReasonEnum {
  NOT_TAVRO,
  DEFAULT_ERROR,
  INVALID_AMOUNT,
  INVALID_DOVI,
  NOT_CHECKED,
  NOTHING_TO_RECHARGE,
}

const { NOT_TAVRO, DEFAULT_ERROR, INVALID_AMOUNT, INVALID_DOVI, NOT_CHECKED, NOTHING_TO_RECHARGE } =
  RechargeErrorReasonEnum;

/**
 * Spread first in the entries below, so that an entry can still replace a part, as
 * NOTHING_TO_RECHARGE does with actionTitle.
 */
const again = {
  actionTitle: 'topUp.recharge.error.actionTitle',
  button: 'recharge.error.tryAgain.button',
};

/**
 * The Record type makes a new reason fail to compile until it has its texts here. An entry without
 * a title gets the default one where the table is read.
 */
const reasons: Record<
  RechargeErrorReasonEnum,
  { title?: string; text: string; actionTitle: string; button: string }
> = {
  [NOT_TAVRO]: {
    text: 'recharge.error.isNotClient.label.coExistence',
    actionTitle: 'recharge.error.actionTitle.sendInvite',
    button: 'recharge.error.sendInvite.button',
  },
  [DEFAULT_ERROR]: { ...again, text: 'topUp.recharge.error.subtitle' },
  [INVALID_AMOUNT]: { ...again, text: 'topUp.recharge.error.invalidAmount' },
  [INVALID_DOVI]: { ...again, text: 'topUp.recharge.error.invalidDoviVoucher' },
  [NOT_CHECKED]: { ...again, text: 'recharge.error.notChecked' },
  // Nothing was entered yet.
  [NOTHING_TO_RECHARGE]: {
    ...again,
    title: 'error.title',
    text: 'recharge.error.notAvailable',
    actionTitle: 'error.card.label',
  },
};

interface RechargeErrorProps {
  rechargeType: RechargeType;
  amount: RechargeAmount;
  /**
   * Read for a voucher recharge, where the amount isn't looked at to find the reason.
   */
  hasVoucherCode: boolean;
  contact: PhoneContact | undefined;
  hasInvalidAmount: boolean;
  /** Nobody could say whether the number is one of ours. */
  hasNumberCheckFailed: boolean;
  /** Why, where more is known. */
  customErrorMessage?: string | undefined;
  /** A recharge card may have paid: nothing else is offered before that is known. */
  lostPayment: FailedPayment | undefined;
  onFindOut: () => void;
  /** Back to the page, with what was entered; with true for another number. */
  handleTryAgain: (isForOther?: boolean) => void;
  /** Leaves the recharge, where no button leads back to it. */
  onLeave: (() => void) | undefined;
  /** Without one the own line or, with true, nobody. */
  chooseContact: (contact?: PhoneContact, staysEmpty?: boolean) => void;
}

/** Says why a recharge can't go on, and leads back to it. */
export function RechargeError({
  rechargeType,
  amount,
  hasVoucherCode,
  contact,
  hasInvalidAmount,
  hasNumberCheckFailed,
  customErrorMessage,
  lostPayment,
  onFindOut,
  handleTryAgain,
  onLeave,
  chooseContact,
}: RechargeErrorProps) {
  const { t } = useTranslation();
  const { logEvent } = useAnalytics();
  const { goHome } = useWaysOut();
  // Without a number nothing is wrong with it.
  const isNumberGood = !contact || contact.isTavro === true;
  useInit(() =>
    logEvent(AnalyticsEventNamesEnum.RECHARGE_FAILED, {
      reason: isNumberGood ? "ammount couldn't be sent" : 'number is not a tavro client',
    }),
  );

  const isByVoucher = rechargeType === RechargeTypeEnum.DOVI_CARD;
  // The order decides: the number comes first, then whether anything was entered, then what was
  // wrong with it. With a good number, a voucher recharge and a code entered, the result is
  // INVALID_DOVI even if hasInvalidAmount is true.
  const findReason = () => {
    if (!isNumberGood) return hasNumberCheckFailed ? NOT_CHECKED : NOT_TAVRO;
    // A missing contact passes as a good number above and ends here. The amount is a formatted
    // string, so an empty one counts as nothing while '0' would not.
    if (!contact || !(isByVoucher ? hasVoucherCode : amount.value)) return NOTHING_TO_RECHARGE;
    if (isByVoucher) return INVALID_DOVI;
    return hasInvalidAmount ? INVALID_AMOUNT : DEFAULT_ERROR;
  };
  const reason = findReason();
  const { title = 'topUp.recharge.error.title', text, actionTitle, button } = reasons[reason];

  const tryAgain = () => {
    // A number that couldn't be checked is handed back as it was, to be chosen again; one that is
    // no client is dropped for the own line.
    if (lostPayment) onFindOut();
    else if (isNumberGood) handleTryAgain();
    else chooseContact(reason === NOT_CHECKED ? contact : undefined);
  };

  const rechargeAnother = {
    title: t('payment-finish.buttons.rechargeOther'),
    // The parent hears first that another number is wanted; then the contact is emptied, with true
    // so that the own line doesn't take its place.
    action: () => {
      handleTryAgain(true);
      chooseContact(undefined, true);
    },
  };
  const leave = { title: t('error.generic.button.leave'), action: goHome };
  // Whether the main button stands alone. A lost payment with isStillUnclear false gives one
  // button, which calls onFindOut; while it is unclear, leaving is offered too.
  const hasOneWay = lostPayment ? !lostPayment.isStillUnclear : reason === NOTHING_TO_RECHARGE;
  const wayOut = lostPayment ? leave : rechargeAnother;

  // Going back prefers onLeave, then home while a payment is unclear, and otherwise does the same
  // as the main button.
  return (
    <ErrorComponent
      title={t(title)}
      subtitle={
        customErrorMessage ?? (
          <Trans
            t={t}
            i18nKey={text}
            values={{
              number: contact?.msisdn ?? '',
              alias: contact ? getContactLabel(contact, t) : '',
              amount: `${amount.unit}${amount.value}`,
            }}
            components={[
              <Typography
                key="amount"
                type={TypographyType.H5}
                bold
                uppercase
                letterSpacing={scale(1)}
              />,
            ]}
          />
        )
      }
      actionTitle={t(actionTitle)}
      illustration={<ErrorIllustration />}
      section={SectionName.Recharge}
      onBack={onLeave ?? (lostPayment?.isStillUnclear ? goHome : tryAgain)}
      actionButtons={[
        { title: t(button), action: tryAgain },
        ...(hasOneWay ? [] : [{ ...wayOut, variant: ButtonStyleEnum.Tertiary }]),
      ]}
    />
  );
}
