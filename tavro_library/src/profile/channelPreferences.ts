import type { ContactPreference, CustomerContact } from '../foundation/calls/customerManagement';

/** A channel in the customer's order. */
export interface ContactMediumPreference extends ContactPreference {
  enabled: boolean;
  priority: number;
  /** Something is registered for it. */
  isConnected: boolean;
  title?: string;
}

/** By which channels, and in which order, a customer wants to be written to. */
export interface CommunicationPreferencesRecord extends Pick<
  CustomerContact,
  'id' | 'customerId' | 'firstName' | 'lastName' | 'contactType'
> {
  characteristic?: NonNullable<CustomerContact['contactMedium']>['characteristic'];
  preferences: ContactMediumPreference[];
}

export function mapCommunicationPreferences({
  id,
  customerId,
  firstName,
  lastName,
  contactType,
  contactMedium: { characteristic, preferences = [] } = {},
}: CustomerContact): CommunicationPreferencesRecord {
  return {
    id,
    customerId,
    firstName,
    lastName,
    contactType,
    characteristic,
    preferences: preferences
      .map((preference) => ({
        ...preference,
        enabled: preference.enabled ?? false,
        priority: preference.priority ?? Infinity,
        isConnected: preference.isConnected ?? Boolean(preference.identifier),
      }))
      .sort((one, other) => one.priority - other.priority),
  };
}

/** The contact with the channels as they are now, so that no later change of it brings back the old ones. */
export const takeCommunicationPreferences = (
  contact: CustomerContact,
  { preferences }: CommunicationPreferencesRecord,
): CustomerContact => ({
  ...contact,
  contactMedium: {
    ...contact.contactMedium,
    preferences: preferences.map(({ title, identifier, ...preference }) => ({
      ...preference,
      ...(preference.isConnected && identifier && { identifier }),
    })),
  },
});
