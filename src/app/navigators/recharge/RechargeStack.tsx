import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  useFeatureTogglesContext,
  useRecharge,
  useWalletLogic,
  type Recharge as RechargeLogic,
} from 'tavro_library';
import { later } from '../../../components/ErrorBoundary/later';
import { toPhoneContact } from '../../../components/UI/ContactsAutoComplete/toPhoneContact';
import {
  AppStackScreensEnum,
  CheckoutScreensEnum,
  CheckoutStackV2ScreensEnum,
  handleCheckoutNavigation,
  push,
  navigate,
  RechargeStackScreensEnum,
  RechargeTypeEnum,
  type RechargeType,
  useOnLedHere,
  useOnTabSwitch,
  useScreenParams,
} from '../../../navigation';
import { describeChoice } from '../../../pages/Private/Recharge/describeRecharge';
import { Recharge } from '../../../pages/Private/Recharge/Recharge';
import { RechargeError } from '../../../pages/Private/Recharge/RechargeError';
import { useTranslation } from '../../../texts';
import { screenLayout, stackOptions } from '../stackOptions';
import { useCheckoutInView } from '../useCheckoutInView';
import { WithAccountHeader } from '../WithAccountHeader';

const { RECHARGE, RECHARGE_SUB_SCREENS } = RechargeStackScreensEnum;

/** With all ways to pay, which the first page doesn't need. */
const RechargeSubScreens = later(() =>
  import('./RechargeSubScreens').then(({ RechargeSubScreens: SubScreens }) => SubScreens),
);

interface RechargeStackProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
}

const Stack = createNativeStackNavigator();

const toRechargeType = (given?: string): RechargeType =>
  Object.values(RechargeTypeEnum).find((type) => type === given) ?? RechargeTypeEnum.DEFAULT;

/** The checkouts that have the recharge within them. */
const checkouts: Partial<Record<string, string>> = {
  [CheckoutScreensEnum.CHECKOUT_RECHARGE_STACK]: AppStackScreensEnum.CHECKOUT_STACK,
  [CheckoutStackV2ScreensEnum.RECHARGE]: AppStackScreensEnum.CHECKOUT_V2_STACK,
};

interface FollowBasketProps {
  state: NavigationState;
  navigation: { dispatch: (action: NavigationAction) => void };
  recharge: RechargeLogic;
  /** Else the second checkout takes the basket. */
  paysHere: boolean;
  children: ReactNode;
}

/** Goes on to the payment whenever there is something to pay, and back when there is nothing. */
function FollowBasket({
  state,
  navigation,
  recharge: { rechargeBasket, rechargeBasketFromServer, handOvers, isDoviCompleted },
  paysHere,
  children,
}: FollowBasketProps) {
  const { id } = rechargeBasket;
  const isUnderWay = Boolean(id) || isDoviCompleted;
  const goOn = useEffectEvent(() => {
    if (!isUnderWay) return;
    if (paysHere) navigation.dispatch(CommonActions.navigate(RECHARGE_SUB_SCREENS));
    else
      handleCheckoutNavigation({
        navigation: { push },
        basketBuyNowId: id,
        basketData: rechargeBasketFromServer && {
          basket: rechargeBasket,
          basketFromServer: rechargeBasketFromServer,
        },
        navigateToNewCheckout: true,
      });
  });
  useEffect(() => goOn(), [handOvers, isDoviCompleted]);

  const goBack = useEffectEvent(() => {
    // At the first page already, the stack outside would go back.
    if (state.index > 0) navigation.dispatch(StackActions.popToTop());
  });
  useEffect(() => {
    if (!isUnderWay) goBack();
  }, [isUnderWay]);
  return children;
}

