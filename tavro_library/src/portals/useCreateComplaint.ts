/*
 * Holds the state behind a complaint form whose fields depend on a chosen type and subtype. A
 * single load brings the tree of types; choosing a type maps its children into `secondLayer`, and
 * choosing a subtype from those decides which extra fields, options and validation apply.
 * Submitting builds the ticket from the page's values and files it, with the outcome kept in
 * `creation`. The layers and the outcome are keyed by id number and service number together, so
 * they belong to one person and line.
 */
import {
  fetchTicketTripletRefData,
  type TicketReferenceEntry,
} from '../foundation/calls/troubleTicket';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { IN_PROGRESS, type RequestState, WAITING } from '../foundation/requests/requestState';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useOwnedState } from '../foundation/useOwned';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { CreateComplaintFieldsEnum } from '../foundation/values/complaints';
import { complaintFieldIdFromPath, getSubTypeFields } from './complaintFields';
import {
  type ComplaintFormValues,
  type ComplaintSubTypeOption,
  type ComplaintTypeOption,
  CREATE_COMPLAINT_INITIAL_VALUES,
  createComplaintFormHelper,
  createComplaintValidationSchema,
  mapComplaintLayers,
} from './complaintForm';
import { buildComplaintTicket } from './complaintTicket';
import { fileComplaint } from './fileComplaint';

const REGULATOR = 'CITC';
/**
 * Both the key of the load and the value by which the top entry is found in the answer; everything
 * offered as a type hangs below that entry.
 */
const FIRST_LEVEL = 'CITC L1';

/** Who complains, and about which line. */
export interface ComplaintLocationFields {
  idNumber: string;
  idType: string;
  serviceNumber: string;
  sessionId: string;
}

export interface ComplaintDropdownOption {
  id: string;
  name: string;
}

/** By field. The page copies the codes of the chosen kind and subkind into its values. */
export interface ComplaintDropdownOptions {
  /**
   * These two always exist; further keys appear only for fields of the chosen subtype that have a
   * fixed set of values.
   */
  [CreateComplaintFieldsEnum.COMPLAINT_TYPE]: ComplaintTypeOption[];
  [CreateComplaintFieldsEnum.COMPLAINT_SUB_TYPE]: ComplaintSubTypeOption[];
  [field: string]: ComplaintDropdownOption[] | undefined;
}

/**
 * The entry's value serves as the id by which a subtype is found again later. An empty label falls
 * back to it as well, because `||` is used. The mandatory and optional fields come from
 * `getSubTypeFields`, looked up by the same value.
 */
function mapSubType({
  value = '',
  label,
  subAreaCode,
}: TicketReferenceEntry): ComplaintSubTypeOption {
  const fields = getSubTypeFields(value, getConfigs().translate);
  return { id: value, name: label || value, subAreaCode, ...fields };
}

