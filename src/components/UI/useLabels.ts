import { useTranslation } from '../../texts';

/**
 * Texts for screen readers only. What is drawn never waits for them: a spinner shows before the app's
 * texts are there.
 */
export function useLabels() {
  const { t, ready } = useTranslation(undefined, { useSuspense: false });
  return (key: string, values?: Record<string, number>): string | undefined =>
    ready ? t(key, values) : undefined;
}