/** A recharge, from the number to its payment: of its own, or for a purchase that waits for it. */
export function RechargeStack({ navigation, route }: RechargeStackProps) {
  const { t, i18n } = useTranslation();
  const params = useScreenParams<'RechargeStack'>();
  const { shouldGoBack = false, basketBuyNowId } = params;
  const rechargeType = toRechargeType(params.rechargeType);
  const isByVoucher = rechargeType === RechargeTypeEnum.DOVI_CARD;
  const { isCheckoutMigrationPhase2Enabled, isTvr4930Enabled } = useFeatureTogglesContext();
  /** The kind of recharge for which another number is to be entered. */
  const [typeForOther, setTypeForOther] = useState<RechargeType>();
  const wallet = useWalletLogic({});
  const recharge = useRecharge({
    language: i18n.language,
    translator: t,
    defaultRechargeValue: params.defaultRechargeValue,
  });
  const { doviVoucherCode, selectedFixedAmount, variableAmount } = recharge;
  const selectedContact = toPhoneContact(recharge.selectedContact);
  useCheckoutInView(recharge.rechargeBasket.id);

  const startAnew = () => {
    recharge.handleResetRecharge();
    // The code of a voucher would be spent in place of an amount.
    recharge.onReload(true);
  };

  /** What was entered stays. */
  const handleTryAgain = (isForOther = false) => {
    setTypeForOther(isForOther ? rechargeType : undefined);
    recharge.handleResetRecharge(false);
    recharge.onReload(isByVoucher);
    if (isByVoucher) recharge.handleVoucherCodeChange(doviVoucherCode);
    // Without offers there was none yet, and what is missing for a purchase is to stand there.
    else if (!variableAmount.value && selectedFixedAmount.id)
      recharge.handleSelectFixedAmount(selectedFixedAmount);
  };

  const leave = () => {
    startAnew();
    // Whoever comes again finds the own number in an empty field.
    setTypeForOther(undefined);
    navigation.goBack();
  };

  // A voucher pays on the first page: that it has must be told, also when nothing can be fetched any more.
  const canPayHere = isByVoucher && !recharge.areOffersLoading;
  useEffect(() => {
    if (canPayHere) RechargeSubScreens.load().catch(() => {});
  }, [canPayHere]);

  const changeType = useEffectEvent(startAnew);
  useEffect(() => changeType(), [rechargeType]);

  const leaveNothing = async () => {
    // Its page still has to tell.
    if (await recharge.mayBePaid()) return;
    startAnew();
    setTypeForOther(undefined);
  };
  useOnTabSwitch({ navigation, route }, () => void leaveNothing());
  // As from the result of the recharge before.
  useOnLedHere(() => void leaveNothing());

  const returnToCheckout = () =>
    navigate(
      checkouts[route.name] ??
        AppStackScreensEnum[isTvr4930Enabled ? 'CHECKOUT_V2_STACK' : 'CHECKOUT_STACK'],
      { basketBuyNowId, refreshWallet: true, screen: CheckoutScreensEnum.PAYMENT },
    );

  const isNumberRefused =
    selectedContact !== undefined && !selectedContact.isTavro && !recharge.submitButtonDisabled;
  if (recharge.hasError || isNumberRefused)
    return (
      <RechargeError
        rechargeType={rechargeType}
        amount={describeChoice(recharge, t)}
        hasVoucherCode={Boolean(doviVoucherCode)}
        contact={selectedContact}
        hasInvalidAmount={recharge.hasInvalidAmount}
        hasNumberCheckFailed={recharge.hasNumberCheckFailed}
        customErrorMessage={recharge.doviRechargeErrorMessage}
        lostPayment={recharge.lostVoucherPayment}
        onFindOut={() => void recharge.findOutVoucherPayment()}
        handleTryAgain={handleTryAgain}
        onLeave={recharge.haveOffersFailed ? leave : undefined}
        chooseContact={(contact, staysEmpty) => {
          recharge.handleResetRecharge(false);
          void recharge.onSelectContact(contact, staysEmpty);
        }}
      />
    );

  const header = {
    wallet,
    selectedRechargePage: rechargeType,
    handleRechargeTypeUpdate: (type: RechargeType) => navigation.setParams({ rechargeType: type }),
  };
  return (
    <Stack.Navigator
      screenOptions={stackOptions}
      screenLayout={screenLayout}
      layout={(stack) => (
        <FollowBasket
          {...stack}
          recharge={recharge}
          // A voucher has paid already, and a purchase that waits must not get lost.
          paysHere={isByVoucher || shouldGoBack || !isCheckoutMigrationPhase2Enabled}
        />
      )}
    >
      <Stack.Screen name={RECHARGE}>
        {() => (
          <WithAccountHeader {...header}>
            <Recharge
              recharge={recharge}
              rechargeType={rechargeType}
              wasOtherRedirect={typeForOther === rechargeType}
              customBack={leave}
            />
          </WithAccountHeader>
        )}
      </Stack.Screen>
      <Stack.Screen name={RECHARGE_SUB_SCREENS}>
        {({ navigation: stack }) => (
          <RechargeSubScreens
            navigation={stack}
            header={header}
            recharge={recharge}
            wallet={wallet}
            returnToCheckout={shouldGoBack ? returnToCheckout : undefined}
            rechargeAnother={() => {
              startAnew();
              wallet.fetchWallet();
            }}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
