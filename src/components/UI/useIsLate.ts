import { useEffect, useState } from 'react';

/** Whether the component has been shown for longer than the given milliseconds. */
export function useIsLate(patience: number): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), patience);
    return () => clearTimeout(timer);
  }, [patience]);
  return isLate;
}
