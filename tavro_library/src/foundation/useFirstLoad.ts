import { useEffect, useEffectEvent } from 'react';
import { useFeatureTogglesContext } from './flags/FeatureToggles';

/** Loads once, when the page is drawn, but not before the flags are known on which the load may hang. */
export function useFirstLoad(load: () => unknown) {
  const { isPending } = useFeatureTogglesContext();
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (!isPending) loadNow();
  }, [isPending]);
}
