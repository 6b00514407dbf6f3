import { type ReactNode } from 'react';

/** Stands around the account header where a stack draws it above its screens. */
export const ContainerAccountHeader = ({ children }: { children: ReactNode }) => <>{children}</>;
