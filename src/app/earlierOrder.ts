import { createStore } from 'tavro_library';
import { ToastType, type ToastProps } from '../components/UI-V2/Toast/Toast';
import type { useTranslation } from '../texts';

/** What a buyer has to know of an order whose checkout they have left. */
export interface EarlierOrder {
  cartId: string;
  /** Those without an end can still go through. */
  outcome: 'atBank' | 'atWallet' | 'unclear' | 'ordered' | 'notOrdered';
  showResult?: () => void;
}

export const earlierOrder = createStore<EarlierOrder | undefined>(undefined);

/** From what matters least: whoever reads only that nothing was paid would buy what went through again. */
const RANKS: readonly EarlierOrder['outcome'][] = [
  'notOrdered',
  'unclear',
  'atWallet',
  'atBank',
  'ordered',
];

/** There is room for one, which tells of the same order anew, or of another that matters as much. */
export function tellNews(order: EarlierOrder) {
  const last = earlierOrder.get();
  const isOfAnother = last && last.cartId !== order.cartId;
  if (isOfAnother && RANKS.indexOf(order.outcome) < RANKS.indexOf(last.outcome)) return;
  earlierOrder.set(order);
}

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
