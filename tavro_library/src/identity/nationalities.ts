import type { NationalityContent } from '../foundation/calls/deliveryContent';

export interface NationalityOption {
  id: string;
  name: string;
  line?: string;
  isoCode?: string;
}

/** Nationalities to choose from, in the server's order. */
export const mapNationalityOptions = (
  nationalities: readonly NationalityContent[] = [],
): NationalityOption[] =>
  nationalities.map(({ isoNumber, title, line, isoCode }) => ({
    id: isoNumber,
    name: title,
    line,
    isoCode,
  }));
