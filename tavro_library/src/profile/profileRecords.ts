import type { DeliveryCity } from '../checkout/checkoutSteps';
import type { ProfileAddressItem } from '../delivery/savedAddresses';
import type {
  ProfileCategoriesEnum,
  ProfileCategoryContentTypeEnum,
} from '../foundation/values/profile';

/** One entry of a tab of the profile. */
export interface ProfileCategoryContent {
  /** Of what is stored, or the name of the detail. */
  id: string;
  isEditable: boolean;
  /** A key of a text; an address has its own name. */
  title?: string;
  text: string;
  type: ProfileCategoryContentTypeEnum;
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
