import { Suspense } from 'react';
import { ActivityIndicator } from 'react-native';
import { Welcome } from './Welcome';

export function App() {
  return (
    <Suspense fallback={<ActivityIndicator style={{ flex: 1 }} />}>
      <Welcome />
    </Suspense>
  );
}
