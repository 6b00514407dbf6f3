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

/** The latest at the end. */
export const earlierOrders = createStore<readonly EarlierOrder[]>([]);

export const tellNews = (order: EarlierOrder) =>
  earlierOrders.set([
    ...earlierOrders.get().filter(({ cartId }) => cartId !== order.cartId),
    order,
  ]);

/** All that say the same. */
export function closeNews(outcome: EarlierOrder['outcome']) {
  const orders = earlierOrders.get();
  const others = orders.filter((order) => order.outcome !== outcome);
  // Whatever else is on the screen stays when there is nothing to close.
  if (others.length < orders.length) earlierOrders.set(others);
}

/** Checkouts on the screen, which have room for it above them: a toast would cover their way back. */
export const roomsForNews = createStore(0);

export const hasEnd = ({ outcome }: EarlierOrder) =>
  outcome === 'ordered' || outcome === 'notOrdered';

const TYPES: Partial<Record<EarlierOrder['outcome'], ToastType>> = {
  ordered: ToastType.SUCCESS,
  notOrdered: ToastType.ERROR,
};

export const describeNews = (
  { outcome, showResult }: EarlierOrder,
  t: ReturnType<typeof useTranslation>['t'],
): ToastProps => ({
  type: TYPES[outcome] ?? ToastType.WARNING,
  title: t(`checkout.news.${outcome}.title`),
  message: t(`checkout.news.${outcome}.message`),
  handleAction: showResult ?? (() => closeNews(outcome)),
  handleClose: () => closeNews(outcome),
});
