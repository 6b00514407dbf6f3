import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { RefreshControl, type ScrollViewProps } from 'react-native';

export interface RefreshableScrollProps {
  /** A scroll view or a list, without its content. */
  componentToInject: ReactElement<ScrollViewProps>;
  /** The content; lists that draw their rows from data have none. */
  children?: ReactNode;
  /** The user pulled the content down. */
  onRefresh?: (() => void) | undefined;
  /** Turns pulling off. */
  isLoading?: boolean | undefined;
  /** How far down the mark of the pull stands. */
  progressViewOffset?: number | undefined;
}

/** Lets the user pull a scroll view down to load its content again. */
export function RefreshableScroll({
  componentToInject,
  children,
  onRefresh,
  isLoading = false,
  progressViewOffset = 0,
}: RefreshableScrollProps) {
  return cloneElement(
    componentToInject,
    {
      refreshControl: (
        <RefreshControl
          refreshing={false}
          enabled={!isLoading}
          progressViewOffset={progressViewOffset}
          // Only Android knows `enabled`.
          onRefresh={() => !isLoading && onRefresh?.()}
        />
      ),
    },
    children,
  );
}
