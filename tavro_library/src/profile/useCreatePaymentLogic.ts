/*
 * Saves a card in two steps: `tokenize` obtains the gateway's answer, and `register` builds a
 * payment method from it and creates that on the account. On the web view path the two are joined
 * by a promise whose `end` is kept in the `gateway` state: `submitCardDetails` waits for it until
 * the screen calls `saveCardToken`. A step that yields nothing is raised as an error, so the
 * status of the one request covers both steps and drives the loading callbacks and `hasError`.
 */
import { useState } from 'react';
import type { CardDetails } from '../checkout/payments/gatewayFields';
import {
  buildSaveCardForm,
  isCardTaken,
  parseReturnUrlParams,
  type PayfortResponse,
  requestSaveCardToken,
} from '../checkout/payments/gatewayPages';
import { buildSavedCardPaymentMethod } from '../checkout/payments/savedCardRecords';
import { createPaymentMethod, fetchSavedPaymentMethods } from '../foundation/calls/paymentMethods';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import { useLoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { createOnce } from '../foundation/requests/createOnce';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { ManagePaymentOptionsId } from '../foundation/values/payments';
import { createPaymentOption } from './cardOptions';

export interface CreatePaymentParams {
  language: string;
  translator: Translate;
  /** The card is saved, and the screen still there. */
  onSuccessCallback?: () => void;
}

/**
 * The card travels with the answer because `register` needs both to build the payment method.
 */
interface TokenizedCard {
  answer: PayfortResponse;
  card: CardDetails;
}

const { NOTIFY_ME, DEFAULT } = ManagePaymentOptionsId;

/**
 * Saves a new card to the account. Either the back end takes it to the gateway, or a hidden web view
 * does, with the page `payfortHtml`, and hands the gateway's answer to `saveCardToken`.
 */
export function useCreatePaymentLogic({
  language,
  translator,
  onSuccessCallback,
}: CreatePaymentParams) {
  const { session } = useSession();
  const {
    enableSaveNewCreditCardThroughApim: goesThroughBackEnd,
    enableAllServicePayfortAccessCodesEqual: areCodesEqual,
  } = useFeatureTogglesContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { status, run, reset } = useRequest<boolean>();
  const [active, setActive] = useState<readonly ManagePaymentOptionsId[]>([DEFAULT]);
  // Set while the web view has the card: the page to show, and the function that settles the
  // promise `tokenize` is waiting on.
  const [gateway, setGateway] = useState<{ html: string; end: (card?: TokenizedCard) => void }>();
  const oneAtATime = useOneAtATime();
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, {
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });

  // The order is fixed by this list, not by the order in which the options were switched on.
  const options = [NOTIFY_ME, DEFAULT].map((id) =>
    createPaymentOption(id, active.includes(id), translator),
  );

  const tokenize = async (card: CardDetails): Promise<TokenizedCard | undefined> => {
    // This promise has no reject path: it settles only through `saveCardToken`, which also reports
    // failure, as undefined.
    if (!goesThroughBackEnd)
      return new Promise((end) =>
        setGateway({ html: buildSaveCardForm(card, language, areCodesEqual), end }),
      );
    const page = await requireAnswer(requestSaveCardToken(card, language, areCodesEqual));
    const answer = parseReturnUrlParams(page);
    // An answer that can't be parsed and one that refuses the card both end as undefined, which
    // the caller raises.
    return answer && isCardTaken(answer) ? { answer, card } : undefined;
  };

  const register = async ({ answer, card }: TokenizedCard) => {
    const method = buildSavedCardPaymentMethod(answer, options, session, card);
    // The gateway gives the same card another token for each try.
    const { token: _, ...printed } = method.details;
    // The id is made from the details without the token, so trying the same card with the same
    // details again gives the same id. With the token in it, each try would look like a new card.
    const { outcome } = await createOnce({
      id: `card/new/${session.accountId}/${JSON.stringify(printed)}`,
      send: () => createPaymentMethod(method),
      list: async () => (await requireAnswer(fetchSavedPaymentMethods(session.accountId))) ?? [],
      // A saved card counts as this one when the last four digits and the expiration date agree,
      // so a number ending in 1234 matches another ending in 1234 whatever stands before. A record
      // without details never matches.
      isAlike: ({ details }) =>
        details?.cardNumber?.slice(-4) === printed.cardNumber.slice(-4) &&
        details.expirationDate === printed.expirationDate,
    });
    // Any other outcome is raised rather than returned as false, so that the request ends in the
    // error status.
    return outcome === 'done' || raise();
  };

  return {
    /** What the new card is to be used for. */
    options,
    onToggleClick: (option: ManagePaymentOptionsId) =>
      setActive((before) =>
        before.includes(option) ? before.filter((id) => id !== option) : [...before, option],
      ),
    payfortHtml: gateway?.html,
    hasError: status === RequestStatusEnum.Error,
    /** Lets the card be sent again. */
    reload: reset,

    async submitCardDetails(card: CardDetails) {
      await oneAtATime(() =>
        run(
          async () => register((await tokenize(card)) ?? raise()),
          (isSaved) => isSaved && onSuccessCallback?.(),
        ),
      );
    },

    /** What the gateway has said, if anything, of the card that was submitted. */
    saveCardToken(answer?: PayfortResponse, card?: CardDetails, errorCode?: string) {
      // The page is taken down first, then the waiting `tokenize` is released. An error code
      // outweighs an answer that came with it, and a call with no card waiting settles nothing.
      setGateway(undefined);
      gateway?.end(answer && card && !errorCode ? { answer, card } : undefined);
    },
  };
}
