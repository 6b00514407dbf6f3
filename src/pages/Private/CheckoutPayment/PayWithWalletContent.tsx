/*
 * Owns the wallet payment and the balance, and swaps PayWithWallet for a placeholder while the
 * balance loads. A refreshWallet flag from outside starts a new read, and the page can start one
 * too through fetchWallet.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { PaymentMethodEnum, useCheckoutCommonPayment, useWalletLogic } from 'tavro_library';
import { useBasketPayment, usePaymentParams } from '../../../components/Payments/usePaymentParams';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { scale } from '../../../theme';
import type { WalletPaymentPageProps } from './paymentPageProps';
import { PayWithWallet } from './PayWithWallet';

/** Pays from the account's balance, which is read anew whenever it may have changed. */
export function PayWithWalletContent({
  submitPaymentStep,
  refreshWallet,
  clearRefreshWallet,
  ...props
}: WalletPaymentPageProps) {
  const paymentMethod = PaymentMethodEnum.Wallet;
  // Outlives the page below, which makes room whenever the balance is read: its end has to be told.
  const payment = useCheckoutCommonPayment({
    ...usePaymentParams(useBasketPayment(submitPaymentStep), () => ({ paymentMethod })),
    paymentMethod,
  });
  const { walletInfo, hasError, isLoading, fetchWallet } = useWalletLogic({});

  // As an effect event it sees the latest callbacks without being a dependency, so new function
  // identities don't start another read. The flag is given back here because the effect reacts to
  // its change: if it stayed true, the next request would go unnoticed.
  const refresh = useEffectEvent(() => {
    clearRefreshWallet();
    fetchWallet();
  });
  // Also runs on mount, so a flag that is already set isn't missed.
  useEffect(() => {
    if (refreshWallet) refresh();
  }, [refreshWallet]);

  // Has to stay below the hooks, whose order must not depend on loading.
  if (isLoading) return <PayWithWalletShimmer />;
  return (
    <PayWithWallet
      {...props}
      payment={payment}
      walletInfo={walletInfo}
      hasWalletError={hasError}
      fetchWallet={fetchWallet}
    />
  );
}

/**
 * The list is fixed, so the index can serve as key.
 */
const blocks = [
  { width: '25%', height: scale(20), borderRadius: scale(8) },
  { width: '50%', height: scale(20), borderRadius: scale(8), marginTop: scale(5) },
  { width: '100%', height: scale(125), borderRadius: scale(12), marginTop: scale(35) },
  { width: '100%', height: scale(360), borderRadius: scale(12), marginTop: scale(20) },
  { width: '100%', height: scale(44), borderRadius: scale(8), marginTop: scale(25) },
] as const;

const PayWithWalletShimmer = () => (
  <View aria-hidden style={{ width: '90%', alignSelf: 'center', marginVertical: scale(20) }}>
    {blocks.map((block, index) => (
      <Shimmer key={index} plain style={block} />
    ))}
  </View>
);
