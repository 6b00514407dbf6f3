import { useContext, useEffect, useEffectEvent } from 'react';
import { fetchAccount } from '../foundation/calls/account';
import { isOrdered } from '../foundation/holders/orderRecords';
import { planChanges, useAfterPlanChanges } from '../foundation/holders/planChanges';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { isRecord, isValue, isWholeListOf, orNoContent } from '../foundation/requests/answers';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { encodeSegment } from '../foundation/requests/urlEncoding';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { CheckoutBasketContext } from './checkoutContexts';

interface WalletBucket {
  id: string;
  unit: string;
  availableAmount: number;
  creditAmount?: number;
}

/** The money of an account. */
export interface WalletInfo {
  id: string;
  currency: string;
  availableAmount: number;
  creditAmount?: number;
}

async function loadWallet(accountId: string): Promise<WalletInfo | undefined> {
  const answer = await requireAnswer(
    fetchAccount<{ buckets: WalletBucket[] } | undefined>(
      `${encodeSegment(accountId)}/buckets?type=wallet`,
      // The first is the one that is shown: with it left out, another would stand in its place.
      orNoContent(isRecord({ buckets: isWholeListOf(isRecord({ availableAmount: isValue })) })),
    ),
  );
  const [wallet] = answer?.buckets ?? [];
  if (!wallet) return undefined;
  const { id, unit, availableAmount, creditAmount } = wallet;
  return { id, currency: unit, availableAmount, creditAmount };
}

export interface WalletOptions extends LoadingCallbacks {
  /** For users whose account has no wallet to show: nothing is read. */
  disableWallet?: boolean;
}

export function useWalletLogic({
  onLoadingStart,
  onLoadingDone,
  disableWallet = false,
}: WalletOptions) {
  const { accountId } = useSession().session;
  const { result, isLoading, hasFailed, reload } = useSelectionLoad(
    disableWallet || !accountId ? undefined : accountId,
    () => loadWallet(accountId),
  );

  const checkout = useContext(CheckoutBasketContext);
  // The checkout that it has paid for leads on, and must not say meanwhile that too little is left.
  const readAnew = useEffectEvent(() => {
    if (!isOrdered(checkout?.basket.id)) reload();
  });
  useEffect(() => planChanges.subscribe(() => readAnew()), []);
  // What is ordered may take its money only when it is carried out.
  useAfterPlanChanges(reload);
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  return {
    /** Never an amount that may be out of date: absent while it is read again. */
    walletInfo: isLoading || hasFailed ? undefined : result,
    isLoading,
    fetchWallet: reload,
    hasError: hasFailed,
  };
}
