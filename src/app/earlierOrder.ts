import { createStore } from 'tavro_library';
import { ToastType, type ToastProps } from '../components/UI-V2/Toast/Toast';
import type { useTranslation } from '../texts';

/** What a buyer has to know of an order whose checkout they have left. */
export interface EarlierOrder {
  /** Those without an end can still go through. */
  outcome: 'atBank' | 'atWallet' | 'unclear' | 'ordered' | 'notOrdered';
  showResult?: () => void;
}

export const earlierOrder = createStore<EarlierOrder | undefined>(undefined);

export const closeNews = () => earlierOrder.set(undefined);

/** Checkouts on the screen, which have room for it above them: a toast would cover their way back. */
export const roomsForNews = createStore(0);

export const hasEnd = (order?: EarlierOrder) =>
  order?.outcome === 'ordered' || order?.outcome === 'notOrdered';

const TYPES: Partial<Record<EarlierOrder['outcome'], ToastType>> = {
  ordered: ToastType.SUCCESS,
  notOrdered: ToastType.ERROR,
};

export const describeNews = (
  { outcome, showResult = closeNews }: EarlierOrder,
  t: ReturnType<typeof useTranslation>['t'],
): ToastProps => ({
  type: TYPES[outcome] ?? ToastType.WARNING,
  title: t(`checkout.news.${outcome}.title`),
  message: t(`checkout.news.${outcome}.message`),
  handleAction: showResult,
  handleClose: closeNews,
});
