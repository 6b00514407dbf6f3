import { useEffect, useEffectEvent } from 'react';
import { forgetPaidESim, keepPaidESim } from './paidESim';
import { useWaysOut } from './useWaysOut';

/** Has the page of a paid eSIM come back at the next start, unless none will come of the order. */
export function useKeptESim(cartId: string, isRefused: boolean) {
  const { findsNewLines } = useWaysOut();
  const keep = useEffectEvent(() => {
    if (isRefused) void forgetPaidESim(cartId);
    else if (!findsNewLines) void keepPaidESim(cartId);
  });
  useEffect(() => keep(), [isRefused]);
}
