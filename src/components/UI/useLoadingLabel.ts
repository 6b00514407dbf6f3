import { useTranslation } from '../../texts';

/** What a screen reader calls a sign of loading, which may show before the app's texts are there. */
export function useLoadingLabel(): string | undefined {
  const { t, ready } = useTranslation(undefined, { useSuspense: false });
  return ready ? t('accessibility.loading') : undefined;
}
