/*
 * Checks how tickets from the back end become table rows and editable details, and how the hooks
 * that load their choices behave when calls fail or overlap. The first test loads the dropdown
 * values through their hook and passes them to the two mapping functions; the second asks for
 * dependent categories twice at once and then lets a call fail.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { mapTicketListItem, mapTroubleTicketDetails } from './ticketRecords';
import { useTicketDropdownValues } from './useTicketDropdownValues';
import { useTicketTripletDetails } from './useTicketTripletDetails';

const backEnd = startBackEnd(startSandbox);

/**
 * Made to reach the special cases: tags in the description, a priority without a label, an empty
 * party before the real one, and a single note, so that feedback has none.
 */
const TICKET = {
  id: 'TT-1',
  description: '<p>No <b>network</b></p>',
  status: 'open',
  priority: 'P9',
  relatedEntity: [
    { name: 'Category_1', value: 'Complaint' },
    { name: 'Category_2', value: 'Network' },
  ],
  note: [{ '@type': 'resolution', text: 'Mended' }],
  relatedParty: [{}, { phoneNumber: '966500000001', username: 'care' }],
};

test('tickets are shown by the labels of their codes, all of which are there or none', async () => {
  // Only one of the lists fails, yet the whole hook reports an error and dropdownsLoading stays
  // true.
  await backEnd.tell('faults', { path: 'field=source', status: 500, times: 1 });
  const failed = await renderHook(useTicketDropdownValues, {});
  await failed.until(({ status }) => status === RequestStatusEnum.Error);
  expect(failed.result().dropdownsLoading).toBe(true);

  const { result, until } = await renderHook(useTicketDropdownValues, {});
  await until(({ status }) => status === RequestStatusEnum.Success);
  const { dropdownValues, dropdownsLoading } = result();
  expect(dropdownsLoading).toBe(false);
  expect(mapTicketListItem(TICKET, dropdownValues)).toMatchObject({
    description: 'No network',
    status: 'Open',
    priority: 'P9',
    msisdn: '966500000001',
    account: '',
    caseCreator: 'Customer care',
    category1: 'Complaint',
    category2: 'Network',
  });
  // The same ticket keeps its code "open" here, where the row above has the label "Open"; only the
  // creator is turned into a name.
  expect(mapTroubleTicketDetails(TICKET, dropdownValues)).toMatchObject({
    status: 'open',
    resolution: 'Mended',
    feedback: '',
    caseCreator: 'Customer care',
  });
  const bare = { id: 'TT-2' };
  expect(mapTicketListItem(bare, dropdownValues)).toMatchObject({ description: '--', msisdn: '' });
  expect(mapTroubleTicketDetails(bare, dropdownValues).caseCreator).toBe('');
});

test('whoever asks for categories gets theirs, whatever is asked for next', async () => {
  const { result } = await renderHook(useTicketTripletDetails, undefined, ({ children }) => (
    <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr4942Enabled: true }}>
      {children}
    </FeatureTogglesContext>
  ));
  const ask = (value: string) =>
    result().getTripletDetails({
      value,
      subType: 'Category_1',
      filterOut: { name: 'Category_2', value: 'Fraud' },
    });
  const [complaint, request] = await act(() => Promise.all([ask('Complaint'), ask('Request')]));
  // The empty object matches an entry of any content, but the length counts: exactly two entries
  // must be left.
  expect(complaint).toMatchObject({ data: { relatedEntity: [{ value: 'Network' }, {}] } });
  // Each caller gets its own answer, while the shared categoriesData holds that of the last
  // request.
  expect(request).toMatchObject({ data: result().categoriesData.data });
  await backEnd.tell('faults', { path: 'referenceData', status: 500, times: 1 });
  expect(await act(() => ask('Request'))).toEqual({ status: RequestStatusEnum.Error });
  // After a failure the earlier categories are gone, so none are offered that belong to another
  // choice.
  expect(result().categoriesData.data).toEqual({ relatedEntity: [] });
});
