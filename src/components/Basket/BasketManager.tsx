import { createContext, use, useEffect, useMemo, useState, type ReactNode } from 'react';
import { ShopBasketContext } from 'tavro_library';
import { carryIntoOverlays } from '../overlay/surroundings';

/** How the basket sheet shows. */
export enum BasketStatusEnum {
  /** Up, with the basket to edit. */
  OPEN = 'open',
  CLOSED = 'closed',
  /** Only its summary peeks out above the tab bar. */
  BUBBLE = 'bubble',
}

/** How the sheet came to show so. */
export enum BottomSummaryStatus {
  Open = 'open',
  Closed = 'closed',
  /** Closed by one of its own buttons. */
  Pressed = 'pressed',
}

/** Replaced, never changed: each new record counts, even with the same values. */
interface BasketStatus {
  basketUIStatus: BasketStatusEnum;
  bottomSummaryStatus: BottomSummaryStatus;
}

interface BasketSheet {
  /** The category that the shop shows. */
  currentCategory: string;
  /** Kept for whoever moves the sheet. */
  prevPosition?: unknown;
  /** Plans are in sight, with buttons at their foot that nothing may cover. */
  isPlansCategory: boolean;
  basketStatus: BasketStatus;
  setCategory: (categoryId: string) => void;
  setPrevPosition: (position: unknown) => void;
  setIsPlansCategory: (isPlansCategory: boolean) => void;
  setBasketStatus: (status: BasketStatus) => void;
}

const { OPEN, CLOSED, BUBBLE } = BasketStatusEnum;
const { Open, Closed, Pressed } = BottomSummaryStatus;

/** All that there are. */
export const basketStatuses = {
  open: { basketUIStatus: OPEN, bottomSummaryStatus: Open },
  closed: { basketUIStatus: CLOSED, bottomSummaryStatus: Closed },
  /** Closed by a button of the basket. */
  left: { basketUIStatus: CLOSED, bottomSummaryStatus: Pressed },
  bubble: { basketUIStatus: BUBBLE, bottomSummaryStatus: Closed },
} satisfies Record<string, BasketStatus>;

const BUBBLE_TIME = 5000;

export const BasketContext = carryIntoOverlays(
  createContext<BasketSheet>({
    currentCategory: '',
    isPlansCategory: false,
    basketStatus: basketStatuses.closed,
    setCategory: () => {},
    setPrevPosition: () => {},
    setIsPlansCategory: () => {},
    setBasketStatus: () => {},
  }),
);

/** Holds how the basket sheet shows, and lets it peek out whenever the basket gets or loses a line. */
function ManageBasketProvider({ children }: { children: ReactNode }) {
  const lineCount = use(ShopBasketContext).basket.basketItems.length;
  const [countedLines, setCountedLines] = useState(0);
  const [basketStatus, setBasketStatus] = useState<BasketStatus>(basketStatuses.closed);
  const [currentCategory, setCategory] = useState('');
  const [prevPosition, setPrevPosition] = useState<unknown>();
  const [isPlansCategory, setIsPlansCategory] = useState(false);

  const isOpen = basketStatus.basketUIStatus === OPEN;
  if (lineCount !== countedLines && (lineCount === 0 || !isOpen)) {
    setCountedLines(lineCount);
    if (lineCount > 0) setBasketStatus({ ...basketStatuses.bubble });
  }

  useEffect(() => {
    if (basketStatus.basketUIStatus !== BUBBLE) return;
    const timer = setTimeout(() => setBasketStatus(basketStatuses.closed), BUBBLE_TIME);
    return () => clearTimeout(timer);
  }, [basketStatus]);

  const sheet = useMemo(
    () => ({
      currentCategory,
      prevPosition,
      isPlansCategory,
      basketStatus,
      setCategory,
      // A position may be a function, which the setter would call.
      setPrevPosition: (position: unknown) => setPrevPosition(() => position),
      setIsPlansCategory,
      setBasketStatus,
    }),
    [currentCategory, prevPosition, isPlansCategory, basketStatus],
  );
  return <BasketContext value={sheet}>{children}</BasketContext>;
}

/** The same, as the app's start names it. */
export const BasketManager = ManageBasketProvider;
