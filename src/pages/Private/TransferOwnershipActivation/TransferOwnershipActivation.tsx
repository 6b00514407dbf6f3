/*
 * Leads a new owner through taking over a line: identification, the choice of a request, then the
 * plan. The outer component mounts and removes the wizard as tabs switch, so the state of its
 * components ends with it. The library's hook holds the active step, the form, the requests and
 * the errors; the wizard turns these into a screen and hands the user's actions back to it. A
 * termination screen goes before an error, and an error before the active step.
 */
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import {
  TransferOwnershipActivationStep,
  useFeedbackOperations,
  useSession,
  useTransferOwnershipActivation,
} from 'tavro_library';
import { IllustrationReVidadError } from '../../../assets';
import { SuccessComponent } from '../../../components/SuccessComponent/SuccessComponent';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { NavigationHeaderTitle } from '../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import {
  AppStackScreensEnum,
  AuthStackEnum,
  navigate,
  useBackButton,
  useOnTabSwitch,
} from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { IdentificationStep } from './IdentificationStep';
import { NumberSelection } from './NumberSelection';
import { PlanSelectionStep } from './PlanSelectionStep';

/**
 * Just two steps are named, because `drawStep` draws the plan selection for whatever else is
 * active.
 */
const { IDENTIFICATION, NUMBER_SELECTION } = TransferOwnershipActivationStep;

interface TransferOwnershipActivationProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
}

/**
 * The new owner takes over a line. Whoever comes next finds neither who was here last nor what was
 * offered to them.
 */
export function TransferOwnershipActivation(tab: TransferOwnershipActivationProps) {
  // The wizard is there from the first render; after that `useOnTabSwitch` decides through the
  // setter.
  const [isOpen, setIsOpen] = useState(true);
  useOnTabSwitch(tab, setIsOpen);
  // Returning null unmounts the wizard, and React then drops the state of its components and
  // hooks. Hiding it by style would keep the entered ID number and the step.
  return isOpen ? <TransferWizard /> : null;
}

function TransferWizard() {
  const { t } = useTranslation();
  const { isUserAuthenticated } = useSession().session;
  const { showLoading, hideLoading } = useFeedbackOperations();
  // Signed-in users return to their own stack, everybody else to the sign-in stack. It is defined
  // before the hook below, which takes it as its callback for going back.
  const leave = () =>
    navigate(AppStackScreensEnum.APP, {
      screen: isUserAuthenticated ? AppStackScreensEnum.MY_TAVRO_STACK : AuthStackEnum.AUTH,
    });
  const transfer = useTransferOwnershipActivation({
    navigateBackCallback: leave,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const { activeStep, identificationForm, tooRequestsErrors, idTypeQueryError } = transfer;
  // No other try brings back what isn't offered any more.
  const hasEnded = tooRequestsErrors.requestExpired || tooRequestsErrors.requestClosed;

  // The hook is told first that the termination screen is closed, and then the wizard is left. The
  // screen's button and the system's back button share this path.
  const close = () => {
    transfer.handleCloseTerminationScreen();
    leave();
  };
  // The termination screen has no step to go back to, so the back button closes it; otherwise it
  // does the same as the arrow in the header.
  useBackButton(transfer.isShowingTerminationScreen ? close : transfer.onGoBackStep);

  // Picks the form for the active step. Each form gets its values and handlers from the one
  // `transfer` object, so nothing is kept here.
  const drawStep = () => {
    if (activeStep === IDENTIFICATION)
      return (
        <IdentificationStep
          idNumber={identificationForm.idNumber}
          selectedIdNumberType={identificationForm.selectedIdNumberType}
          confirmButtonEnabled={identificationForm.isConfirmButtonEnabled}
          handleChangeIdNumber={identificationForm.handleChangeIdNumber}
          onSubmit={() =>
            void transfer.onConfirmIdentification({
              idNumber: identificationForm.idNumber,
              idNumberType: identificationForm.idNumberType ?? '',
            })
          }
        />
      );
    // Until the requests have loaded there is no data, and the list gets an empty array in its
    // place.
    if (activeStep === NUMBER_SELECTION)
      return (
        <NumberSelection
          requestsList={transfer.tooRequests.data ?? []}
          cancellationConfirmationModal={transfer.cancellationConfirmationModal}
          onConfirmRequest={(id) => void transfer.onConfirmRequest(id)}
          onDeclineRequest={transfer.onDeclineRequest}
        />
      );
    return (
      <PlanSelectionStep
        selectedNumber={transfer.selectedNumber}
        basketData={transfer.basketData}
      />
    );
  };

  // The order of the checks matters: once the termination screen is due, it shows even if an error
  // flag is set, and an error hides the step.
  const draw = () => {
    if (transfer.isShowingTerminationScreen)
      return (
        <SuccessComponent
          isModal={false}
          title={t('transfer.ownership.cancelation.title')}
          subTitle={t('transfer.ownership.cancelation.subtitle')}
          description={t('transfer.ownership.cancelation.description')}
          buttonLabel={t('transfer.ownership.cancelation.closeButton')}
          onClose={close}
        />
      );
    // Looks at all flags at once, so a flag that `findErrorText` doesn't know still brings up this
    // screen, with the default text. With `requestClosed` set, for example, the subtitle says that
    // the request has ended, the detail says that it was closed, and the button offers to return,
    // not to try again.
    if (idTypeQueryError || Object.values(tooRequestsErrors).some(Boolean))
      return (
        <ErrorComponent
          onBack={leave}
          title={t('error.title')}
          subtitle={t(
            hasEnded ? 'transfer.ownership.numberSelection.error.ended' : 'error.subtitle.default',
          )}
          actionTitle={t(findErrorText(tooRequestsErrors))}
          illustration={
            <Image source={IllustrationReVidadError} resizeMode="contain" style={styles.picture} />
          }
          actionButtons={[
            {
              title: t(hasEnded ? 'error.action.return' : 'error.action.tryAgain'),
              // Works for both button titles: resetting the flags lets the wizard draw its active
              // step again.
              action: () => {
                // The ID types are fetched again only if fetching them is what failed.
                if (idTypeQueryError) transfer.retryIdTypesQuery();
                transfer.handleResetTooErrors();
              },
            },
          ]}
        />
      );
    return (
      <KeyboardAvoidingView>
        <View style={styles.page}>
          <NavigationHeaderTitle
            sameLine
            title={t('manage.account.too.title')}
            customBack={transfer.onGoBackStep}
          />
          {drawStep()}
        </View>
      </KeyboardAvoidingView>
    );
  };
  // Every screen of the wizard shares this one safe area.
  return <SafeArea insets={ALL_EDGES}>{draw()}</SafeArea>;
}

/**
 * The first flag that is set wins, so a request marked both expired and closed is called expired.
 * A failed query for the ID types sets none of these flags and by itself ends at the default text.
 * The parameter's type is taken from the hook, so a flag renamed there fails to compile here.
 */
function findErrorText({
  noOpenTooRequests,
  requestExpired,
  requestClosed,
  decliningUnclear,
}: ReturnType<typeof useTransferOwnershipActivation>['tooRequestsErrors']) {
  if (noOpenTooRequests) return 'transfer.ownership.identification.error.noPendingOrders';
  if (requestExpired) return 'transfer.ownership.numberSelection.error.expired';
  if (requestClosed) return 'transfer.ownership.numberSelection.error.closed';
  return decliningUnclear
    ? 'transfer.ownership.numberSelection.error.unclear'
    : 'error.description.default';
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'center', width: '90%', paddingTop: scale(10) },
  picture: { alignSelf: 'center', width: scale(150), height: scale(77) },
});
