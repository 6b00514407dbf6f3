import type { DeliveryCity } from '../catalogue/stock';
import type { ProfileAddressItem } from '../delivery/savedAddresses';
import type {
  ProfileCategoriesEnum,
  ProfileCategoryContentTypeEnum,
} from '../foundation/values/profile';
import type { CommunicationPreferencesRecord } from './channelPreferences';

/** One entry of a tab of the profile. */
export interface ProfileCategoryContent {
  /** Of what is stored, or the name of the detail. */
  id: string;
  isEditable: boolean;
  /** A key of a text; an address has its own name. */
  title?: string;
  /** A value as it is shown; of a document the key of a text. */
  text: string;
  type: ProfileCategoryContentTypeEnum;
  /** What the entry opens: a document's id, a contract in Base64 or an activation code. */
  data?: string;
  isDocument?: boolean;
  isActivationCode?: boolean;
  isInvoice?: boolean;
  /** When a document was made. */
  date?: string;
}

/** A stored address as the profile shows it; "default" marks the preferred one. */
export type ProfileAddress = ProfileCategoryContent & ProfileAddressItem;

/** A tab of the profile. */
export interface ProfileCategory {
  id: ProfileCategoriesEnum;
  /** A key of a text. */
  title: string;
  isSelected: boolean;
  content?: ProfileCategoryContent[];
  addresses?: ProfileAddress[];
  /** Where an address can be. */
  cities?: DeliveryCity[];
  communicationPreferences?: CommunicationPreferencesRecord;
}

/** What is entered for an address. */
export interface ProfileAddressForm {
  title?: string;
  street?: string;
  city?: string;
  district?: string;
  postalCode?: string;
  country?: string;
  /** Absent when no place was picked on the map. */
  lat?: number;
  lng?: number;
  locationId?: string;
  cityCode?: string;
  /** Absent leaves it as it is. */
  preferred?: boolean;
}
