import { useRef } from 'react';
import { View } from 'react-native';
import type { PageBelowProps } from './PageBelow';
import { useReach } from './reach';

/** Out of reach from the moment in which a modal opens until it begins to leave. */
export function PageBelow({ children, isCovered }: PageBelowProps) {
  const view = useRef<View>(null);
  useReach(view, !isCovered);
  return (
    <View ref={view} style={{ display: 'contents' }}>
      {children}
    </View>
  );
}
