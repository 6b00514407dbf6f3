/*
 * Maps each approval status to the translation key and the flags that a screen shows for it.
 */
import { NafathAuthStatus } from '../../foundation/values/nafath';

export interface NafathStatusText {
  /** The key of a translation; empty when there is nothing to say. */
  text: string;
  /**
   * Both flags are optional, and a status with neither is neutral, as in progress is.
   */
  isError?: boolean;
  isSuccess?: boolean;
}

/**
 * The Record type makes a new status without a text fail to compile, so the lookup below needs no
 * fallback.
 */
const texts: Readonly<Record<NafathAuthStatus, NafathStatusText>> = {
  [NafathAuthStatus.WAITING]: { text: '' },
  [NafathAuthStatus.IN_PROGRESS]: { text: 'nafath.request.description' },
  [NafathAuthStatus.SUCCESS]: { text: 'nafath.response.success', isSuccess: true },
  [NafathAuthStatus.AUTH_FAILED]: { text: 'nafath.response.authFailed', isError: true },
  [NafathAuthStatus.EXPIRED]: { text: 'nafath.response.expired', isError: true },
  [NafathAuthStatus.NO_RESPONSE]: { text: 'nafath.response.noResponse', isError: true },
  [NafathAuthStatus.AUTH_REQUEST_ORDER_ERROR]: { text: 'nafath.request.genericError' },
  [NafathAuthStatus.AUTH_REQUEST_FAILED]: { text: 'nafath.request.genericError' },
};

export const getNafathStatusText = (status: NafathAuthStatus) => texts[status];
