import { useEffect, useEffectEvent } from 'react';
import { bringsSimCard, type CheckoutSummary, type ClientBasket, useBuyerId } from 'tavro_library';
import { forgetPaidESim, keepPaidESim } from './paidESim';
import { useWaysOut } from './useWaysOut';

interface AwaitedESim {
  basket: ClientBasket;
  summary: CheckoutSummary;
  /** It wasn't there when last looked for. */
  hasError: boolean;
  /** None will come of the order. */
  isRefused: boolean;
}

/** Has the page of a paid eSIM come back at the next start, for whom its code is nowhere else. */
export function useKeptESim({ basket, summary, hasError, isRefused }: AwaitedESim) {
  const { findsNewLines, hasOwnLine, goHome } = useWaysOut();
  const buyerId = useBuyerId();
  const keep = useEffectEvent(() => {
    if (isRefused || findsNewLines) void forgetPaidESim(basket.id);
    else void keepPaidESim(basket.id, buyerId);
  });
  useEffect(() => keep(), [isRefused]);

  const comesBack = hasOwnLine && !findsNewLines && !isRefused;
  return {
    goHome,
    /** Whoever leaves it for the line that they have finds it again. */
    comesBack,
    /** Whether its buyer can go on before it is there. */
    canFollowLater:
      comesBack || (hasError && !isRefused && (hasOwnLine || bringsSimCard(basket, summary))),
  };
}
