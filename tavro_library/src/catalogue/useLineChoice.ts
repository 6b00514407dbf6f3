import { useState } from 'react';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { getDefaultSubscriptionMsisdn } from '../foundation/session/accountPicker';
import { useAccountSession } from '../foundation/session/useAccountSession';
import { useCurrentLines } from '../foundation/session/useCurrentLines';
import { isUserRegistered } from '../foundation/session/userSession';

/**
 * The line that something is bought for: the one that the app shows, until another one is chosen for
 * this purchase. Once the app shows another line, that choice is over. The lines are those that the
 * session knows, which does while none are offered yet.
 */
export function useKnownLineChoice(isForLine: boolean) {
  const { session, accountDataList } = useAccountSession();
  const { isTvr2532Enabled } = useFeatureTogglesContext();
  const { accountSubscriptions, isUserAuthenticated, selectedAccountOrSubscription } = session;
  const shownId = selectedAccountOrSubscription.id;
  const [choice, setChoice] = useState<{ msisdn: string; whileShown: string }>();

  const isRegistered = isUserRegistered(session.SSOStatus);
  const shownMsisdn = isRegistered ? getDefaultSubscriptionMsisdn(accountDataList, session) : '';
  const isChoiceValid =
    choice?.whileShown === shownId &&
    accountSubscriptions.some(({ msisdn }) => msisdn === choice.msisdn);
  const selectedMsisdn = isChoiceValid ? choice.msisdn : shownMsisdn;
  const hasLinesToChoose = isForLine && isRegistered && accountSubscriptions.length > 1;
  const buysAsGuest = isTvr2532Enabled && !isUserAuthenticated;
  return {
    selectedMsisdn,
    selectLine: (msisdn: string) => setChoice({ msisdn, whileShown: shownId }),
    /** The lines, where there is one to be chosen. */
    linesToChoose: hasLinesToChoose ? accountSubscriptions : [],
    /** For the basket, which hears of a line only with what belongs to one. */
    msisdn: isForLine && selectedMsisdn ? selectedMsisdn : undefined,
    isLineMissing: isForLine && !selectedMsisdn && !buysAsGuest,
  };
}

/** The same for who chooses now, from the lines that the account still has. */
export function useLineChoice(isForLine: boolean) {
  const choice = useKnownLineChoice(isForLine);
  // What is paid for a line that has left the account goes to somebody else.
  useCurrentLines(choice.linesToChoose.length > 0);
  return choice;
}
