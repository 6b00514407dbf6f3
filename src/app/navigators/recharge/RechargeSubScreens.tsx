/*
 * Takes a recharge from its basket to a paid result by picking one view from the current state on
 * each render. A recharge with a voucher code waits behind a spinner until its props say it is
 * completed; without one it goes through the checkout hook, whose status and step choose between
 * success, error, spinner and a two-screen stack. In that stack the chosen payment travels from
 * the first screen to the second as route parameters, while amount, contact and wallet come from
 * the enclosing render.
 */
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, type ComponentProps } from 'react';
import {
  CheckoutJourneyStatus,
  CheckoutStepIdentifierEnum,
  LanguageEnum,
  useCheckoutManager,
  type InvoiceDetails,
  type PaymentMethodEnum,
  type Recharge,
  type SavedCard,
} from 'tavro_library';
import { toPhoneContact } from '../../../components/UI/ContactsAutoComplete/toPhoneContact';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { RechargeStackScreensEnum, useStay } from '../../../navigation';
import type { RechargeWallet } from '../../../pages/Private/Recharge/ContactRechargeHeader';
import { describePurchase } from '../../../pages/Private/Recharge/describeRecharge';
import { RechargeConfirmation } from '../../../pages/Private/Recharge/RechargeConfirmation';
import { RechargePaymentPage } from '../../../pages/Private/Recharge/RechargePaymentPage';
import { RechargeSuccess } from '../../../pages/Private/Recharge/RechargeSuccess';
import { SelectRechargePayment } from '../../../pages/Private/Recharge/SelectRechargePayment';
import { useTranslation } from '../../../texts';
import { BelowEarlierOrder } from '../checkout/BelowEarlierOrder';
import { screenLayout, stackOptions } from '../stackOptions';
import { WithAccountHeader } from '../WithAccountHeader';

const { SELECT_RECHARGE_PAYMENT, CONFIRM_RECHARGE_PAYMENT } = RechargeStackScreensEnum;

/**
 * returnToCheckout is handed on to the success page, and its presence also leaves out the
 * BelowEarlierOrder wrapper.
 */
interface RechargeSubScreensProps extends Pick<
  ComponentProps<typeof RechargeSuccess>,
  'returnToCheckout' | 'rechargeAnother'
> {
  navigation: NavigationProp<ParamListBase>;
  header: Omit<ComponentProps<typeof WithAccountHeader>, 'children'>;
  recharge: Recharge;
  wallet: RechargeWallet;
}

/**
 * Travels as route parameters and is spread straight into RechargeConfirmation, so the names must
 * match that component's props.
 */
interface ChosenPayment {
  paymentMethodId: PaymentMethodEnum;
  selectedSavedCard?: SavedCard;
}

const Stack = createNativeStackNavigator<{
  [SELECT_RECHARGE_PAYMENT]: undefined;
  [CONFIRM_RECHARGE_PAYMENT]: ChosenPayment;
}>();

/** Pays for the recharge basket, and tells that it is paid. */
export function RechargeSubScreens(props: RechargeSubScreensProps) {
  // Completion is tested before the voucher code, since a completed recharge may still carry its
  // code. With a code and isDoviCompleted false the spinner shows; once the flag is true, the same
  // recharge shows success. In the reverse order it would stay on the spinner.
  const { doviVoucherCode, isDoviCompleted } = props.recharge;
  if (isDoviCompleted) return <Success {...props} />;
  if (doviVoucherCode) return <VoucherPayment {...props} />;
  // The checkout of a purchase that waits warns already.
  if (props.returnToCheckout) return <RechargeCheckout {...props} />;
  return (
    <BelowEarlierOrder>
      <RechargeCheckout {...props} />
    </BelowEarlierOrder>
  );
}

/** On an iPhone. */
function useNoSwipeBack({ navigation }: Pick<RechargeSubScreensProps, 'navigation'>) {
  // The navigation object comes from the parent, so the option is set on the screen that holds
  // these views, not on one of the inner stack.
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
}

