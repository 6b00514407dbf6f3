import { type ReactNode } from 'react';

interface WithBasketProps {
  children: ReactNode;
  /** The sheet is drawn in its compact form, as above the tab bar. */
  miniBasket?: boolean;
}

/** Stands around what the basket sheet is to lie above. */
export const WithBasket = ({ children }: WithBasketProps) => <>{children}</>;
