/*
 * Offers the ways to register the line that signed in: in the same account, in a new one or in
 * another one. The registry hook loads the account and supplies the actions; a press stores the
 * choice, logs it and then submits or navigates. When the request state turns to success, the
 * stored choice opens the success page. Failures to load or submit replace the whole page, while a
 * refused account is told on its own page or in the text above the buttons.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  formatPhoneNumber,
  getNumberOfRegisteredMsisdnsInAccount,
  registerActionToAnalyticsEvent,
  RegisterTypeEnum,
  RequestStatusEnum,
  useAnalytics,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useRegistry,
  useAccountSession,
} from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { HeaderButton } from '../../../components/UI/Header/HeaderButton';
import {
  AnimationsEnum,
  LottieAnimation,
} from '../../../components/UI/LottieAnimation/LottieAnimation';
import { SubscriptionsCard } from '../../../components/UI/RegistrationCards/SubscriptionsCard';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import {
  AppStackScreensEnum,
  navigate,
  RegisterStackScreensEnum,
  resetNavigation,
  type ScreenParams,
} from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { openApp } from './openApp';
import { RegisterError } from './RegisterError';
import { useSuccessPage } from './useSuccessPage';

/** Opens the app on what needs no registered line; its home is this page. */
const leaveForShop = () => resetNavigation([{ name: AppStackScreensEnum.SHOP_STACK }]);

