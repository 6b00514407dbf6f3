import type { NativeScrollEvent } from 'react-native';

const CLOSE = 20;

/** Whether a scroll view is near its end, for those that load more by themselves. */
export const isCloseToBottom = ({
  layoutMeasurement,
  contentOffset,
  contentSize,
}: Pick<NativeScrollEvent, 'layoutMeasurement' | 'contentOffset' | 'contentSize'>) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - CLOSE;
