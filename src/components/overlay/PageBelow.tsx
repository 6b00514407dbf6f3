import type { ReactNode } from 'react';

export interface PageBelowProps {
  children: ReactNode;
  /** A modal stands above it. */
  isCovered: boolean;
}

/** What the overlays stand on. A phone keeps all that lies below a modal's window out of reach. */
export const PageBelow = ({ children }: PageBelowProps) => children;
