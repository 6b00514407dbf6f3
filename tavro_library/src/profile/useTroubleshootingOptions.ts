/*
 * Loads the choices of three dependent form fields from one reference-data call. The types follow
 * the chosen topic, the third level follows the type, and the sub-types follow a spam type that is
 * a call or an SMS. Each list is a selection load of its own, so changing one field leaves the
 * lists that don't depend on it alone.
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
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ShownTroubleshootingFieldsEnum as Field } from '../foundation/values/troubleshooting';
import { checkIsCall, checkIsSms, type TroubleshootingFormValues } from './ticketForm';

/** The choices that depend on what was chosen before. */
export function useTroubleshootingOptions({ topic, type, spamType }: TroubleshootingFormValues) {
  const { enableTroubleshootingSubType, isTvr4942Enabled } = useFeatureTogglesContext();
  const load = (query: TicketTripletQuery) =>
    requireAnswer(
      fetchTicketTripletRefData({
        ...query,
        language: isTvr4942Enabled ? getConfigs().language : undefined,
        hierarchy: false,
      }),
    );
  // With the toggle off or nothing chosen this is `undefined`, which selects nothing to load.
  const select = (value: string) => (enableTroubleshootingSubType && value) || undefined;

  const types = useSelectionLoad(select(topic), () =>
    load({
      value: topic,
      subType: 'Category_1',
      filterOut: { name: 'Category_2', value: 'Fraud' },
    }),
  );
  const thirdLevel = useSelectionLoad(select(type), () =>
    load({ value: type, subType: 'Category_2' }),
  );
  // One map for as long as the component lives; filling it causes no render.
  const [knownSubTypes] = useState(() => new Map<string, TicketReferenceData>());
  const subTypes = useSelectionLoad(
    select(checkIsCall(spamType) || checkIsSms(spamType) ? spamType : ''),
    async () => {
      // Going from one spam type to another and back takes the kept answer. A load that throws
      // never reaches `set`, so a failure isn't kept.
      const found =
        knownSubTypes.get(spamType) ?? (await load({ value: spamType, subType: 'Category_3' }));
      knownSubTypes.set(spamType, found);
      return found;
    },
  );
  return { [Field.TYPE]: types, [Field.CATEGORY_3]: thirdLevel, [Field.SPAM_SUB_TYPE]: subTypes };
}
