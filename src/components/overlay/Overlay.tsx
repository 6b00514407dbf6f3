import { NavigationContext, useIsFocused, useNavigation } from '@react-navigation/native';
import {
  use,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
} from 'react';
import { Animated, type ColorValue } from 'react-native';
import { useOnLedHere } from '../../navigation/follow';
import {
  LayerStackContext,
  type Layer,
  type LayerEvents,
  type OverlayMotion,
  type OverlayPlacement,
} from './layers';
import { OverlayHost } from './OverlayHost';
import { useSurroundings } from './surroundings';

interface OverlayProps extends LayerEvents {
  children?: ReactNode;
  /** Open while true; an overlay that is simply drawn is open until it is removed. */
  isVisible?: boolean | undefined;
  /** "floating" leaves the screen below usable, "toast" also stands above everything opened later. */
  kind?: Layer['kind'] | undefined;
  /** Stands above everything, also what is opened later. */
  isOnTop?: boolean | undefined;
  /** Where the content stands; "fill" gives it the whole screen. */
  placement?: OverlayPlacement | undefined;
  motion?: OverlayMotion | undefined;
  /** Milliseconds to appear and to leave. */
  duration?: number | undefined;
  backdropColor?: ColorValue | undefined;
  /** Opacity of the backdrop, on top of what its colour already has. */
  backdropOpacity?: number | undefined;
  /** Moves the content above the keyboard. */
  avoidKeyboard?: boolean | undefined;
  /** What a screen reader calls the overlay. */
  label?: string | undefined;
  /** The back press also reaches what lies below. */
  letsBackThrough?: boolean | undefined;
  /**
   * The page below was left, by whatever way, or a link leads to it. For what is not to be there again:
   * menus, lists to choose from. It only closes them. Nobody has answered anything, so nothing is sent or
   * decided by it, and it leads nowhere: the customer is elsewhere already.
   */
  onPageLeft?: (() => void) | undefined;
}

/**
 * Draws its children above the whole app. Nothing closes by itself: the back button, the backdrop and
 * a drag are reported, and the owner answers by clearing `isVisible` or by no longer drawing it. When its
 * page is left, an overlay makes way, and is there again with the page: a question, a message or a code
 * entry waits for its answer.
 */
export function Overlay(props: OverlayProps) {
  // Notices, for one, belong to no page.
  return use(NavigationContext) ? <OverlayOfPage {...props} /> : <AnyOverlay {...props} />;
}

function OverlayOfPage({ isVisible = true, onPageLeft, onHidden, ...props }: OverlayProps) {
  const isFocused = useIsFocused();
  const { addListener } = useNavigation();
  const tell = () => {
    if (isVisible) onPageLeft?.();
  };
  const leave = useEffectEvent(tell);
  useEffect(() => addListener('blur', () => leave()), [addListener]);
  useOnLedHere(() => {
    if (isFocused) tell();
  });
  return (
    <AnyOverlay
      {...props}
      isVisible={isVisible && isFocused}
      isPageShown={isFocused}
      // What only makes way hasn't closed.
      onHidden={isVisible ? undefined : onHidden}
    />
  );
}

function AnyOverlay({
  isVisible = true,
  isPageShown = true,
  ...props
}: OverlayProps & { isPageShown?: boolean }) {
  const id = useId();
  const stack = use(LayerStackContext);
  const { onBackdropPress, onBack, onDragAway, onShown, onHidden } = props;
  const events = useRef<LayerEvents>({});
  const [shown] = useState(() => new Animated.Value(0));

  useLayoutEffect(() => {
    events.current = { onBackdropPress, onBack, onDragAway, onShown, onHidden };
  });
  useLayoutEffect(() => () => void (events.current = {}), []);
  // It would leave above the next page, which may say the same.
  useLayoutEffect(() => {
    if (!isPageShown) stack?.hurry(id);
  }, [isPageShown, stack, id]);

  // A component drawn by itself, as in a test or a story, brings its own host.
  if (!stack)
    return (
      <OverlayHost>
        <AnyOverlay {...props} isVisible={isVisible} />
      </OverlayHost>
    );

  if (!isVisible) return null;
  return <OpenLayer {...props} id={id} events={events} shown={shown} />;
}

type OpenLayerProps = OverlayProps & Pick<Layer, 'id' | 'events' | 'shown'>;

function OpenLayer({
  id,
  children,
  kind = 'modal',
  isOnTop = false,
  placement = 'bottom',
  motion = 'slide',
  duration = 250,
  backdropColor = 'black',
  backdropOpacity = kind === 'modal' ? 0.7 : 0,
  avoidKeyboard = false,
  label,
  letsBackThrough = false,
  onDragAway,
  events,
  shown,
}: OpenLayerProps) {
  const stack = use(LayerStackContext);
  const surroundings = useSurroundings();
  const [failure, setFailure] = useState<{ error: unknown }>();
  if (failure) throw failure.error;

  // Before the screen is painted, so that the overlay never lags behind the screen's own state.
  useLayoutEffect(() => {
    stack?.put({
      id,
      isOpen: true,
      kind,
      isOnTop,
      look: { placement, motion, duration, backdropColor, backdropOpacity, avoidKeyboard, label },
      content: children,
      surroundings,
      shown,
      canDrag: Boolean(onDragAway),
      letsBackThrough,
      events,
      onError: (error) => setFailure({ error }),
    });
  });
  useLayoutEffect(() => () => stack?.close(id), [stack, id]);

  return null;
}
