import { useState } from 'react';
import {
  type LineServiceFeature,
  submitLineService,
  validateLineService,
} from '../foundation/calls/account';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import type { CorvelAction } from './corvelActions';

/** The barrings that were switched. One can only be taken off a line that has it. */
const findChangedFeatures = (
  switches: readonly CorvelAction[],
  loadedSwitches: readonly CorvelAction[],
): LineServiceFeature[] =>
  switches.flatMap(({ payloadId, isActive, offerInstanceId }) => {
    const loaded = loadedSwitches.find((other) => other.payloadId === payloadId);
    if (!payloadId || !loaded || loaded.isActive === isActive) return [];
    if (!isActive && !offerInstanceId) return [];
    const value = isActive
      ? { incomingBarring: 'enabled' as const }
      : { incomingBarring: 'disabled' as const, offerInstanceId };
    return { id: payloadId, featureCharacteristic: [{ id: 'international', value: [value] }] };
  });

/** Bars a line's calls and messages abroad, or no longer, once a code confirms it. */
export function useInternationalBarringService({ selectedNumber }: { selectedNumber: string }) {
  const validation = useRequest<{ otp: { transactionId: string }; shoppingCartId: string }>();
  const submission = useRequest<unknown>();
  const [isShowingOtp, setIsShowingOtp] = useState(false);
  const statuses = [validation.status, submission.status];

  return {
    isShowingOtp,
    isLoading: statuses.includes(RequestStatusEnum.InProgress),
    hasError: statuses.includes(RequestStatusEnum.Error),
    isProcessFinished: submission.status === RequestStatusEnum.Success,

    /** Also has another code sent. */
    async onConfirmInternationalUsage(
      { productActions }: { productActions: readonly CorvelAction[] },
      loadedSwitches: readonly CorvelAction[],
    ) {
      submission.reset();
      await validation.run(
        async () => {
          const features = findChangedFeatures(productActions, loadedSwitches);
          if (features.length === 0) raise(ErrorCodeEnum.MANDATORY_DATA);
          return requireAnswer(validateLineService(selectedNumber, features));
        },
        (sent) => sent && setIsShowingOtp(true),
      );
    },

    async onConfirmOtp(code: string) {
      await submission.run(
        () => {
          const { otp, shoppingCartId } = validation.result ?? raise();
          const { transactionId } = otp;
          return requireAnswer(
            submitLineService(selectedNumber, { otp: { code, transactionId }, shoppingCartId }),
          );
        },
        () => setIsShowingOtp(false),
      );
    },

    onCancelOtp() {
      validation.reset();
      submission.reset();
      setIsShowingOtp(false);
    },
  };
}
