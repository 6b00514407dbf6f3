import { OrderSearchFieldEnum } from '../values/internal/orders';

/** The field by which the order search looks for a status. */
export const ORDER_BY_STATUS_SEARCH = OrderSearchFieldEnum.ORDER_STATUS;

/** Fields of a ticket's title block. */
export enum CaseTicketFieldsEnum {
  MSISDN = 'msisdn',
  ALTERNATE_PHONE_NUMBER = 'alternatePhoneNumber',
  SOURCE = 'source',
  FIRSTCONTACT = 'firstContact',
}

export const ticketTitleFields = (withAlternateNumber: boolean) =>
  Object.values(CaseTicketFieldsEnum).filter(
    (field) => withAlternateNumber || field !== CaseTicketFieldsEnum.ALTERNATE_PHONE_NUMBER,
  );

/** Fields of the form that adds money to a customer's wallet or takes some from it. */
export enum CreditAccountFieldsEnum {
  CREDIT_TYPE = 'creditType',
  CONTACT_NAME = 'contactName',
  CREDIT_VALUE = 'creditValue',
  CREDIT_REASON = 'creditReason',
  COMMENT = 'comment',
}

export const getCreditAccountFormValues = () => Object.values(CreditAccountFieldsEnum);
