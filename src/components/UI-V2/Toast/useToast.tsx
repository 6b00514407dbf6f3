import { createToasts, type ToastOptions } from '../../overlay/toasts';
import { endWithNextTry } from '../../overlay/tries';
import { Toast, ToastType, type ToastProps } from './Toast';

/** How each named kind of request is drawn; the type of a toast travels inside its record. */
const toastConfig = {
  default: (toast: ToastProps) => <Toast {...toast} />,
};

/** The app's toasts; their host at the root of the app draws `toasts.source`. */
export const toasts = createToasts<{ default: ToastProps }>(toastConfig);

const FAILURES: ReadonlySet<ToastType> = new Set([ToastType.ERROR, ToastType.WARNING]);

const operations = {
  /**
   * Shows a toast. It goes by itself and when it is pressed, unless the caller has other plans; one that
   * tells of a failure also goes with the next try.
   */
  showToast: (toast: ToastProps, options?: ToastOptions) => {
    const isOfTry = FAILURES.has(toast.type) && !toast.handleAction && options?.autoHide !== false;
    endWithNextTry(isOfTry ? toasts.hide : () => {});
    toasts.show({
      renderer: 'default',
      ...options,
      data: {
        ...toast,
        handleAction: toast.handleAction ?? toasts.hide,
        handleClose: toast.handleClose ?? toasts.hide,
      },
    });
  },

  hideToast: toasts.hide,

  /** For the library's logic units, which report what went wrong in this form. */
  showToastError: ({ type, description }: { type: string; description: string }) =>
    operations.showToast({
      type: type === 'error' ? ToastType.ERROR : ToastType.WARNING,
      title: description,
    }),
};

/** Always the same record, so that its operations can be handed on to logic units. */
export const useToast = () => operations;
