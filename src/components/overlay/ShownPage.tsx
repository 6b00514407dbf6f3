import type { ReactNode } from 'react';

/** A page of a stack or a tab. A phone keeps those out of reach that aren't on the screen. */
export const ShownPage = ({ children }: { children: ReactNode }) => children;
