/*
 * Keeps one loading flag in React state and hands it down by context, with the two operations that
 * switch it. Without the provider the flag stays false, and asking for it just warns.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { warnOfMissing } from '../configuration/warnings';

/** The global busy flag. It doesn't count: one hide ends however many shows. */
export interface Feedback {
  isLoading: boolean;
  showLoading: () => void;
  hideLoading: () => void;
}

export const FeedbackContext = createContext<Feedback>({
  isLoading: false,
  showLoading: () => warnOfMissing('FeedbackProvider'),
  hideLoading: () => {},
});

export function FeedbackProvider({ children }: { children?: ReactNode }) {
  const [isLoading, setIsLoading] = useState(false);
  // Made once, in a state that is never set, so both functions keep their identity while the flag
  // changes.
  const [operations] = useState(() => ({
    showLoading: () => setIsLoading(true),
    hideLoading: () => setIsLoading(false),
  }));
  const feedback = useMemo(() => ({ isLoading, ...operations }), [isLoading, operations]);
  return <FeedbackContext value={feedback}>{children}</FeedbackContext>;
}

export const useFeedbackOperations = () => useContext(FeedbackContext);
