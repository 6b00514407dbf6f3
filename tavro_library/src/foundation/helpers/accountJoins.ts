/** Asks whether the source's line may join the account of the target. */
export const buildJoinValidationRequest = (sourceMsisdn: string, targetMsisdn: string) => ({
  source: { phoneNumber: sourceMsisdn },
  target: { phoneNumber: targetMsisdn },
});

export const buildJoinSubmitRequest = (
  {
    otpTransactionId = '',
    sourceMsisdn = '',
    targetMsisdn = '',
  }: { otpTransactionId?: string; sourceMsisdn?: string; targetMsisdn?: string },
  code = '',
) => ({
  otp: { transactionId: otpTransactionId, code },
  ...buildJoinValidationRequest(sourceMsisdn, targetMsisdn),
});
