/*
 * Looks up the subdivisions of a ticket category and serves them in two ways: as render state for
 * whoever shows the latest search, and as a promise for whoever asked. Both rest on one and the
 * same request.
 */
import { useState } from 'react';
import {
  fetchTicketTripletRefData,
  type TicketReferenceData,
  type TicketTripletQuery,
} from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';

/**
 * The data can be reached only after a check for Success, so a caller has to deal with the failure
 * first.
 */
export type TicketTripletDetails =
  | { status: RequestStatusEnum.Success; data: TicketReferenceData }
  | { status: RequestStatusEnum.Error };

/**
 * One object for the whole module, so data keeps its identity between renders while there is
 * nothing to show.
 */
const NOTHING: TicketReferenceData = { relatedEntity: [] };

/** What the categories of tickets divide into, asked for one at a time. */
export function useTicketTripletDetails() {
  const { isTvr4942Enabled } = useFeatureTogglesContext();
  const { status, result, run } = useRequest<TicketReferenceData>();
  const [searchingCategory, setSearchingCategory] = useState<string>();
  const isLoading = status === RequestStatusEnum.InProgress;

  return {
    status,
    categoriesData: {
      isLoading,
      data: (!isLoading && result) || NOTHING,
      searchingCategory,
    },

    /** Answers whoever has asked, also when somebody has asked for something else since. */
    async getTripletDetails({
      value,
      subType,
      filterOut,
      hierarchy = false,
    }: Pick<
      TicketTripletQuery,
      'value' | 'subType' | 'filterOut' | 'hierarchy'
    >): Promise<TicketTripletDetails> {
      // Keeps which subType was asked for last. It stays set after the answer has come.
      setSearchingCategory(subType);
      const language = isTvr4942Enabled ? getConfigs().language : undefined;
      // The request is started here once, and its promise is used twice: by run for the render
      // state and below for the caller.
      const answer = requireAnswer(
        fetchTicketTripletRefData({ value, subType, filterOut, hierarchy, language }),
      );
      await run(() => answer);
      // The outcome is taken from the caller's own promise, not from the shared result, which may
      // belong to a later question. A rejection becomes an Error status, so the caller needs no
      // catch.
      return answer.then(
        (data) => ({ status: RequestStatusEnum.Success, data }),
        () => ({ status: RequestStatusEnum.Error }),
      );
    },
  };
}
