import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Suspense, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '../../components/ErrorBoundary/ErrorBoundary';
import { FailurePage } from '../../components/ErrorBoundary/FailurePage';
import { Loader } from '../../components/UI-V2/Loader/Loader';
import { isRightToLeft } from '../../platform/direction';

/** Screens draw their own headers, and slide in from where the line ends, on every phone. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: isRightToLeft() ? 'ios_from_left' : 'ios_from_right',
};

/**
 * Stands around every screen: its code may come with its first opening, and one that can't be drawn
 * leaves the others as they are.
 */
export const screenLayout = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary fallback={(resetError) => <FailurePage onTryAgain={resetError} />}>
    <Suspense
      fallback={
        <View style={styles.loading}>
          <Loader />
        </View>
      }
    >
      {children}
    </Suspense>
  </ErrorBoundary>
);

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