/** The form for a complaint to the regulator. The page keeps what is typed. */
export function useCreateComplaint({
  locationFields,
  language,
  ...callbacks
}: LoadingCallbacks & {
  locationFields: ComplaintLocationFields;
  /** In which the complaint is written. */
  language: string;
}) {
  const { isTvr4942Enabled, enableAlternativeContactCaseCreation } = useFeatureTogglesContext();
  const { idNumber, idType, serviceNumber, sessionId } = locationFields;
  const owner = `${idNumber}/${serviceNumber}`;
  const [secondLayer, setSecondLayer] = useOwnedState<ComplaintSubTypeOption[]>(() => [], owner);
  const [currentSecondLayer, setCurrentSecondLayer] = useOwnedState<
    ComplaintSubTypeOption | undefined
  >(() => undefined, owner);
  const [creation, setCreation] = useOwnedState<RequestState>(() => WAITING, owner);
  const oneAtATime = useOneAtATime(owner);
  const hierarchy = useSelectionLoad(FIRST_LEVEL, async () => {
    // With the toggle on, the texts are asked for in the configured language, not in the
    // `language` argument, which is for the ticket.
    const { relatedEntity } = await requireAnswer(
      fetchTicketTripletRefData({
        filter: REGULATOR,
        language: isTvr4942Enabled ? getConfigs().language : undefined,
      }),
    );
    // Without that entry there is nothing to choose from, so the load fails and `tryAgain` can
    // repeat it.
    return relatedEntity?.find(({ value }) => value === FIRST_LEVEL) ?? raise();
  });
  const hasCreationFailed = creation.status === RequestStatusEnum.Error;
  // Compared by identity, so a running submission has to be stored as the `IN_PROGRESS` constant
  // itself; a copy with the same status wouldn't show as loading.
  useLoadingCallbacks(hierarchy.isLoading || creation === IN_PROGRESS, callbacks);

  const variableFields = [
    ...(currentSecondLayer?.mandatoryFields ?? []),
    ...(currentSecondLayer?.optionalFields ?? []),
  ];
  // Fields without allowed values get no entry, so the page can tell free text from a list. An
  // allowed value 'A' with an empty label becomes id 'A', name 'A'. The variable fields are spread
  // last and would replace a fixed entry under the same id.
  const dropdownOptions: ComplaintDropdownOptions = {
    [CreateComplaintFieldsEnum.COMPLAINT_TYPE]: mapComplaintLayers(
      hierarchy.result,
      isTvr4942Enabled,
    ).firstLayer,
    [CreateComplaintFieldsEnum.COMPLAINT_SUB_TYPE]: secondLayer,
    ...Object.fromEntries(
      variableFields.flatMap(({ path, allowedValues }) =>
        allowedValues?.length
          ? [
              [
                complaintFieldIdFromPath(path),
                allowedValues.map(({ value, label }) => ({ id: value, name: label || value })),
              ],
            ]
          : [],
      ),
    ),
  };

  return {
    dropdownOptions,
    currentSecondLayer,
    hasError:
      hasCreationFailed ||
      hierarchy.hasFailed ||
      [idNumber, idType, serviceNumber, sessionId].some((field) => !field),
    /** Whether the complaint is filed can't be told yet: sending it again finds out. */
    isUnclear: creation.isUnclear === true,
    /** Only where more is known than that something has failed. */
    errorMessage: creation.error?.errorMessage,
    // After a failed submission this only clears the error; sending is left to the next
    // `submitComplaint`. The tree is reloaded only when no such failure stands in front of it.
    tryAgain() {
      if (hasCreationFailed) setCreation(WAITING);
      else if (hierarchy.hasFailed) hierarchy.reload();
    },

    /** What was chosen below it stays until something else is. */
    onChangeComplaintType(type: string) {
      // A type that isn't in the tree, or has no children, leaves an empty list of subtypes.
      const chosen = hierarchy.result?.relatedEntity?.find(({ value }) => value === type);
      setSecondLayer((chosen?.relatedEntity ?? []).map(mapSubType));
    },
    // Searches the subtypes of the last render, so the type has to be set first. No subtype, or
    // one that isn't listed, clears the choice and with it the extra fields.
    onChangeComplaintSubType: (subType?: string) =>
      setCurrentSecondLayer(subType ? secondLayer.find(({ id }) => id === subType) : undefined),

    getInitialValues: () => CREATE_COMPLAINT_INITIAL_VALUES(locationFields, currentSecondLayer),
    createComplaintFormHelper: (values: ComplaintFormValues) =>
      createComplaintFormHelper(values, currentSecondLayer, enableAlternativeContactCaseCreation),
    createComplaintValidationSchema: (values: ComplaintFormValues) =>
      createComplaintValidationSchema(values, currentSecondLayer),

    async submitComplaint(values: ComplaintFormValues, onCreated: (caseNumber: string) => void) {
      // Built before waiting for a turn, so the ticket holds the values and subtype as they were
      // at the press.
      const ticket = buildComplaintTicket(
        values,
        language,
        currentSecondLayer,
        enableAlternativeContactCaseCreation,
      );
      await oneAtATime(async (isNewest) => {
        setCreation(IN_PROGRESS);
        // The id is split off, and the rest is the request state that the page shows, whether
        // filing succeeded or not.
        const { id, ...filed } = await fileComplaint(values, ticket);
        setCreation(filed);
        // The state above is set in any case, but the page hears of a case number only if there is
        // one and no newer submission has taken over.
        if (id && isNewest()) onCreated(id);
      });
    },
  };
}
