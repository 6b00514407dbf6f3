/*
 * Turns an error code about the number a purchase is meant for into a translated title and
 * description, plus a flag for a full-screen error. The flag table doubles as the list of known
 * codes, so a code without an entry is never put into a translation key.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';

/** Why a purchase can't be for a number. */
export enum TargetNumberErrorCodeEnum {
  SHOPPING_CART_NOT_FOUND = 'CCC-E002',
  INVALID_SHOPPING_CART = 'COJ-E009',
  INVALID_NUMBER = 'COJ-E042',
  INACTIVE_NUMBER = 'CCC-E012',
  PENDING_ORDERS_FOUND = 'COJ-E039',
}

export interface TargetNumberError {
  errorMessage: string;
  errorDescription: string;
  /** Another number wouldn't help. */
  fullScreen: boolean;
}

const isFullScreen: Readonly<Record<string, boolean | undefined>> = {
  [TargetNumberErrorCodeEnum.INVALID_NUMBER]: false,
  [TargetNumberErrorCodeEnum.INACTIVE_NUMBER]: false,
  [TargetNumberErrorCodeEnum.PENDING_ORDERS_FOUND]: false,
  [TargetNumberErrorCodeEnum.SHOPPING_CART_NOT_FOUND]: true,
  [TargetNumberErrorCodeEnum.INVALID_SHOPPING_CART]: true,
};

export function mapExternalTargetNumberError(
  code: string | number | undefined,
  translate: Translate,
): TargetNumberError {
  const fullScreen = isFullScreen[code ?? ''];
  // Compares with undefined because false is a real entry: COJ-E042 finds false and must go on to
  // its texts, which a plain falsy test would replace with empty ones.
  if (fullScreen === undefined) return { errorMessage: '', errorDescription: '', fullScreen: true };
  return {
    errorMessage: translate(`checkout.v2.steps.externalTargetNumber.error.${code}.title`),
    errorDescription: translate(`checkout.v2.steps.externalTargetNumber.error.${code}.description`),
    fullScreen,
  };
}
