/*
 * Makes something to show out of the error of a one-time code. The error's reference picks a
 * notice made of translation keys, and the keys are translated unless the caller brought texts of
 * its own. The extended notice adds the error's code and numbers to that, and the toast helper
 * passes on just the toast.
 */
import { getConfigs } from '../configuration/configs';
import { DEFAULT_OTP_EXPIRATION_IN_SECONDS } from '../helpers/oneTimeCodes';
import type { ApiError } from '../requests/apiResponse';

export function toOtpExpirySeconds(expiresIn?: number | string) {
  const seconds = Number(expiresIn);
  // NaN fails the comparison as well, so undefined, 'abc', '0' and negative values give the
  // default, while '120' gives 120.
  return seconds > 0 ? seconds : DEFAULT_OTP_EXPIRATION_IN_SECONDS;
}

/** The error of a one-time code, with texts of the caller's own if it has some. */
export interface OtpErrorInfo extends ApiError {
  customTitle?: string;
  customDescription?: string;
}

export interface OtpErrorToast {
  type: 'error';
  message: string;
}

/** What to show for it. */
export interface OtpErrorNotice {
  title: string;
  description: string;
  type: 'error' | 'warning';
  status: 'attempts' | 'attemptsExceeded' | 'expired' | 'locked';
  toast?: OtpErrorToast;
}

export interface ExtendedOtpErrorNotice extends OtpErrorNotice {
  errorCode?: ApiError['errorCode'];
  /**
   * In the unit of the error: 90 stays 90 here, while the texts get it as 2 minutes.
   */
  lockPeriod?: number;
  remainingAttempts?: number;
  /** No further code helps. */
  isTerminalError: boolean;
}

/** The same notice with keys in place of texts. */
type NoticeKeys = Omit<OtpErrorNotice, 'toast'> & { toast?: string };

const DEFAULT_NOTICE: NoticeKeys = {
  title: 'otp.v2.default.title',
  description: 'otp.v2.default.invalidCode',
  type: 'error',
  status: 'attemptsExceeded',
};

const INVALID_NOTICE: NoticeKeys = {
  title: 'otp.v2.errors.remainingAttempts.title',
  description: 'otp.v2.errors.remainingAttempts.description',
  type: 'warning',
  status: 'attempts',
  toast: 'otp.v2.errors.invalid.toast.message',
};

const EXCEEDED_NOTICE: NoticeKeys = {
  title: 'otp.v2.errors.exceeded.title',
  description: 'otp.v2.errors.exceeded.description',
  type: 'error',
  status: 'attemptsExceeded',
};

/**
 * 'invalid' has no entry, since its notice also depends on the attempts left.
 */
const noticesByReference = new Map<string | undefined, NoticeKeys>([
  [
    'expired',
    {
      title: 'otp.v2.errors.expired.title',
      description: 'otp.v2.errors.expired.description',
      type: 'error',
      status: 'expired',
    },
  ],
  [
    '429',
    {
      title: 'otp.v2.errors.locked.title',
      description: 'otp.v2.errors.locked.description',
      type: 'error',
      status: 'locked',
    },
  ],
  [
    'locked',
    {
      title: 'otp.v2.errors.loggedOut.title',
      description: 'otp.v2.errors.loggedOut.description',
      type: 'error',
      status: 'locked',
    },
  ],
]);

const SECONDS_PER_MINUTE = 60;
const TERMINAL_ERROR = '401';

const toNumber = (value?: number | string) => Number(value) || 0;

function findNotice(reference: string | undefined, attempts: number) {
  // An unknown number of attempts arrives as 0, so 'invalid' without a count is shown as exceeded.
  if (reference === 'invalid') return attempts > 0 ? INVALID_NOTICE : EXCEEDED_NOTICE;
  return noticesByReference.get(reference) ?? DEFAULT_NOTICE;
}

export function getOtpErrorInfo(error: OtpErrorInfo = {}): OtpErrorNotice {
  const { translate } = getConfigs();
  const remainingAttempts = toNumber(error.remainingAttempts);
  // A minute that has begun counts as a whole one: 90 / 60 = 1.5 becomes 2, and 0 stays 0.
  const values = {
    remainingAttempts,
    lockPeriod: Math.ceil(toNumber(error.lockPeriod) / SECONDS_PER_MINUTE),
  };
  // The toast is taken out because it is still a key here; spread with the rest, it would put a
  // string where the notice has an object.
  const { toast, ...notice } = findNotice(error.errorReference, remainingAttempts);
  // The title's `count` is the attempts left, the description's the minutes of the lock. An empty
  // custom text gives way to the translated one.
  return {
    ...notice,
    title: error.customTitle || translate(notice.title, { ...values, count: remainingAttempts }),
    description:
      error.customDescription ||
      translate(notice.description, { ...values, count: values.lockPeriod }),
    ...(toast && { toast: { type: 'error', message: translate(toast) } }),
  };
}

/**
 * Zero and unusable numbers become undefined here, so '0' attempts left reads like no count; the
 * status still says 'attemptsExceeded'.
 */
export const toOtpErrorNotice = (error: OtpErrorInfo): ExtendedOtpErrorNotice => ({
  ...getOtpErrorInfo(error),
  errorCode: error.errorCode,
  lockPeriod: toNumber(error.lockPeriod) || undefined,
  remainingAttempts: toNumber(error.remainingAttempts) || undefined,
  isTerminalError: error.errorCode?.toString() === TERMINAL_ERROR,
});

export type ShowToast = (toast: { description: string; type: OtpErrorToast['type'] }) => void;

/**
 * Of all notices only that of a wrong code with attempts left has a toast, so other errors show
 * nothing.
 */
export function showOtpErrorToast(error: OtpErrorInfo | undefined, showToast?: ShowToast) {
  const { toast } = getOtpErrorInfo(error);
  if (toast) showToast?.({ description: toast.message, type: toast.type });
}
