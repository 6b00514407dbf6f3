import { getConfigs } from '../../foundation/configuration/configs';
import { typedObjectEntries } from '../../foundation/helpers/records';
import type { ApiError } from '../../foundation/requests/apiResponse';
import {
  VekPayErrorCodeEnum,
  VekPayErrorMessageEnum,
} from '../../foundation/values/internal/checkout';

export type VekPayErrorDisplayType = 'fullscreen' | 'modal' | 'input';

export interface VekPayError {
  title: string;
  description: string;
  type: VekPayErrorDisplayType;
}

const displayTypes: Partial<Record<string, VekPayErrorDisplayType>> = {
  [VekPayErrorMessageEnum.REJECTED_BY_COSTUMER]: 'fullscreen',
  [VekPayErrorMessageEnum.INSUFFICIENT_BALANCE]: 'fullscreen',
  [VekPayErrorMessageEnum.PENDING_CUSTOMER_APPROVAL]: 'modal',
};

/** The wallet asks its owner in its own app, and may be paid from yet. */
export const isWaitingForApproval = (refusal?: ApiError) =>
  refusal?.errorMessage === VekPayErrorMessageEnum.PENDING_CUSTOMER_APPROVAL;

/** Where a refusal of the operator's wallet is shown. */
const getVekPayErrorType = ({ errorMessage = '' }: ApiError): VekPayErrorDisplayType =>
  displayTypes[errorMessage] ?? 'input';

const KNOWN_CODES: readonly string[] = Object.values(VekPayErrorCodeEnum);

/** What to tell of a failed step; only what the wallet itself says has texts of its own. */
export function mapVekPayError(step: 'msisdn' | 'otp', error: ApiError = {}): VekPayError {
  const { translate } = getConfigs();
  const [key] =
    typedObjectEntries(VekPayErrorMessageEnum).find(([, text]) => text === error.errorMessage) ??
    [];
  if (!key || !KNOWN_CODES.includes(String(error.errorCode)))
    return {
      title: translate(`checkout.v2.steps.payment.vek.${step}.error`),
      description: '',
      type: 'input',
    };
  return {
    title: translate(`checkout.v2.steps.payment.vek.otp.error.${key}.title`),
    description: translate(`checkout.v2.steps.payment.vek.otp.error.${key}.description`),
    type: getVekPayErrorType(error),
  };
}
