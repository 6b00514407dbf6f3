/*
 * Keeps the contact that something is bought for and finds out whether its number is one of ours.
 * A choice is shown at once; then the last verdict is reused, a check is started, or any earlier
 * check is dropped. One remembered number with its verdict saves repeated requests, and a marker
 * for the newest check keeps late answers from changing what is shown. The own line is preselected
 * along the same path as a choice by hand.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { fetchAccountsByMsisdn } from '../foundation/calls/account';
import { fetchNumberValidation } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { isValidMobileNumber } from '../foundation/helpers/phoneNumbers';
import { getRechargeSearchValueFromContact } from '../foundation/helpers/rechargeTargets';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import {
  buildAccountDataList,
  getCurrentAndRemainingAccounts,
} from '../foundation/session/accountPicker';
import { useSession } from '../foundation/session/sessionContext';

/** Whom a recharge or a gift goes to. */
export interface SelectedContact {
  msisdn?: string;
  /** Of the line. */
  id?: string;
  accountId?: string;
  alias?: string;
  /** The one chosen among a contact's numbers. */
  selectedMsisdn?: string;
  isAccount?: boolean;
  /** Whether the number is one of ours, once that is known. */
  isTavro?: boolean;
}

type Verdict = Pick<SelectedContact, 'id' | 'accountId' | 'isTavro'>;

/**
 * With accounts kept secret the verdict carries no ids, and an inactive number is a normal answer
 * with isTavro false. Otherwise an answer at all means the number is ours, and a failure is left
 * to the caller.
 */
async function checkNumber(msisdn: string, keepsAccountsSecret: boolean): Promise<Verdict> {
  if (keepsAccountsSecret) {
    const { isActive } = await requireAnswer(fetchNumberValidation(msisdn));
    return { isTavro: isActive };
  }
  const { id: accountId, product } = await requireAnswer(fetchAccountsByMsisdn(msisdn));
  return { id: product?.[0]?.id, accountId, isTavro: true };
}

/** The choice of the number that something is bought for; at first that is the line in view. */
export function useSelectContactLogic({
  onLoadingStart,
  onLoadingDone,
  translator,
  canBeContactFromAccount = true,
  shouldSearchIncludeUserAndIndicative = true,
}: LoadingCallbacks & {
  translator: Translate;
  /** Gifts go to others. */
  canBeContactFromAccount?: boolean;
  /** Whether the search field shows a contact's name beside the number. */
  shouldSearchIncludeUserAndIndicative?: boolean;
}) {
  const { session } = useSession();
  const { enableUserAccountOption, isTvr4557Enabled } = useFeatureTogglesContext();
  const [selectedContact, setSelectedContact] = useState<SelectedContact>();
  const [searchValue, handleSearchValue] = useState('');
  const [accountStatus, setAccountStatus] = useState(RequestStatusEnum.Waiting);
  // Each call outdates the checks before it; the function it returns tells whether its own check
  // is still the newest.
  const startCheck = useNewest();
  /** The number that was asked about last, with what was said of it. */
  const lastCheck = useRef<{ msisdn: string; verdict?: Verdict }>(undefined);

  const { currentAccount } = getCurrentAndRemainingAccounts(
    buildAccountDataList(session, enableUserAccountOption),
    session,
  );
  const ownLine: SelectedContact | undefined = currentAccount && {
    ...currentAccount,
    isTavro: true,
  };

  // An outdated check returns without touching the status, so one that was in progress has to be
  // set back here, or loading would never end. Success and Error stay as they are.
  const forgetCheck = () => {
    startCheck();
    lastCheck.current = undefined;
    setAccountStatus((status) =>
      status === RequestStatusEnum.InProgress ? RequestStatusEnum.Waiting : status,
    );
  };

  const check = async (contact: SelectedContact, msisdn: string) => {
    const isNewest = startCheck();
    // The ref holds this same object, so writing the verdict into it also makes it available to a
    // later choice of the same number.
    const thisCheck = { msisdn, verdict: undefined as Verdict | undefined };
    lastCheck.current = thisCheck;
    setAccountStatus(RequestStatusEnum.InProgress);
    try {
      thisCheck.verdict = await checkNumber(msisdn, isTvr4557Enabled);
      if (!isNewest()) return;
      // Merged into the contact as it is now, because the same number may have been chosen again
      // with other details during the check.
      setSelectedContact((current) => ({ ...(current ?? contact), ...thisCheck.verdict }));
      setAccountStatus(RequestStatusEnum.Success);
    } catch {
      if (!isNewest()) return;
      // Without this, the number would count as already asked about and could not be tried again.
      lastCheck.current = undefined;
      setSelectedContact((current) => ({ ...(current ?? contact), isTavro: false }));
      setAccountStatus(RequestStatusEnum.Error);
    }
  };

  const onSelectContact = async (given?: SelectedContact, staysEmpty = false) => {
    const chosen = given ?? (canBeContactFromAccount && !staysEmpty ? ownLine : undefined);
    if (!chosen) {
      forgetCheck();
      handleSearchValue('');
      setSelectedContact(undefined);
      return;
    }
    const msisdn = chosen.msisdn?.replace(/\s/g, '');
    const contact = { ...chosen, ...(msisdn !== undefined && { msisdn }) };
    handleSearchValue(
      shouldSearchIncludeUserAndIndicative
        ? getRechargeSearchValueFromContact(contact, translator)
        : (msisdn ?? ''),
    );
    // While the check is still running the verdict is undefined and adds nothing; the running
    // check fills it in when it ends.
    if (msisdn && lastCheck.current?.msisdn === msisdn) {
      const { verdict } = lastCheck.current;
      setSelectedContact({ ...contact, ...verdict });
      if (verdict && !chosen.isTavro) setAccountStatus(RequestStatusEnum.Success);
      return;
    }
    setSelectedContact(contact);
    if (msisdn && !contact.isTavro && isValidMobileNumber(msisdn, false)) {
      await check(contact, msisdn);
      return;
    }
    forgetCheck();
    const { id, accountId, isTavro } = contact;
    // Has to come after forgetCheck, which clears the ref. Choosing this number again without its
    // details then needs no request.
    if (msisdn && isTavro) lastCheck.current = { msisdn, verdict: { id, accountId, isTavro } };
  };

  const preselectedId = useRef<string>(undefined);
  const preselect = useEffectEvent(() => {
    if (!ownLine || !canBeContactFromAccount) return;
    // Each own line is preselected once, so a later choice by hand is not overwritten. A line
    // without an id is skipped too, since the stored id is undefined at first.
    if ([preselectedId.current, selectedContact?.id].includes(ownLine.id)) return;
    preselectedId.current = ownLine.id;
    void onSelectContact(ownLine);
  });
  useEffect(() => preselect(), [ownLine?.id]);

  useLoadingCallbacks(accountStatus === RequestStatusEnum.InProgress, {
    onLoadingStart,
    onLoadingDone,
  });

  // Two missing values do not count as the same. Numbers are compared when isTvr4557Enabled is on,
  // because verdicts then bring no id to compare.
  const isSame = (field: 'id' | 'msisdn') =>
    selectedContact?.[field] !== undefined && selectedContact[field] === ownLine?.[field];
  // The account itself has no number.
  const isKnownByNumber = isTvr4557Enabled && !selectedContact?.isAccount;
  return {
    selectedContact,
    onSelectContact,
    searchValue,
    handleSearchValue,
    sameAccountUser: isSame(isKnownByNumber ? 'msisdn' : 'id'),
    accountStatus,
  };
}