/** A voucher pays by itself; nobody should leave without knowing whether it has. */
function VoucherPayment(props: Pick<RechargeSubScreensProps, 'navigation'>) {
  useStay(true);
  useNoSwipeBack(props);
  // Nothing here asks whether the voucher went through: the spinner goes when the parent passes a
  // recharge with isDoviCompleted set.
  return <Spinner />;
}

/**
 * Reached after a voucher, without invoice or payment method, and after a checkout, which takes
 * both from its summary; either may be undefined.
 */
function Success({
  recharge,
  ...props
}: RechargeSubScreensProps & { invoiceDetails?: InvoiceDetails; paymentMethod?: string }) {
  const { t } = useTranslation();
  const { invoiceDetails, paymentMethod, rechargeAnother, returnToCheckout } = props;
  useNoSwipeBack(props);
  return (
    <RechargeSuccess
      selectedContact={toPhoneContact(recharge.selectedContact)}
      amount={describePurchase(recharge, t)}
      invoiceDetails={invoiceDetails}
      paymentMethod={paymentMethod}
      rechargeAnother={rechargeAnother}
      returnToCheckout={returnToCheckout}
    />
  );
}

function RechargeCheckout(props: RechargeSubScreensProps) {
  const { header, recharge, wallet } = props;
  const { t, i18n } = useTranslation();
  // A language other than Arabic is passed on as English.
  const { status, currentStep, summary, submitStep, validateCheckout } = useCheckoutManager({
    basket: recharge.rechargeBasket,
    language: i18n.language === LanguageEnum.AR ? LanguageEnum.AR : LanguageEnum.EN,
    isRecharge: true,
  });
  const { invoiceDetails, paymentDetails } = summary ?? {};
  const page = {
    amount: describePurchase(recharge, t),
    contact: toPhoneContact(recharge.selectedContact),
    wallet,
    isOwnAccount: recharge.sameAccountUser,
  };

  // Tested before currentStep, so a finished checkout shows success even when no step is left.
  // Returning this in place of the navigator also unmounts the payment screens.
  if (status === CheckoutJourneyStatus.Complete)
    return (
      <Success
        {...props}
        invoiceDetails={invoiceDetails}
        paymentMethod={paymentDetails?.paymentMethod}
      />
    );
  // Also ahead of the currentStep test: a failure that leaves no step would otherwise show only
  // the spinner, with no way to reload.
  if (status === CheckoutJourneyStatus.Error)
    return (
      <WithAccountHeader {...header} isParentLoading>
        <RechargePaymentPage {...page}>
          <ErrorSection image onReload={() => void validateCheckout()} />
        </RechargePaymentPage>
      </WithAccountHeader>
    );
  if (!currentStep) return <Spinner />;
  // Only the payment step has screens here. Another one throws during render, which hands it to
  // the nearest error boundary above.
  if (currentStep.id !== CheckoutStepIdentifierEnum.Payment) throw new Error('Invalid Step');

  return (
    // Another line in view wouldn't change whom the basket is for.
    <WithAccountHeader {...header} isParentLoading>
      <Stack.Navigator screenOptions={stackOptions} screenLayout={screenLayout}>
        <Stack.Screen name={SELECT_RECHARGE_PAYMENT}>
          {({ navigation }) => (
            <SelectRechargePayment
              {...page}
              recharge={recharge}
              availablePaymentMethods={currentStep.availablePaymentMethods ?? []}
              onChoose={(paymentMethodId, selectedSavedCard) =>
                navigation.navigate(CONFIRM_RECHARGE_PAYMENT, {
                  paymentMethodId,
                  ...(selectedSavedCard && { selectedSavedCard }),
                })
              }
            />
          )}
        </Stack.Screen>
        <Stack.Screen name={CONFIRM_RECHARGE_PAYMENT}>
          {({ navigation, route }) => (
            <RechargeConfirmation
              {...page}
              {...route.params}
              recharge={recharge}
              submitStep={submitStep}
              invoiceDetails={invoiceDetails}
              onChooseAnother={navigation.goBack}
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </WithAccountHeader>
  );
}
