/*
 * Looks up, for the status of a one-time-code error, what the code entry hides and disables.
 */
import type { OtpErrorNotice } from '../foundation/session/otpErrors';

/** What a code entry hides and disables. */
export interface OtpStatusRestrictions {
  statusHideTimer: boolean;
  statusResendDisabled: boolean;
  statusCodeFieldDisabled: boolean;
}

const ENTERING: OtpStatusRestrictions = {
  statusHideTimer: false,
  statusResendDisabled: true,
  statusCodeFieldDisabled: false,
};

/** Only another code helps. */
const NEEDS_NEW_CODE: OtpStatusRestrictions = {
  statusHideTimer: true,
  statusResendDisabled: false,
  statusCodeFieldDisabled: true,
};

/**
 * The override in "locked" has to follow the spread: it hides the timer and closes the field like
 * an expired code, but bars resending too.
 */
const RESTRICTIONS: Record<OtpErrorNotice['status'], OtpStatusRestrictions> = {
  attempts: ENTERING,
  attemptsExceeded: NEEDS_NEW_CODE,
  expired: NEEDS_NEW_CODE,
  locked: { ...NEEDS_NEW_CODE, statusResendDisabled: true },
};

/**
 * Without an error the customer is still typing, so the field stays open.
 */
export const getDisabledByStatus = (status?: OtpErrorNotice['status']) =>
  status ? RESTRICTIONS[status] : ENTERING;
