import { useEffect, useEffectEvent, useRef } from 'react';
import {
  fetchNafathAuthorizationStatus,
  requestNafathAuthorization,
  requestNafathDeliveryOrderAuthorization,
} from '../../foundation/calls/governmentAuth';
import { useNewest } from '../../foundation/newest';
import {
  type ApiError,
  type ApiFailure,
  HttpStatusCodeEnum,
  type ResponseHeaders,
  ResponseStatusEnum,
} from '../../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useTimer } from '../../foundation/timers/useTimer';
import { useLatest, useLiveState } from '../../foundation/useLiveState';
import { NafathAuthStatus, type NafathServiceNameEnum } from '../../foundation/values/nafath';

const MINUTES_TO_APPROVE = 3;
const DEFAULT_PAUSE = 10_000;

export interface NafathPollingOptions {
  /** The number of the identity document. */
  customerId: string;
  nafathServiceName: `${NafathServiceNameEnum}`;
  /** For who receives an order at the door. */
  deliveryOrderId?: string;
  /** Called once the person has approved. */
  onSuccessCallback?: () => void;
  /** Gets the refusal of an approval for an order. */
  onErrorInitiatingNafath?: (error: ApiError) => void;
}

export interface NafathAuthData {
  /** There once the person has approved. */
  iamToken?: string;
  iamTransactionId: string;
}

interface NafathAuthState {
  requestStatus: RequestStatusEnum;
  nafathStatus: NafathAuthStatus;
  nafathNumber?: number;
  nafathAuthData?: NafathAuthData;
}

export interface NafathAuthResult extends NafathAuthState {
  /** What is left of the time to approve. */
  minutesAndSeconds: string;
  /** How often the server was asked. */
  numberOfCalls: number;
  /** Asks for a new approval, with a number of its own. */
  onTryAgain: () => void;
}

const isOrderNotWaiting = ({ statusCode, error }: ApiFailure) =>
  statusCode === HttpStatusCodeEnum.BAD_REQUEST &&
  String(error.errorCode) === '202' &&
  error.referenceError === '004';

/** The server says when it wants to be asked again. */
function readPause(headers?: ResponseHeaders) {
  const seconds = Number.parseInt(headers?.['retry-after'] ?? '', 10);
  return seconds >= 1 ? seconds * 1000 : DEFAULT_PAUSE;
}

/**
 * An approval in the government's app: begins by itself, and asks the server what has become of it
 * until it knows or the time is over.
 */
export function useNafathPolling(options: NafathPollingOptions): NafathAuthResult {
  const getOptions = useLatest(options);
  // Whatever comes next takes the place of what went on before, and of answers still on their way.
  const beginNext = useNewest();
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { state, getState, change } = useLiveState<NafathAuthState & { numberOfCalls: number }>(
    () => ({
      requestStatus: RequestStatusEnum.Waiting,
      nafathStatus: NafathAuthStatus.WAITING,
      numberOfCalls: 0,
    }),
  );

  const fail = (nafathStatus: NafathAuthStatus) => {
    beginNext();
    clearTimeout(pause.current);
    change({
      requestStatus: RequestStatusEnum.Error,
      nafathStatus,
      nafathNumber: undefined,
      nafathAuthData: undefined,
    });
  };

  const poll = async (iamTransactionId: string, isLast = false) => {
    const isNewest = beginNext();
    clearTimeout(pause.current);
    change({ numberOfCalls: getState().numberOfCalls + 1 });
    const response = await fetchNafathAuthorizationStatus({ transactionId: iamTransactionId });
    if (!isNewest()) return;
    const hasAnswer = response.status === ResponseStatusEnum.SUCCESS;
    if (hasAnswer && response.data.iamAppToken) {
      timer.handleReset();
      change({
        nafathStatus: NafathAuthStatus.SUCCESS,
        nafathAuthData: { iamToken: response.data.iamAppToken, iamTransactionId },
      });
      getOptions().onSuccessCallback?.();
    } else if (!hasAnswer && response.statusCode === HttpStatusCodeEnum.BAD_REQUEST) {
      timer.handleReset();
      fail(NafathAuthStatus.AUTH_FAILED);
    } else if (isLast) fail(NafathAuthStatus.EXPIRED);
    else pause.current = setTimeout(() => void poll(iamTransactionId), readPause(response.headers));
  };

  const timer = useTimer({
    desiredMinutes: MINUTES_TO_APPROVE,
    onTimerEndCallback: (secondsLate) => {
      const { nafathAuthData } = getState();
      // Our app stood still while the person was in the other one, and may have approved in time.
      if (secondsLate > 1 && nafathAuthData) void poll(nafathAuthData.iamTransactionId, true);
      else fail(NafathAuthStatus.EXPIRED);
    },
  });

  const start = async () => {
    const isNewest = beginNext();
    clearTimeout(pause.current);
    change({
      requestStatus: RequestStatusEnum.InProgress,
      nafathStatus: NafathAuthStatus.WAITING,
      nafathNumber: undefined,
      nafathAuthData: undefined,
    });
    const { customerId, nafathServiceName: serviceName, deliveryOrderId } = getOptions();
    const response = await (deliveryOrderId
      ? requestNafathDeliveryOrderAuthorization({ customerId, serviceName, deliveryOrderId })
      : requestNafathAuthorization({ customerId, serviceName }));
    if (!isNewest()) return;
    if (response.status === ResponseStatusEnum.SUCCESS) {
      const { transactionId, verificationCode } = response.data;
      change({
        requestStatus: RequestStatusEnum.Success,
        nafathStatus: NafathAuthStatus.IN_PROGRESS,
        nafathNumber: Number(verificationCode),
        nafathAuthData: { iamTransactionId: transactionId },
      });
      timer.handleStart();
      await poll(transactionId);
    } else if (deliveryOrderId) {
      getOptions().onErrorInitiatingNafath?.(response.error);
      fail(
        isOrderNotWaiting(response)
          ? NafathAuthStatus.AUTH_REQUEST_ORDER_ERROR
          : NafathAuthStatus.AUTH_REQUEST_FAILED,
      );
    } else fail(NafathAuthStatus.AUTH_FAILED);
  };

  const begin = useEffectEvent(start);
  useEffect(() => {
    // Development mode runs effects twice, and nobody wants to be asked twice.
    let isOver = false;
    queueMicrotask(() => {
      if (!isOver) void begin();
    });
    return () => {
      isOver = true;
      clearTimeout(pause.current);
    };
  }, []);

  return { ...state, minutesAndSeconds: timer.minutesAndSeconds, onTryAgain: () => void start() };
}
