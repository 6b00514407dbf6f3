import type { NavigationState, PartialState } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { BasketTypeEnum, CheckoutJourneyStatus, type CheckoutJourney } from 'tavro_library';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { StepperHeader } from '../../../components/UI/Header/StepperHeader';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import {
  findStepRoute,
  headerStyle,
  navigate,
  type RouteParams,
  ShopStackScreensEnum,
} from '../../../navigation';
import { scale, type useTheme } from '../../../theme';
import { stackOptions } from '../stackOptions';

interface StackNavigation {
  navigate: (name: string, params?: RouteParams, options?: { pop?: boolean }) => void;
  goBack: () => void;
}

/** The checkout's route, with the state of the stack in it. */
interface CheckoutRoute {
  state?: NavigationState | PartialState<NavigationState>;
}

interface CheckoutBack {
  navigation: StackNavigation;
  route: CheckoutRoute;
  basketType?: BasketTypeEnum;
}

type Steps = CheckoutJourney['steps'];

interface CheckoutWayBack extends CheckoutBack {
  checkout: CheckoutJourney;
}

/** Leads to the screen below, or out of the checkout. */
function openScreenBelow({ checkout, navigation, route: { state }, basketType }: CheckoutWayBack) {
  const below = state?.routes[(state.index ?? 0) - 1]?.name;
  if (below) return navigation.navigate(below, undefined, { pop: true });
  // Done before the checkout was taken up again: it has no screen yet.
  const { steps, currentStepIndex } = checkout;
  if (steps.some(({ isSettled }, index) => index < currentStepIndex && !isSettled))
    return undefined;
  const params = { screen: ShopStackScreensEnum.GIFT_PACKAGE_SELECTOR };
  return checkout.leave(
    basketType === BasketTypeEnum.GIFT
      ? () => navigate(ShopStackScreensEnum.GIFT_STACK, params)
      : navigation.goBack,
  );
}

const sharesScreenWithPrevious = ({ steps, currentStepIndex }: CheckoutJourney) => {
  const [previous, current] = steps.slice(Math.max(currentStepIndex - 1, 0), currentStepIndex + 1);
  return previous && current && findStepRoute(previous.id) === findStepRoute(current.id);
};

/** What the arrow of the header does, and the phone's own back button. */
export function handleCheckoutBack({
  navigateTo,
  ...back
}: CheckoutWayBack & { navigateTo?: string }) {
  const { checkout, navigation } = back;
  if (navigateTo) return navigation.navigate(navigateTo, undefined, { pop: true });
  checkout.goBack();
  if (!sharesScreenWithPrevious(checkout)) openScreenBelow(back);
}

/** A hidden step counts as part of the last one that shows. */
function countSteps(steps: Steps, currentIndex: number) {
  const visible = steps.filter(({ isHidden }) => !isHidden).length;
  const passed = steps.slice(0, currentIndex + 1).filter(({ isHidden }) => !isHidden).length;
  return { total: visible, active: Math.max(passed, 1) };
}

/** The header of a screen of the first checkout: the way back, and how far the buyer has come. */
export function getScreenOptionsWithStepper(
  checkout: CheckoutJourney,
  route: CheckoutRoute,
  navigation: StackNavigation,
  basketType?: BasketTypeEnum,
  activeSubStep = 0,
  navigateTo?: string,
  totalSubStep = 0,
): NativeStackNavigationOptions {
  const { steps, status, currentStepIndex } = checkout;
  const goBack = () => handleCheckoutBack({ checkout, route, navigation, basketType, navigateTo });
  return {
    headerTitle: '',
    headerLeft: () =>
      status === CheckoutJourneyStatus.Complete ? null : (
        <HeaderButton type={HeaderButtonEnum.Back} action={goBack} />
      ),
    headerRight: () => (
      <StepperHeader
        {...countSteps(steps, Math.max(currentStepIndex, 0))}
        hasSubStep={totalSubStep > 0}
        totalSubStep={totalSubStep}
        activeSubStep={activeSubStep}
      />
    ),
  };
}

/** The same header on every phone; that of the system would put its own shapes around the parts. */
function CheckoutHeader({ options }: { options: NativeStackNavigationOptions }) {
  const { top } = useInsets();
  return (
    <View style={[styles.header, options.headerStyle, { paddingTop: top }]}>
      {options.headerLeft?.({}) ?? <View />}
      {options.headerRight?.({})}
    </View>
  );
}

export const screenOptions = ({
  theme,
}: Pick<ReturnType<typeof useTheme>, 'theme'>): NativeStackNavigationOptions => ({
  ...stackOptions,
  headerShown: true,
  headerStyle: { backgroundColor: theme.background, ...headerStyle },
  header: ({ options }) => <CheckoutHeader options={options} />,
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scale(44),
  },
});
