export enum TicketTypesEnum {
  SPAM_COMPLAINT = 'spamComplaint',
  CASE = 'case',
  CASE_COMPLAINT = 'caseComplaint',
}

/** The "@type" of a ticket's categories. */
export enum TicketRelatedEntityCategoryEnum {
  CATEGORY_4 = 'Category_4',
  CATEGORY_3 = 'Category_3',
  CATEGORY_2 = 'Category_2',
  CATEGORY_1 = 'Category_1',
}

/** Fields of a ticket whose choices come from the reference data. */
export enum TicketRefDataEnum {
  STATUS_DATA = 'status',
  PRIORITY_DATA = 'priority',
  CASE_QUEUE_DATA = 'case_queue_c',
  CATEGORY_1_DATA = 'type',
  SOURCE_DATA = 'source',
  CASE_CREATOR = 'case_creator_c',
}

/** One choice of the reference data. */
export interface RefDataOption {
  readonly id: string;
  readonly label: string;
}

export interface RefDataState {
  readonly isLoading: boolean;
  readonly data: readonly RefDataOption[];
}

/** The fields read when the caller names none. */
export const ticketRefDataArray: readonly TicketRefDataEnum[] = Object.values(TicketRefDataEnum);

/** A list of choices before it is loaded. */
export const defaultRefDataState: RefDataState = { isLoading: true, data: [] };
