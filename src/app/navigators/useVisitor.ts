/*
 * Joins the current session and one feature toggle into the single value that the navigators
 * decide by.
 */
import { useFeatureTogglesContext, useSession } from 'tavro_library';
import type { Visitor } from '../../navigation';

/** For whom the navigators are drawn. */
export function useVisitor(): Visitor {
  const { isPelmar1732LoyaltyIt1Enabled } = useFeatureTogglesContext();
  return { session: useSession().session, isPelmar1732LoyaltyIt1Enabled };
}
