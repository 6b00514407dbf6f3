import { type ReactNode } from 'react';
import { createStore, type Store } from 'tavro_library';

export interface ToastOptions {
  /** Goes away by itself, unless false. */
  autoHide?: boolean | undefined;
  /** Milliseconds until it does. */
  visibilityTime?: number | undefined;
  /** The toast has appeared. */
  onShow?: (() => void) | undefined;
  /** The toast has gone. */
  onHide?: (() => void) | undefined;
}

interface ShownToast {
  id: number;
  isVisible: boolean;
  content: ReactNode;
}

interface ToastRequest<Data, Renderer extends keyof Data> extends ToastOptions {
  renderer: Renderer;
  data: Data[Renderer];
}

interface Toasts<Data> {
  /** Shows a toast in place of the one on screen, if any. */
  show: <Renderer extends keyof Data>(request: ToastRequest<Data, Renderer>) => void;
  hide: () => void;
  /** What a host needs to draw them. */
  source: ToastSource;
}

export interface ToastSource extends Omit<Store<ShownToast | undefined>, 'set'> {
  reportShown: (id: number) => void;
  reportHidden: (id: number) => void;
}

const STANDARD_TIME = 4000;

/** A presenter of toasts, one at a time, each drawn by the renderer it names. */
export function createToasts<Data>(renderers: {
  [Renderer in keyof Data]: (data: Data[Renderer]) => ReactNode;
}): Toasts<Data> {
  let count = 0;
  const { get, subscribe, set } = createStore<ShownToast | undefined>(undefined);
  let reports: Pick<ToastOptions, 'onShow' | 'onHide'> = {};
  let timer: ReturnType<typeof setTimeout> | undefined;

  const hide = () => {
    clearTimeout(timer);
    const toast = get();
    if (toast?.isVisible) set({ ...toast, isVisible: false });
  };

  return {
    show: ({ renderer, data, autoHide = true, visibilityTime = STANDARD_TIME, onShow, onHide }) => {
      clearTimeout(timer);
      const { onHide: reportReplaced } = reports;
      reports = { onShow, onHide };
      set({ id: ++count, isVisible: true, content: renderers[renderer](data) });
      if (autoHide) timer = setTimeout(hide, visibilityTime);
      reportReplaced?.();
    },
    hide,
    source: {
      get,
      subscribe,
      reportShown: (id) => {
        if (id !== get()?.id) return;
        const { onShow, onHide } = reports;
        // Once only, though the toast appears anew when a modal opens below it.
        reports = { onHide };
        onShow?.();
      },
      reportHidden: (id) => {
        if (id !== get()?.id) return;
        const { onHide } = reports;
        reports = {};
        set(undefined);
        onHide?.();
      },
    },
  };
}
