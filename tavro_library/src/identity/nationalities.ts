import type { NationalityContent } from '../foundation/calls/deliveryContent';

export interface NationalityOption {
  id: string;
  name: string;
  line?: string;
  isoCode?: string;
}

/** Nationalities to choose from, in the server's order. Nobody finds one that has no name. */
export const mapNationalityOptions = (
  nationalities: readonly NationalityContent[] = [],
): NationalityOption[] =>
  nationalities.flatMap(({ isoNumber, title, line, isoCode }) =>
    title ? [{ id: isoNumber, name: title, line, isoCode }] : [],
  );
