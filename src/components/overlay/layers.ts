import { createContext, type ReactNode, type RefObject } from 'react';
import { type Animated, type ColorValue } from 'react-native';
import { createStore, type Store } from 'tavro_library';
import { type Surrounding } from './surroundings';

export type OverlayPlacement = 'top' | 'center' | 'bottom' | 'fill';
/** "push" comes from the end of the line, as the next screen of a stack does. */
export type OverlayMotion = 'slide' | 'push' | 'fade' | 'none';

/** How a layer is drawn. */
interface LayerLook {
  /** Where the content stands; "fill" gives it the whole screen. */
  placement: OverlayPlacement;
  motion: OverlayMotion;
  /** Milliseconds to appear. */
  duration: number;
  backdropColor: ColorValue;
  /** Opacity of the backdrop, on top of what its colour already has. */
  backdropOpacity: number;
  avoidKeyboard: boolean;
  /** Read out when the layer opens. */
  label: string | undefined;
}

/** What a layer reports to whoever opened it. */
export interface LayerEvents {
  /** The space beside the content was pressed. */
  onBackdropPress?: (() => void) | undefined;
  /** The back button, Escape, or a screen reader's gesture for it. */
  onBack?: (() => void) | undefined;
  /** The content was dragged away; without this it can't be dragged. */
  onDragAway?: (() => void) | undefined;
  onShown?: (() => void) | undefined;
  /** The layer has gone, whatever closed it. */
  onHidden?: (() => void) | undefined;
}

export interface Layer {
  id: string;
  /** False while it leaves the screen. */
  isOpen: boolean;
  /** "modal" keeps the screen below from being touched, "floating" doesn't, "toast" is above all. */
  kind: 'floating' | 'modal' | 'toast';
  /** Stands even above toasts, whatever is opened later. */
  isOnTop: boolean;
  look: LayerLook;
  content: ReactNode;
  surroundings: Surrounding[];
  /** 0 hidden, 1 shown. */
  shown: Animated.Value;
  canDrag: boolean;
  letsBackThrough: boolean;
  /** Always the newest callbacks, none once the opener has gone. */
  events: RefObject<LayerEvents>;
  /** Hands an error of the content to the screen that opened it. */
  onError: (error: unknown) => void;
}

const getHeight = ({ kind, isOnTop }: Layer) => (isOnTop ? 2 : Number(kind === 'toast'));

interface LayerStack extends Omit<Store<readonly Layer[]>, 'set'> {
  /** Opens a layer above the others, or renews it where it stands. */
  put: (layer: Layer) => void;
  close: (id: string) => void;
  /** Lets a layer that leaves the screen be gone at once. */
  hurry: (id: string) => void;
  remove: (id: string) => void;
}

export function createLayerStack(): LayerStack {
  const { get, subscribe, set } = createStore<readonly Layer[]>([]);
  const change = (id: string, isOpen: boolean, getChanged: (layer: Layer) => Layer) => {
    const layers = get();
    if (layers.some((layer) => layer.id === id && layer.isOpen === isOpen))
      set(layers.map((layer) => (layer.id === id ? getChanged(layer) : layer)));
  };
  return {
    get,
    subscribe,
    put: (layer) => {
      const layers = get();
      const isStanding = layers.some(({ id, isOpen }) => id === layer.id && isOpen);
      const next = isStanding
        ? layers.map((other) => (other.id === layer.id ? layer : other))
        : [...layers.filter(({ id }) => id !== layer.id), layer];
      set(next.sort((one, other) => getHeight(one) - getHeight(other)));
    },
    close: (id) => change(id, true, (layer) => ({ ...layer, isOpen: false })),
    hurry: (id) =>
      change(id, false, (layer) => ({ ...layer, look: { ...layer.look, motion: 'none' } })),
    remove: (id) => {
      const layers = get();
      if (layers.some((layer) => layer.id === id)) set(layers.filter((layer) => layer.id !== id));
    },
  };
}

export const LayerStackContext = createContext<LayerStack | undefined>(undefined);
