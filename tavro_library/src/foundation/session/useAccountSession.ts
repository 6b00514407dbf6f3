/*
 * Derives from the session the selected line, the data of the account picker and the number of
 * countable SIMs.
 */
import { useFeatureTogglesContext } from '../flags/FeatureToggles';
import { buildAccountDataList, isCountableSIM } from './accountPicker';
import { findSelectedLine } from './selectedLine';
import { useSession } from './sessionContext';

/** The session with what it tells of the account and its lines. */
export function useAccountSession() {
  const { session, sessionMsisdn } = useSession();
  // The first toggle bears on the picker's list, the second on the count; the selected line
  // depends on neither.
  const { enableUserAccountOption, enableNumberSuspensionADM } = useFeatureTogglesContext();
  return {
    session,
    sessionMsisdn,
    selectedSessionSubscription: findSelectedLine(session),
    accountDataList: buildAccountDataList(session, enableUserAccountOption),
    countableSimsUnderAccount: session.accountSubscriptions.filter((line) =>
      isCountableSIM(line, enableNumberSuspensionADM),
    ).length,
  };
}
