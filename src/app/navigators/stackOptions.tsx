import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Suspense, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '../../components/UI-V2/Loader/Loader';
import { isRightToLeft } from '../../platform/direction';

/** Screens draw their own headers, and slide in from where the line ends, on every phone. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: isRightToLeft() ? 'ios_from_left' : 'ios_from_right',
};

/** Stands around every screen, since its code may come with its first opening. */
export const withLoading = ({ children }: { children: ReactNode }) => (
  <Suspense
    fallback={
      <View style={styles.loading}>
        <Loader />
      </View>
    }
  >
    {children}
  </Suspense>
);

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
