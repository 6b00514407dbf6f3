/** Where a purchase is delivered to, and whom to ask for there. */
export interface DeliveryAddressRecord {
  /** Of a stored address. */
  id?: string;
  deliveryMethodId?: string;
  contactName?: string;
  phoneNumber?: string;
  emailAddress?: string;
  additionalInfo?: string;
  agentReferralCode?: string;
  address?: string;
  city?: string;
  cityCode?: string;
  locationId?: string;
  stateOrProvince?: string;
  postalCode?: string;
  country?: string;
  lat?: number;
  lng?: number;
}

export interface DeliveryInfo {
  addressDetails?: DeliveryAddressRecord;
}

/** The buyer's identity document and national address. */
export interface PersonalData {
  idNumberType?: string;
  idNumber?: string;
  nationality?: string;
  zipCode?: string;
  district?: string;
  streetName?: string;
  buildingNumber?: string;
  additionalNumber?: string;
  unitNumber?: string;
  city?: string;
  emailAddress?: string;
  region?: string;
}
