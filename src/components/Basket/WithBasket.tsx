import { type ReactNode } from 'react';
import type { CheckoutSummaryToPresent } from './checkoutSummaryToPresent';

interface WithBasketProps {
  children: ReactNode;
  /** For the steps of a checkout: shows what is bought without letting it be changed. */
  readMode?: boolean;
  /** What is bought in that checkout. */
  readModeSummaryData?: CheckoutSummaryToPresent;
  /** The sheet is drawn in its compact form, as above the tab bar. */
  miniBasket?: boolean;
  /** Leaves the basket out, as long as something stands over the screen. */
  hideBasket?: boolean;
}

/** Stands around what the basket sheet is to lie above. */
export const WithBasket = ({ children }: WithBasketProps) => <>{children}</>;
