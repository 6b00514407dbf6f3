import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale } from '../../theme';
import { Pointer } from '../overlay/Pointer';
import { TOOLTIP_COLOR, TooltipContent, type TooltipContentProps } from './TooltipContent';

interface TooltipComponentProps extends TooltipContentProps {
  shouldShowTooltip?: boolean;
  /** What the hint points at. */
  children: ReactNode;
}

/** A hint drawn together with what it explains, right below it. */
export const TooltipComponent = ({
  shouldShowTooltip = true,
  children,
  ...texts
}: TooltipComponentProps) => (
  <View>
    {children}
    {shouldShowTooltip && (
      <View role="status" accessibilityLiveRegion="polite" style={styles.below}>
        <Pointer size={POINTER} color={TOOLTIP_COLOR} />
        <TooltipContent {...texts} />
      </View>
    )}
  </View>
);

const POINTER = scale(8);

const styles = StyleSheet.create({
  // Wider than what it points at, and in its middle all the same.
  below: {
    position: 'absolute',
    top: '100%',
    alignSelf: 'center',
    alignItems: 'center',
    marginTop: scale(12) - POINTER,
  },
});
