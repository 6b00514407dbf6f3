/*
 * Switches a line's international barring for voice and SMS in two requests, with a one-time code
 * in between. The switches are compared with their loaded state, and only the differences are sent
 * for validation, which answers with a cart and a code transaction. That answer stays in the
 * validation request's state, from where the confirmation takes it, so a code can be submitted
 * only after a validation has succeeded. Loading, error and finished flags are derived from both
 * requests together.
 */
import { useState } from 'react';
import {
  fetchLineProducts,
  type LineServiceFeature,
  submitLineService,
  validateLineService,
} from '../foundation/calls/account';
import { fetchPendingBarringCarts } from '../foundation/calls/shoppingCart';
import { getConfigs } from '../foundation/configuration/configs';
import { carryOut, type ChangeOutcome } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { toOtpErrorNotice } from '../foundation/session/otpErrors';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { type CorvelAction, SMS_BARRING_PRODUCT, VOICE_BARRING_PRODUCT } from './corvelActions';

/** The barrings that were switched. One can only be taken off a line that has it. */
const findChangedFeatures = (
  switches: readonly CorvelAction[],
  loadedSwitches: readonly CorvelAction[],
): LineServiceFeature[] =>
  switches.flatMap(({ payloadId, isActive, offerInstanceId }) => {
    const loaded = loadedSwitches.find((other) => other.payloadId === payloadId);
    // A switch without a loaded counterpart is left out, as there is nothing to compare it with.
    // If voice was loaded as off and is now on while SMS stays as it was, the result holds voice
    // alone.
    if (!payloadId || !loaded || loaded.isActive === isActive) return [];
    if (!isActive && !offerInstanceId) return [];
    const value = isActive
      ? { incomingBarring: 'enabled' as const }
      : { incomingBarring: 'disabled' as const, offerInstanceId };
    return { id: payloadId, featureCharacteristic: [{ id: 'international', value: [value] }] };
  });

const PRODUCTS: Partial<Record<string, string>> = {
  voice: VOICE_BARRING_PRODUCT,
  sms: SMS_BARRING_PRODUCT,
};

interface BarringChange {
  shoppingCartId: string;
  features: readonly LineServiceFeature[];
}

/** Whether the line has the barrings as they were to be, or soon will. */
async function isChangeMade(msisdn: string, { shoppingCartId, features }: BarringChange) {
  // Both answers are needed: if either request fails, this rejects instead of reporting the change
  // as not made.
  const [carts, services] = await Promise.all([
    requireAnswer(fetchPendingBarringCarts(msisdn)),
    requireAnswer(fetchLineProducts(msisdn)),
  ]);
  const isAsWanted = ({ id, featureCharacteristic }: LineServiceFeature) => {
    const isBarred = services?.products.some(({ name }) => name === PRODUCTS[id]) ?? false;
    // Compares presence with the wish, so taking off counts too: for SMS 'disabled' and no SMS
    // barring among the products, false equals false and the feature is as wanted.
    return isBarred === (featureCharacteristic[0]?.value[0]?.incomingBarring === 'enabled');
  };
  // A cart that is still pending is enough, even while the products show the old state. Without
  // it, every feature has to match.
  return carts.some(({ id }) => id === shoppingCartId) || features.every(isAsWanted);
}

/** What is known of a change that wasn't made. */
function getErrorMessage(result?: ChangeOutcome<unknown>) {
  if (result?.outcome === 'unknown')
    return getConfigs().translate('manage.account.corvel.error.unclear');
  const refusal = result?.outcome === 'notDone' ? result.refusal : undefined;
  // A refusal without a reference gives no text, though hasError is still true.
  return refusal?.errorReference ? toOtpErrorNotice(refusal).description : undefined;
}

/** Bars a line's calls and messages abroad, or no longer, once a code confirms it. */
export function useInternationalBarringService({ selectedNumber }: { selectedNumber: string }) {
  const validation = useRequest<BarringChange & { transactionId: string }>();
  const submission = useRequest<ChangeOutcome<unknown>>();
  const oneCode = useOneAtATime();
  const [isShowingOtp, setIsShowingOtp] = useState(false);
  const statuses = [validation.status, submission.status];
  // A successful request only means that an outcome is known, which may still be a refusal or
  // unclear; hence hasError also looks at the outcome.
  const submitted = submission.status === RequestStatusEnum.Success ? submission.result : undefined;

  return {
    isShowingOtp,
    isLoading: statuses.includes(RequestStatusEnum.InProgress),
    hasError:
      statuses.includes(RequestStatusEnum.Error) ||
      (submitted !== undefined && submitted.outcome !== 'done'),
    errorMessage: getErrorMessage(submitted),
    isProcessFinished: submitted?.outcome === 'done',

    /** Also has another code sent. */
    async onConfirmInternationalUsage(
      { productActions }: { productActions: readonly CorvelAction[] },
      loadedSwitches: readonly CorvelAction[],
    ) {
      const features = findChangedFeatures(productActions, loadedSwitches);
      const sendCode = async () => {
        // Raised inside the work given to the request, so that having nothing to change counts as
        // a failed validation and no code entry opens.
        if (features.length === 0) raise(ErrorCodeEnum.MANDATORY_DATA);
        const { otp, shoppingCartId } = await requireAnswer(
          validateLineService(selectedNumber, features),
        );
        return { features, shoppingCartId, transactionId: otp.transactionId };
      };
      await oneCode(async () => {
        // Clears the outcome of an earlier code, which would otherwise still show as an error or
        // as finished.
        submission.reset();
        await validation.run(sendCode, (sent) => sent && setIsShowingOtp(true));
      }, JSON.stringify(features));
    },

    /** Says whether it has failed, also when the screen has gone. */
    async onConfirmOtp(code: string) {
      // Stays false if the work stops before an outcome is known, so that counts as failed.
      let isDone = false;
      await submission.run(
        async () => {
          const { transactionId, ...change } = validation.result ?? raise();
          const { shoppingCartId } = change;
          const result = await carryOut<unknown>({
            id: `barring/${shoppingCartId}`,
            send: () =>
              submitLineService(selectedNumber, { otp: { code, transactionId }, shoppingCartId }),
            // Turns false into undefined: not finding the change is no answer, rather than an
            // answer of false.
            look: async () => (await isChangeMade(selectedNumber, change)) || undefined,
          });
          isDone = result.outcome === 'done';
          return result;
        },
        () => setIsShowingOtp(false),
      );
      return !isDone;
    },

    onCancelOtp() {
      setIsShowingOtp(false);
      // The code has left with the change, and what becomes of that is told.
      if (submission.status === RequestStatusEnum.InProgress) return;
      // Reached only when no submission is running; the sent code's transaction is dropped along
      // with the cart.
      oneCode.leave();
      validation.reset();
      submission.reset();
    },
  };
}
