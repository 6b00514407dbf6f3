import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { ErrorBoundary } from '../../components/ErrorBoundary/ErrorBoundary';
import { FailurePage } from '../../components/ErrorBoundary/FailurePage';
import { ShownPage } from '../../components/overlay/ShownPage';
import { isRightToLeft } from '../../platform/direction';

/** Screens draw their own headers, and slide in from where the line ends, on every phone. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: isRightToLeft() ? 'ios_from_left' : 'ios_from_right',
};

/** Stands around every screen: one that can't be fetched or drawn leaves the others as they are. */
export const screenLayout = ({ children }: { children: ReactNode }) => (
  <ShownPage>
    <ErrorBoundary fallback={(resetError) => <FailurePage onTryAgain={resetError} />}>
      {children}
    </ErrorBoundary>
  </ShownPage>
);
