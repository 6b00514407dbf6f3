import { useCallback, useLayoutEffect, useRef } from 'react';
import { useFeatureTogglesContext, useSession } from 'tavro_library';
import { follow } from '../follow';
import { handleDynamicLink, type DynamicLink } from './openLink';

type LinkOptions = Pick<DynamicLink, 'productId' | 'productParams' | 'defaultToBrowser'>;

/**
 * Opens the page that a link names, for whoever is signed in when it is called: a notice or a parked
 * link may outlive the drawing that it was made with.
 */
export function useOpenLink() {
  const { session } = useSession();
  const { isTvr5505Enabled, isTvr8729Enabled, isPelmar1732LoyaltyIt1Enabled } =
    useFeatureTogglesContext();
  const visitor = { session, isTvr5505Enabled, isTvr8729Enabled, isPelmar1732LoyaltyIt1Enabled };
  const current = useRef(visitor);
  useLayoutEffect(() => {
    current.current = visitor;
  });

  return useCallback((url: string | undefined, options?: LinkOptions) => {
    handleDynamicLink({ ...current.current, ...options, link: { url }, navigate: follow });
  }, []);
}