/** Asks which account the line that signed in belongs to. */
export function Register() {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { logEvent } = useAnalytics();
  const { enableNumberSuspensionADM } = useFeatureTogglesContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { session, countableSimsUnderAccount } = useAccountSession();
  const openSuccessPage = useSuccessPage();
  // Holds what the success page will show, taken at the moment of the press. It is undefined until
  // then and again after a retry.
  const [choice, setChoice] = useState<ScreenParams['RegisterSuccess']>();
  const {
    accountSubscriptions,
    canAddToThisAccount,
    errorMessages,
    errors,
    fetchInfoRequestState,
    fetchUserInformation,
    isSubmitUnclear,
    registerActions,
    registerOrderInformation,
    resetRegistryState,
    resetValidateTargetAccountStatus,
    shouldDisplaySubscriptionLimitWarning,
    submitNewAccount,
    submitRequestState,
    submitSameAccount,
  } = useRegistry({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onAlreadyRegistered: openApp,
  });

  // An effect event sees the latest choice without being a dependency. If choice were one, storing
  // a new choice while the state is still Success would open the success page again.
  const finish = useEffectEvent(() => choice && openSuccessPage(choice));
  useEffect(() => {
    // Without a stored choice finish does nothing, so a success state alone never opens the page.
    if (submitRequestState === RequestStatusEnum.Success) finish();
  }, [submitRequestState]);

  /** Also counts the lines, before the registration changes the session. */
  const keepChoice = (registrationType: RegisterTypeEnum) =>
    setChoice({
      registrationType,
      registeredNumber: session.msisdn,
      numberOfSubscriptions: getNumberOfRegisteredMsisdnsInAccount(
        session.accountSubscriptions,
        session.msisdn,
        countableSimsUnderAccount,
        enableNumberSuspensionADM,
      ),
    });

  // Keyed by the enum, so that each type needs an entry to compile. The two direct ways drop their
  // promise, because the outcome is read from the registry's state.
  const submit: Record<RegisterTypeEnum, () => void> = {
    [RegisterTypeEnum.SAME_ACCOUNT]: () => void submitSameAccount(),
    [RegisterTypeEnum.NEW_ACCOUNT]: () => void submitNewAccount(),
    // Nothing is submitted yet. The order information goes along so that the next page can start
    // its own registry with it.
    [RegisterTypeEnum.OTHER_ACCOUNT]: () =>
      navigate(RegisterStackScreensEnum.REGISTER_ANOTHER_ACCOUNT, { registerOrderInformation }),
  };

  const isInformationMissing = fetchInfoRequestState === RequestStatusEnum.Error;
  // Both failures share one page and one way to retry, which starts over from loading the account.
  if (isInformationMissing || errors.registerSubmit) {
    // The first match wins. If the account was loaded and the submit failed for certain, a
    // NEW_ACCOUNT choice gets the text about creating an account, and other choices get the one
    // about submitting.
    const getReason = () => {
      if (isInformationMissing) return t('error.register.getAccount.subTitle');
      if (isSubmitUnclear) return t('error.register.unclear.subTitle');
      return choice?.registrationType === RegisterTypeEnum.NEW_ACCOUNT
        ? t('error.register.createAccount.subTitle')
        : t('error.register.submitAccount.subTitle');
    };
    return (
      <RegisterError
        subtitle={getReason()}
        tryAgain={() => {
          // Reset comes before the fetch, so that the clearing can't fall on what the fetch sets.
          resetRegistryState();
          fetchUserInformation();
          // The page starts over with nothing chosen, so the old choice can't be taken for the
          // next attempt's.
          setChoice(undefined);
        }}
        navigateBack={leaveForShop}
      />
    );
  }

  // Takes the whole page just while this account could still be added to. Otherwise the ways to
  // register stay visible and the same message replaces the hint above the buttons, with the alert
  // role.
  if (errors.validateAccount && canAddToThisAccount)
    return (
      <SafeArea insets={ALL_EDGES}>
        <View style={styles.refusal}>
          <ErrorSection
            image
            message={errorMessages.validateAccount}
            onReload={resetValidateTargetAccountStatus}
          />
        </View>
      </SafeArea>
    );

  // Only a running fetch counts. A failed one has already returned above, and any other state
  // shows the content.
  const isLoading = fetchInfoRequestState === RequestStatusEnum.InProgress;
  // The number, the card and the actions each have their own placeholder, so the page keeps its
  // layout while the account is loading.
  return (
    <SafeArea insets={ALL_EDGES}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.close}>
          <HeaderButton action={leaveForShop} />
        </View>
        <LottieAnimation
          name={AnimationsEnum.RegisterLogo}
          autoPlay
          loop={false}
          style={styles.logo}
        />
        <Typography type={TypographyType.H3} role="heading" aria-level={1}>
          {t('register.title')}
        </Typography>
        <Shimmer isLoading={isLoading} style={styles.numberToCome}>
          <Typography type={TypographyType.H3} bold color={theme.register.phoneNumber}>
            {formatPhoneNumber(session.msisdn, false)}
          </Typography>
        </Shimmer>
        {accountSubscriptions.length > 0 && (
          <Typography
            type={TypographyType.L3Button}
            uppercase
            color={theme.text.label}
            letterSpacing={scale(1)}
            style={styles.label}
          >
            {t('register.accountSIMs')}
          </Typography>
        )}
        <Shimmer isLoading={isLoading} style={styles.cardToCome}>
          <SubscriptionsCard
            subscriptions={accountSubscriptions}
            subscriptionsLimitReached={shouldDisplaySubscriptionLimitWarning}
          />
        </Shimmer>
        <View style={styles.actions}>
          <Shimmer isLoading={isLoading} style={styles.actionsToCome}>
            {!canAddToThisAccount && (
              <Typography
                type={TypographyType.P2}
                weight="Regular"
                role={errors.validateAccount ? 'alert' : undefined}
              >
                {errorMessages.validateAccount ?? t('register.newOrOtherAccount')}
              </Typography>
            )}
            {registerActions.map(({ id, buttonVariant, title }) => (
              <Button
                key={id}
                title={title}
                variant={buttonVariant}
                onPress={() => {
                  // Has to come before the submit, which may change the session that the number
                  // and the count are read from. The state is in place by the time a later success
                  // calls finish.
                  keepChoice(id);
                  logEvent(registerActionToAnalyticsEvent[id]);
                  submit[id]();
                }}
              />
            ))}
          </Shimmer>
        </View>
      </ScrollView>
    </SafeArea>
  );
}

/**
 * The content grows to at least the screen's height, which lets the actions sit at its lower end,
 * and scrolls when it is taller. The logo's height follows from its width: 200 wide gives 112.5
 * high.
 */
const styles = StyleSheet.create({
  refusal: { flex: 1, justifyContent: 'center' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: scale(8),
    paddingTop: scale(12),
    paddingHorizontal: scale(20),
  },
  // Beside the picture, so that a small phone shows all ways to register.
  close: {
    position: 'absolute',
    top: 0,
    end: scale(20),
    zIndex: 1,
    justifyContent: 'center',
    height: scale(44),
  },
  logo: { width: scale(200), aspectRatio: 16 / 9 },
  numberToCome: { width: scale(200), height: scale(36), borderRadius: scale(8) },
  label: { marginTop: scale(16) },
  cardToCome: { width: '100%', height: scale(190), borderRadius: scale(12) },
  actions: { flexGrow: 1, justifyContent: 'flex-end', width: '100%', paddingVertical: scale(16) },
  actionsToCome: { height: scale(180), borderRadius: scale(12) },
});
