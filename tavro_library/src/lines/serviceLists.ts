import type {
  ManagementServiceListItemType,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';

/** The call-control list that a line has now. */
export interface ServiceManagementData {
  /** Nothing while it has none. */
  id?: ServiceManagementTabEnum;
  /** By their ISO codes. */
  countries: string[];
  numbers: string[];
  /** The call control on the line. */
  offerInstanceId?: string;
  /** As the server gave it. */
  initialListType?: string;
}

/** A number or a country on a list. */
export interface ServiceListItem {
  /** The number, or the country's ISO code. */
  id: string;
  value: string;
  /** The calling code of a country. */
  description?: string;
  type: ManagementServiceListItemType;
}
