import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { isRightToLeft } from '../../platform/direction';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { Overlay } from './Overlay';
import { Pointer } from './Pointer';

/** A place on the screen, as React Native measures it. */
export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface PopoverProps {
  isVisible: boolean;
  /** What the bubble holds. */
  content: ReactNode;
  /** The element that the bubble points at, drawn in place. */
  children?: ReactNode;
  /** Points at this place instead of an element. */
  from?: Rectangle | undefined;
  placement?: 'top' | 'bottom' | undefined;
  /** Space between the element and the bubble. */
  offset?: number | undefined;
  /** Leaves the screen below usable and undimmed. */
  isTooltip?: boolean | undefined;
  /** Draws a pointer in this colour. */
  pointerColor?: ColorValue | undefined;
  backdropOpacity?: number | undefined;
  /** Milliseconds to appear. */
  duration?: number | undefined;
  style?: StyleProp<ViewStyle>;
  /** A press beside the bubble, the back button, or its page was left; it only closes the bubble. */
  onRequestClose?: (() => void) | undefined;
  /** The bubble has gone. */
  onClosed?: (() => void) | undefined;
  /** What a screen reader calls the bubble. */
  label?: string | undefined;
}

const NOWHERE: Rectangle = { x: 0, y: 0, width: 0, height: 0 };
const POINTER = 10;
const EDGE = 10;

/** A bubble above or below an element, as near to it as the screen's edges allow. */
export function Popover({
  isVisible,
  content,
  children,
  from,
  placement = 'bottom',
  offset = 0,
  isTooltip = false,
  pointerColor,
  backdropOpacity = 0.5,
  duration = 200,
  style,
  onRequestClose,
  onClosed,
  label,
}: PopoverProps) {
  const element = useRef<View>(null);
  const window = useWindowDimensions();
  const { bottom } = useInsets();
  const [measured, setMeasured] = useState(NOWHERE);
  const [bubble, setBubble] = useState({ width: 0, height: 0 });

  useEffect(() => {
    if (!isVisible) return;
    element.current?.measureInWindow((x, y, width, height) => setMeasured({ x, y, width, height }));
    // The page may have scrolled when the bubble opens again.
    return () => setMeasured(NOWHERE);
  }, [isVisible]);

  const target = from ?? measured;
  const centre = target.x + target.width / 2;
  // Measured places always count from the left, margins from the start.
  const fromStart = isRightToLeft() ? window.width - centre : centre;
  const furthest = Math.max(EDGE, window.width - bubble.width - EDGE);
  const bubbleStart = Math.min(Math.max(fromStart - bubble.width / 2, EDGE), furthest);
  const lowest = Math.max(EDGE, window.height - bottom - bubble.height - EDGE);

  const pointer = pointerColor !== undefined && (
    <Pointer
      size={POINTER}
      color={pointerColor}
      pointsDown={placement === 'top'}
      style={{ marginStart: fromStart - POINTER }}
    />
  );

  return (
    <>
      {children !== undefined && (
        <View ref={element} collapsable={false}>
          {children}
        </View>
      )}
      <Overlay
        isVisible={isVisible}
        kind={isTooltip ? 'floating' : 'modal'}
        placement="fill"
        motion="fade"
        duration={duration}
        backdropOpacity={isTooltip ? 0 : backdropOpacity}
        label={label}
        onBack={onRequestClose}
        onBackdropPress={onRequestClose}
        onPageLeft={onRequestClose}
        onHidden={onClosed}
      >
        <View
          pointerEvents="box-none"
          style={[
            placement === 'bottom'
              ? { marginTop: Math.min(target.y + target.height + offset, lowest) }
              : { height: target.y - offset, justifyContent: 'flex-end' },
            (target === NOWHERE || bubble.width === 0) && styles.unseen,
          ]}
        >
          {placement === 'bottom' && pointer}
          <View
            style={[styles.bubble, style, { start: bubbleStart - EDGE }]}
            onLayout={({ nativeEvent }) => setBubble(nativeEvent.layout)}
          >
            {content}
          </View>
          {placement === 'top' && pointer}
        </View>
      </Overlay>
    </>
  );
}

const styles = StyleSheet.create({
  // Drawn before its place is known.
  unseen: { opacity: 0 },
  // Moved to its place without a margin, which would make it narrower.
  bubble: { alignSelf: 'flex-start', marginHorizontal: EDGE },
});
