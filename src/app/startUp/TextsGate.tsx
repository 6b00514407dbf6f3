import { Suspense, useState, type ReactNode } from 'react';
import { Spinner } from '../../components/UI/Spinner/Spinner';
import { useTranslation } from '../../texts';

/**
 * Draws the app once its texts are there. Until then the system's start picture covers the screen;
 * the spinner is for texts that are loaded anew, while the app keeps its state. The first time isn't
 * left to it too: what has once shown a spinner React holds back for another 300 ms.
 */
export function TextsGate({ children }: { children: ReactNode }) {
  const { ready } = useTranslation(undefined, { useSuspense: false });
  const [isOpen, setIsOpen] = useState(ready);
  if (ready && !isOpen) setIsOpen(true);
  return isOpen && <Suspense fallback={<Spinner />}>{children}</Suspense>;
}
