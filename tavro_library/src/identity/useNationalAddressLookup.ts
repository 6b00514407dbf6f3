/*
 * Looks up a customer's registered address as soon as the form has a known document, an id number
 * and a complete birth date, and hands the result to the form. The number and the birth date are
 * joined into one text, and a change of that text starts a lookup or drops a running one. The
 * nationalities load separately, with a status of their own.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { buildDayMonthYearPattern, defaultTypeIdentifiers } from '../checkout/identityRules';
import { fetchNationalAddress, type NationalAddress } from '../foundation/calls/customerManagement';
import { fetchNationalities } from '../foundation/calls/deliveryContent';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { SelfActivationFieldsEnum as Field } from '../foundation/values/activation';
import { mapNationalityOptions } from './nationalities';

/**
 * A number 0 stays '0'; null and undefined take the fallback.
 */
const toText = (value?: string | number) => String(value ?? '');

const mapAddress = (address: NationalAddress) => ({
  [Field.ADDITIONAL_NUMBER]: toText(address.additionalNumber),
  [Field.BUILDING_NUMBER]: toText(address.buildingNumber),
  [Field.CITY]: toText(address.city),
  [Field.ZIP_CODE]: toText(address.postCode),
  [Field.DISTRICT]: toText(address.district),
  [Field.STREET_NAME]: toText(address.streetName),
});

export type NationalAddressValues = ReturnType<typeof mapAddress>;

/** Fills in the registered address of a customer, and brings the nationalities to choose from. */
export function useNationalAddressLookup({
  language,
  selectedIdType,
  idNumber,
  birthdate,
  handleAddressValues,
  areAddressValuesValid,
}: {
  language: string;
  selectedIdType: string;
  idNumber: string;
  /** Day, month and year. */
  birthdate: string;
  handleAddressValues?: (values: NationalAddressValues) => void;
  /** The form has what an address is looked up with. */
  areAddressValuesValid: boolean;
}) {
  const countries = useSelectionLoad(language, async () =>
    mapNationalityOptions(await requireAnswer(fetchNationalities(language))),
  );
  const { run, reset, status } = useRequest<NationalAddressValues>();
  // Outlives renders without causing any, and is kept after a failed lookup too, so the same
  // person isn't asked for again by itself.
  const lastPerson = useRef<string>(undefined);

  const document = Object.values(defaultTypeIdentifiers).find(({ id }) => id === selectedIdType);
  const canLookUp = areAddressValuesValid && document && buildDayMonthYearPattern().test(birthdate);
  // A text rather than an object, because the effect below compares it by value: an equal text on
  // the next render starts nothing.
  const person = canLookUp ? [idNumber, birthdate].join(' ') : undefined;

  // Reads the values of the latest render, so the effect needs to depend on the person alone.
  const lookUp = useEffectEvent(() => {
    if (person === lastPerson.current) return;
    if (!person || !document) {
      // The address of somebody whose number has changed meanwhile isn't wanted any more.
      if (status === RequestStatusEnum.InProgress) {
        // Forgetting the person lets the same details start a new lookup when they come back.
        // After a finished lookup they are remembered instead, so retyping them doesn't write over
        // the form.
        reset();
        lastPerson.current = undefined;
      }
      return;
    }
    lastPerson.current = person;
    const load = async () => {
      // Dashes replace the slashes of the birth date: '05/11/1990' is sent as '05-11-1990'.
      // Languages other than 'ar' are asked for as 'E'.
      const { address } = await requireAnswer(
        fetchNationalAddress({
          id: idNumber,
          idType: document.addressDetailsId,
          birthDate: birthdate.replaceAll('/', '-'),
          language: language === 'ar' ? 'A' : 'E',
        }),
      );
      // The first address counts. An empty list goes to raise() instead of filling the form with
      // blanks.
      return mapAddress(address[0] ?? raise());
    };
    void run(load, (values) => values && handleAddressValues?.(values));
  });
  useEffect(() => lookUp(), [person]);

  return {
    status: { countries: countries.status, nationalAddress: status },
    nationalities: countries.result ?? [],
    fetchCountries: countries.reload,
  };
}
