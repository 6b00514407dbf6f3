import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { later } from '../../components/ErrorBoundary/later';
import { useIsLate } from '../../components/UI/useIsLate';
import { Loader } from '../../components/UI-V2/Loader/Loader';

/** Most pages come sooner than a sign of loading could be drawn, which would only hold them up. */
const PATIENCE = 500;

const PageLoading = () =>
  useIsLate(PATIENCE) && (
    <View style={styles.loading}>
      <Loader />
    </View>
  );

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/**
 * A page whose code is loaded when it is first opened:
 * `page(() => import('../../pages/Private/Profile/MyProfile').then(({ MyProfile }) => MyProfile))`
 */
export const page = <Props extends object>(importPage: () => Promise<ComponentType<Props>>) =>
  later(importPage, <PageLoading />);
