/*
 * Draws one layer of the stack, with its backdrop if it is a modal, and moves it in and out.
 * Backdrop and content both follow the value shown, 0 away and 1 in place, which is driven by the
 * opening and closing animation and by the finger during a drag. Presses and drags only call the
 * owner's handlers; the answer comes back as isOpen turning false, and the layer leaves the stack
 * once the way out has finished.
 */
import { Component, memo, useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { isRightToLeft } from '../../platform/direction';
import { type Layer, type OverlayPlacement } from './layers';
import { useLayerFocus } from './layerFocus';
import { Moving } from './Moving';
import { nativeDriver } from './nativeDriver';
import { WithSurroundings } from './surroundings';
import { dragged, useVerticalDrag } from './useVerticalDrag';

/**
 * A short sheet needs less: with a height of 180 a drag of more than 60 is enough, with 600 it
 * takes more than 80.
 */
const FAR_ENOUGH = 80;
const FAST_ENOUGH = 0.5;

interface OverlayLayerProps {
  layer: Layer;
  /** A modal stands above this layer. */
  isCovered: boolean;
  /** The layer has left the screen. */
  onGone: (id: string) => void;
}

/**
 * A layer is drawn again only when its own props or state change, so an update to one need not
 * redraw the others.
 */
export const OverlayLayer = memo(function OverlayLayer({
  layer,
  isCovered,
  onGone,
}: OverlayLayerProps) {
  const { id, isOpen, kind, look, shown, events } = layer;
  const isModal = kind === 'modal';
  const { width: windowWidth, height: windowHeight } = useWindowDimensions();
  // Until the content is measured the window height stands in, which puts the layer fully off
  // screen. A measured height of 0 falls back to it too, since the drag divides by this distance.
  const [contentHeight, setContentHeight] = useState(windowHeight);
  // From the centre its own height wouldn't carry it out: 200 high in a window of 800, it has to
  // move 500.
  const distance = look.placement === 'center' ? windowHeight : contentHeight;
  /** It leaves by the edge at which it stands. */
  const outwards = look.placement === 'top' ? -1 : 1;
  const container = useRef<View>(null);
  const isReachable = isOpen && !isCovered;
  useLayerFocus(container, { isModal, isOpen, isReachable, label: look.label });

  useEffect(() => {
    const movement = Animated.timing(shown, {
      toValue: isOpen ? 1 : 0,
      duration: look.motion === 'none' ? 0 : look.duration,
      ...nativeDriver,
    });
    movement.start(({ finished }) => {
      // A movement that was stopped, for instance because the layer opened again while leaving,
      // must neither remove it nor report anything.
      if (!finished) return;
      if (isOpen) {
        events.current.onShown?.();
      } else {
        // Removed from the stack first, then reported. The handlers are read at this moment, so
        // the owner's latest ones are called, and none if it is no longer drawn.
        onGone(id);
        events.current.onHidden?.();
      }
    });
    return () => movement.stop();
  }, [id, isOpen, shown, look.motion, look.duration, events, onGone]);

  const drag = useVerticalDrag({
    // With a distance of 400, 100 outwards gives 0.75. A drag inwards would give more than 1 and
    // is held at 1, so the layer can't be pulled past its place.
    onMove: (moved) => shown.setValue(Math.min(1, 1 - (moved * outwards) / distance)),
    onEnd: (moved, speed) => {
      // The spring back starts in any case. If the owner closes the layer, the closing animation
      // takes the value over; if not, the layer settles in its place again.
      Animated.spring(shown, { toValue: 1, bounciness: 0, ...nativeDriver }).start();
      if (moved * outwards > Math.min(FAR_ENOUGH, distance / 3) || speed * outwards > FAST_ENOUGH)
        events.current.onDragAway?.();
    },
  });

  // Offsets at shown 0, scaled down to nothing at 1. A sliding layer 120 high at the top starts at
  // -120; a pushed one comes from the left where reading runs from right to left.
  const awayBy = {
    none: {},
    fade: { opacity: 0 },
    slide: { translateY: outwards * distance },
    push: { translateX: isRightToLeft() ? -windowWidth : windowWidth },
  };

  return (
    <View
      ref={container}
      style={StyleSheet.absoluteFill}
      pointerEvents={!isOpen ? 'none' : isModal ? 'auto' : 'box-none'}
      accessibilityElementsHidden={!isReachable}
      importantForAccessibility={isReachable ? 'auto' : 'no-hide-descendants'}
      onAccessibilityEscape={() => events.current.onBack?.()}
    >
      {isModal && (
        <Moving arrival={shown} away={{ opacity: 0 }} style={StyleSheet.absoluteFill}>
          {/* A second way out for fingers only: keyboards and screen readers have "back". */}
          <Pressable
            testID="backdrop"
            style={[
              styles.whole,
              { backgroundColor: look.backdropColor, opacity: look.backdropOpacity },
            ]}
            accessible={false}
            aria-hidden
            tabIndex={-1}
            onPress={() => events.current.onBackdropPress?.()}
          />
        </Moving>
      )}
      <KeyboardAvoidingView
        enabled={look.avoidKeyboard}
        behavior="padding"
        style={[styles.whole, placements[look.placement]]}
        pointerEvents="box-none"
      >
        <Moving
          arrival={shown}
          away={awayBy[look.motion]}
          style={[
            look.placement === 'fill' ? styles.whole : [styles.fitting, placements[look.placement]],
            layer.canDrag && dragged,
          ]}
          pointerEvents="box-none"
          onLayout={({ nativeEvent }) =>
            setContentHeight(nativeEvent.layout.height || windowHeight)
          }
          {...(layer.canDrag && drag)}
        >
          <ErrorReporter onError={layer.onError}>
            <WithSurroundings surroundings={layer.surroundings}>{layer.content}</WithSurroundings>
          </ErrorReporter>
        </Moving>
      </KeyboardAvoidingView>
    </View>
  );
});

/** Lets a screen's own error boundary catch what breaks in its overlays. */
class ErrorReporter extends Component<
  { onError: (error: unknown) => void; children: ReactNode },
  { hasFailed: boolean }
> {
  state = { hasFailed: false };

  /**
   * Drops the broken content at once, so that the error doesn't go on up and take the host with
   * it.
   */
  static getDerivedStateFromError = () => ({ hasFailed: true });

  /**
   * The owner keeps the error in its state and throws it on its next render, inside the screen's
   * tree.
   */
  componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

/**
 * Used for the outer box and for the moving view in it; these are columns, so the content moves up
 * or down and keeps the full width.
 */
const placements: Record<OverlayPlacement, ViewStyle> = {
  top: { justifyContent: 'flex-start' },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  fill: {},
};

const styles = StyleSheet.create({
  whole: { flex: 1 },
  // The keyboard may leave less room than the content would like.
  fitting: { flexShrink: 1 },
});
