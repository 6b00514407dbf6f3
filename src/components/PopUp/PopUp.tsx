import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Metrics } from '../../theme';
import { Popover } from '../overlay/Popover';
import { PopUpContent } from './PopUpContent';

interface PopUpProps {
  isVisible: boolean;
  /** Asked to close: by the cross, a press beside the bubble or the back button. */
  onClose: () => void;
  popUpData: {
    title: string;
    component: ReactNode;
  };
  /** The element that the bubble points at, drawn in place. */
  children?: ReactNode;
  placement?: 'top' | 'bottom' | undefined;
  /** Space between the element and the bubble; less than none lets them overlap. */
  verticalOffset?: number | undefined;
  /** The bubble has gone. */
  onCloseComplete?: (() => void) | undefined;
  /** Leaves space below the component. */
  paddingBottom?: boolean | undefined;
  /** Nearer to the sides of the screen. */
  isFullWidth?: boolean | undefined;
}

/** A bubble with a title and a close cross, above or below an element. */
export function PopUp({
  isVisible,
  onClose,
  popUpData: { title, component },
  children,
  placement,
  verticalOffset,
  onCloseComplete,
  paddingBottom,
  isFullWidth = false,
}: PopUpProps) {
  return (
    <Popover
      isVisible={isVisible}
      placement={placement}
      offset={verticalOffset}
      backdropOpacity={0.8}
      label={title}
      onRequestClose={onClose}
      onClosed={onCloseComplete}
      style={!isFullWidth && styles.inset}
      content={
        <PopUpContent
          title={title}
          onPress={onClose}
          paddingBottom={paddingBottom}
          isFullWidth={isFullWidth}
        >
          {component}
        </PopUpContent>
      }
    >
      {children}
    </Popover>
  );
}

const styles = StyleSheet.create({
  inset: { width: Metrics.screen.width * 0.95, paddingHorizontal: 10 },
});
