/*
 * Loads the invitation code and the list of invitations of the signed-in user and shapes them into
 * one category for the screen. The two reads have a request state each, so one can fail or be
 * repeated without the other. An effect starts them on sign-in and on each change of the selected
 * line, and the returned handlers start them again by hand. Server entries pass through
 * mapReferrals before they are stored as the result.
 */
import { useEffect, useEffectEvent } from 'react';
import {
  fetchReferralByMsisdn,
  fetchReferralDetails,
  type ServerReferral,
} from '../foundation/calls/customerManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { findEntryByType } from '../foundation/helpers/entries';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import { RewardCategoryEnum, RewardStatusEnum } from '../foundation/values/rewards';

/** A friend who was invited, with the friend's reward and one's own. */
export interface ReferralReward {
  date?: string | undefined;
  msisdn?: string | undefined;
  referralStatus?: string | undefined;
  refereeRewardId?: string | undefined;
  refereeRewardMessage?: string | undefined;
  referrerRewardId?: string | undefined;
  referrerRewardMessage?: string | undefined;
}

export interface RewardCategory {
  id: RewardCategoryEnum;
  title: string;
  name: string;
  /** Shows the code to invite with. */
  includeMgm: boolean;
  /** Not there before the first answer. */
  content?: readonly ReferralReward[] | undefined;
}

/** How far a request of the rewards is. */
export interface RewardRequestStatus {
  hasError: boolean;
  isLoading: boolean;
  isWaiting: boolean;
}

/**
 * Flattens the two entries found by type into four fields. An invitation without rewards is read
 * as an empty list, and optional chaining leaves the fields of a missing entry undefined.
 */
export function mapReferralRewards({ rewards = [] }: ServerReferral) {
  const referee = findEntryByType('referee', rewards);
  const referrer = findEntryByType('referrer', rewards);
  return {
    refereeRewardId: referee?.id,
    refereeRewardMessage: referee?.message,
    referrerRewardId: referrer?.id,
    referrerRewardMessage: referrer?.message,
  };
}

/** Those that have brought their rewards come first. */
export function mapReferrals(referrals: readonly ServerReferral[]): ReferralReward[] {
  const rewards = referrals.map((referral) => ({
    date: referral.generationDate,
    msisdn: referral.phoneNumber,
    referralStatus: referral.status,
    ...mapReferralRewards(referral),
  }));
  const isActivated = ({ referralStatus }: ReferralReward) =>
    referralStatus === RewardStatusEnum.Activated;
  // Two passes keep the order within each group, which a single sort by status would have to take
  // care of. Statuses Available, Activated, Other, Activated give positions 1, 3, 0, 2.
  return [...rewards.filter(isActivated), ...rewards.filter((reward) => !isActivated(reward))];
}

/**
 * At most one flag is true. Success sets none, so a reader tells it by all three being false.
 */
const toFlags = (status: RequestStatusEnum): RewardRequestStatus => ({
  hasError: status === RequestStatusEnum.Error,
  isLoading: status === RequestStatusEnum.InProgress,
  isWaiting: status === RequestStatusEnum.Waiting,
});

export interface RewardsOptions {
  translator: Translate;
  language: string;
}

/** The code with which the user invites friends, and what the invitations have brought. */
export function useRewardsLogic({ translator, language }: RewardsOptions) {
  const { isUserAuthenticated, msisdn, selectedAccountOrSubscription } = useSession().session;
  const referrals = useRequest<ReferralReward[]>();
  const code = useRequest<{ referralCode: string }>();

  const getMgmCode = () => code.run(() => requireAnswer(fetchReferralByMsisdn({ msisdn })));
  const getRewardsList = () =>
    referrals.run(async () => {
      // The language goes out in capitals, so 'ar' is sent as 'AR'.
      const details = fetchReferralDetails({ msisdn, language: language.toUpperCase() });
      // An answer that brings nothing counts as an empty list, not as a failure.
      return mapReferrals((await requireAnswer(details)) ?? []);
    });

  // As an effect event this reads the number, the language and the code of the latest render
  // without making the effect run again when they change.
  const load = useEffectEvent(() => {
    // The code is asked for only while there is none. A change of line therefore repeats the list
    // alone, but tries the code again if it has not arrived yet.
    if (!code.result) void getMgmCode();
    void getRewardsList();
  });
  // The id is a dependency although load does not use it: it is what makes the list be read again
  // for another line.
  useEffect(() => {
    if (isUserAuthenticated) load();
  }, [isUserAuthenticated, selectedAccountOrSubscription.id]);

  const invite: RewardCategory = {
    id: RewardCategoryEnum.Invite,
    title: translator('rewards.category.name.invite'),
    name: 'Invite family & friends',
    includeMgm: true,
    content: referrals.result,
  };
  return {
    categories: isUserAuthenticated ? [invite] : [],
    selectedCategory: invite.id,
    /** Reads its list and the code anew, also when it is selected already. */
    onChangeSelectedCategory: (id: string) => {
      // Any id but that of the one category is ignored, so nothing is requested for it.
      if (id !== invite.id) return;
      void getRewardsList();
      void getMgmCode();
    },
    mgmCode: code.result,
    mgmStatus: toFlags(code.status),
    // Drops the promise, so a caller follows the outcome through mgmStatus and mgmCode.
    getMgmCode: () => void getMgmCode(),
    rewardStatus: isUserAuthenticated
      ? toFlags(referrals.status)
      : { hasError: true, isLoading: false, isWaiting: false },
  };
}
