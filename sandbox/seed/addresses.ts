import type { Address } from '../records/people';

const COUNTRY = 'Saudi Arabia';

export const addresses: Address[] = [
  {
    id: 'ADR-1001',
    ssoId: 'sso-0001',
    preferred: false,
    characteristic: {
      description: 'Home',
      street1: '2841 King Fahd Road',
      city: 'Riyadh',
      postCode: '12211',
      stateOrProvince: 'Al Olaya',
      country: COUNTRY,
      latitude: '24.7117',
      longitude: '46.6744',
      locationId: 'LOC-RUH',
      cityCode: 'RUH',
    },
  },
  {
    id: 'ADR-1002',
    ssoId: 'sso-0001',
    preferred: true,
    characteristic: {
      description: 'Office',
      street1: '7310 Palestine Street',
      city: 'Jeddah',
      postCode: '23411',
      stateOrProvince: 'Al Hamra',
      country: COUNTRY,
      latitude: '21.5222',
      longitude: '39.1772',
      locationId: 'LOC-JED',
      cityCode: 'JED',
    },
  },
  // Stored before addresses had a place on the map, in a town where nothing is delivered.
  {
    id: 'ADR-1003',
    ssoId: 'sso-0002',
    preferred: true,
    characteristic: {
      description: 'Parents',
      street1: '118 Airport Road',
      city: 'Tabuk',
      postCode: '47311',
      stateOrProvince: 'Al Rawdah',
      country: COUNTRY,
    },
  },
  // The app knows the address that the state has registered by this name.
  ...['sso-0001', 'sso-0003'].map((ssoId) => ({
    id: `ADR-NAT-${ssoId.slice(-4)}`,
    ssoId,
    preferred: false,
    characteristic: {
      description: 'National Address',
      street1: '2841 King Fahd Road',
      city: 'Riyadh',
      postCode: '12211',
      stateOrProvince: 'Al Olaya',
      country: COUNTRY,
    },
  })),
];

/** Where the state has registered everybody whom the sandbox knows. */
export const registeredHome = (language: 'en' | 'ar') => ({
  buildingNumber: 2841,
  additionalNumber: 7153,
  postCode: 12211,
  ...{
    en: { streetName: 'King Fahd Road', district: 'Al Olaya', city: 'Riyadh' },
    ar: { streetName: 'طريق الملك فهد', district: 'العليا', city: 'الرياض' },
  }[language],
});
