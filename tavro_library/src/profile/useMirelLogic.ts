/*
 * Tells whether the signed-in number belongs to the loyalty programme, and lets it join. A look
 * reads the membership and the stored record of a request together, and their combination decides
 * between member, newcomer, pending and given up. Joining sends the request, saves the record on
 * success and marks it pending; the account itself is found by a later look. The content for the
 * page is loaded separately, by language.
 */
import { useEffect, useEffectEvent } from 'react';
import { enrollMirelAccount } from '../foundation/calls/campaign';
import { fetchMirelContent, type MirelJoinContent } from '../foundation/calls/contentServer';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { ImageParser } from '../foundation/helpers/contentPictures';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { carryOut } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import { useRequest } from '../foundation/useRequest';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { loadMirelMembership, type MirelMembership } from '../foundation/calls/mirelAccount';
import {
  deleteMirelEnrollmentData,
  findMirelEnrollment,
  saveMirelEnrollmentData,
} from './mirelEnrollment';

/**
 * An item without an image passes through unchanged.
 */
const withPicture = <Item extends NonNullable<MirelJoinContent['loyaltyItems']>[number]>(
  item: Item,
) => (item.image ? { ...item, image: ImageParser.parseRenditionImages(item.image) } : item);

async function loadContent(language: string): Promise<MirelJoinContent> {
  const content = await requireAnswer(fetchMirelContent({ language }));
  return {
    loyaltyItems: content.loyaltyItems?.map(withPicture),
    bannerCarouselItems: content.bannerCarouselItems?.map(withPicture),
  };
}

/**
 * True only for the outcome "done". The look gives true for a member and undefined for anybody
 * else, and a language other than English is sent as Arabic.
 */
const join = async (msisdn: string, language: string) => {
  const { outcome } = await carryOut<unknown>({
    id: `mirel/${msisdn}`,
    send: () =>
      enrollMirelAccount({
        msisdn,
        languagePreference: language === LanguageEnum.EN ? 'ENU' : 'ARA',
      }),
    look: async () => (await loadMirelMembership(msisdn)).isMember || undefined,
  });
  return outcome === 'done';
};

export interface MirelOptions extends LoadingCallbacks {
  language: string;
  /** Also loads what the pages show beside the points. */
  shouldFetchJoinData?: boolean;
  /** A request to join was accepted, and yet no account has appeared. */
  onErrorEnrollingCallback?: () => void;
}

/** The home of the loyalty programme: who has joined sees the points, everybody else can join. */
export function useMirelLogic({
  language,
  shouldFetchJoinData = false,
  onErrorEnrollingCallback,
  onLoadingStart,
  onLoadingDone,
}: MirelOptions) {
  const { msisdn } = useSession().session;
  const { status, result: membership, run } = useRequest<MirelMembership>();
  // The language is the key, so another language loads its own content; without a key none is
  // asked for.
  const content = useSelectionLoad(shouldFetchJoinData ? language : undefined, () =>
    loadContent(language),
  );
  const { state, getState, change } = useLiveState(() => ({
    isFirstLoading: true,
    isJoining: false,
    isMirelEnrollmentPending: false,
    isMirelEnrolled: false,
    isMirelNewComer: false,
  }));

  /** What is known stays when it can't be read again. */
  const loadOrKeep = () =>
    loadMirelMembership(msisdn).catch((error: unknown) => membership ?? Promise.reject(error));

  const onRefreshData = async () => {
    // Both are read at once, and the record is needed even for a member, to recognise a newcomer.
    const [loaded, enrollment] = await Promise.all([run(loadOrKeep), findMirelEnrollment(msisdn)]);
    // Overtaken by another look, or the screen has gone.
    if (!loaded) return;
    change({ isFirstLoading: false });
    // The look failed and nothing was known before: the standing and the record stay, so the next
    // look can still judge them.
    if (!loaded.result) return;

    const { isMember } = loaded.result;
    // A member with a record left has joined since the request, hence a newcomer. Later looks find
    // no record but don't take the mark back.
    if (isMember) change({ isMirelEnrolled: true, ...(enrollment && { isMirelNewComer: true }) });
    else if (enrollment) change({ isMirelEnrollmentPending: enrollment.isPending });
    // The record stays only while a request is pending without an account. It goes once the
    // account is there, or when the request has run out, and only the latter is reported.
    if (!enrollment || (enrollment.isPending && !isMember)) return;
    await deleteMirelEnrollmentData(msisdn);
    if (!isMember) onErrorEnrollingCallback?.();
  };
  // The effect follows the number alone, yet calls the refresh of the latest render.
  const look = useEffectEvent(onRefreshData);
  useEffect(() => {
    if (msisdn) void look();
  }, [msisdn]);

  useLoadingCallbacks(status === RequestStatusEnum.InProgress || state.isJoining, {
    onLoadingStart,
    onLoadingDone,
  });

  // isJoining only serves the loading callbacks and the guard below, so it isn't handed to the
  // page.
  const { isJoining: _, ...standing } = state;
  return {
    ...standing,
    hasMountError: status === RequestStatusEnum.Error,
    mirelPointsData: membership?.details,
    mirelCarouselData: content.result,
    onRefreshData,
    async onJoinMirelLoyalty({ onErrorCallback }: { onErrorCallback: () => void }) {
      // The live state also stops a second press that comes before the next render.
      if (getState().isJoining) return;
      change({ isJoining: true });
      const hasJoined = await join(msisdn, language);
      // Saved before the pending mark is shown, so a refresh from then on finds the record and can
      // tell when the request has run out.
      if (hasJoined) await saveMirelEnrollmentData(msisdn);
      change({ isJoining: false, ...(hasJoined && { isMirelEnrollmentPending: true }) });
      if (!hasJoined) onErrorCallback();
    },
  };
}
