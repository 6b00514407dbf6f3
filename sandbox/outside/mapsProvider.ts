/*
 * Answers geocoding, place details and autocomplete in the form of a maps web service, all from
 * the list of towns. The list is flattened once into `places`, whose ids link the services:
 * autocomplete hands them out and details turns them back into a point. Geocoding takes a point or
 * a text with a town's name and builds the address from the nearest known town and street. The
 * `language` of the query picks the names in an answer, while searches look through all of a
 * name's languages.
 */
import { Hono, type Context } from 'hono';
import type { Street, Town, Translated } from '../records/shop';
import { towns } from '../seed/towns';

type Point = { lat: number; lng: number };

/** Something that can be searched for: a town, or a street in one. */
type Place = Point & { id: string; town: Town; street?: Street };

const SAUDI_ARABIA = { en: 'Saudi Arabia', ar: 'السعودية' };
/** How far around its middle a town reaches, in degrees. */
const TOWN_REACH = 0.4;

/**
 * Each town stands before its own streets, and autocomplete keeps this order, so a town's name
 * offers the town ahead of them. Street ids follow the position in the list and change if it is
 * reordered.
 */
const places: Place[] = towns.flatMap((town) => [
  { id: `place-${town.postalCode}`, lat: town.lat, lng: town.lng, town },
  ...town.streets.map((street, position) => ({
    id: `place-${town.postalCode}-${position + 1}`,
    lat: street.lat,
    lng: street.lng,
    town,
    street,
  })),
]);

/**
 * Plain degrees and not metres, the same measure as `TOWN_REACH`.
 */
const distance = (one: Point, other: Point) => Math.hypot(one.lat - other.lat, one.lng - other.lng);

/**
 * Gives undefined for an empty list, as for a town without streets.
 */
const findNearest = <T extends Point>(point: T | Point, candidates: readonly T[]) =>
  candidates.toSorted((one, other) => distance(point, one) - distance(point, other))[0];

/** Every point has a house of its own, so that the address follows the pin. */
const houseNumber = ({ lat, lng }: Point) =>
  String(1000 + (Math.abs(Math.round(lat * 1e4) * 31 + Math.round(lng * 1e4)) % 9000));

const isSpokenOf = (text: string, name: Translated) =>
  Object.values(name).some((each) => text.toLowerCase().includes(each.toLowerCase()));

const parsePoint = (text: string): Point | undefined => {
  // The whole text must be a pair without a space: `24.7,46.7` is a point, but `24.7, 46.7` is
  // searched as a name.
  const [, lat, lng] = /^(-?[\d.]+),(-?[\d.]+)$/.exec(text) ?? [];
  return lat && lng ? { lat: Number(lat), lng: Number(lng) } : undefined;
};

/** What an address leads to: a point to the house there, the name of a town to its middle. */
const geocode = (address: string): Place | undefined => {
  const point = parsePoint(address);
  if (!point) return places.find(({ town, street }) => !street && isSpokenOf(address, town.name));
  const town = findNearest(point, towns);
  // The nearest town may still be far away; beyond its reach a point has no address.
  if (!town || distance(point, town) > TOWN_REACH) return undefined;
  // The id is empty because this point isn't one of `places`, so details can't find it again.
  return { ...point, id: '', town, street: findNearest(point, town.streets) };
};

/** The maps provider's web services: places to search for, and addresses for points. */
export const mapsProvider = () => {
  const nameIn = (c: Context) => (name: Translated) =>
    name[c.req.query('language') === 'ar' ? 'ar' : 'en'];

  // Only a geocoded point on a street brings a house, and with it the postal code. Autocomplete
  // passes none and gets just the names.
  const describe = (c: Context, { town, street }: Place, house?: string) => {
    const name = nameIn(c);
    const comma = c.req.query('language') === 'ar' ? '، ' : ', ';
    return [
      street && [house, name(street.name)].filter(Boolean).join(' '),
      house ? `${name(town.name)} ${town.postalCode}` : name(town.name),
      name(town.country ?? SAUDI_ARABIA),
    ]
      .filter(Boolean)
      .join(comma);
  };

  const geocoded = (c: Context, place: Place) => {
    const name = nameIn(c);
    const { lat, lng, town, street } = place;
    // The point 24.7,46.7 gives 247000 * 31 + 467000 = 8124000, whose remainder by 9000 is 6000,
    // so house 7000. Numbers run from 1000 to 9999.
    const house = street && houseNumber(place);
    const components = {
      ...(street && { street_number: house, route: name(street.name) }),
      locality: name(town.name),
      administrative_area_level_1: name(town.province),
      country: name(town.country ?? SAUDI_ARABIA),
      ...(street && { postal_code: town.postalCode }),
    };
    return {
      address_components: Object.entries(components).map(([type, text]) => ({
        long_name: text,
        short_name: text,
        types: [type],
      })),
      formatted_address: describe(c, place, house),
      geometry: { location: { lat, lng } },
    };
  };

  return new Hono()
    .use('/maps/api/*', async (c, next) => {
      // This must stay ahead of the routes, since handlers run in the order they are added. The
      // refusal is a normal JSON answer whose `status` carries the error.
      if (c.req.query('key')) return next();
      return c.json({ status: 'REQUEST_DENIED', error_message: 'You must use an API key' });
    })

    .get('/maps/api/geocode/json', (c) => {
      const place = geocode(c.req.query('address') ?? '');
      return c.json(
        place
          ? { status: 'OK', results: [geocoded(c, place)] }
          : { status: 'ZERO_RESULTS', results: [] },
      );
    })

    .get('/maps/api/place/details/json', (c) => {
      const place = places.find(({ id }) => id === c.req.query('place_id'));
      if (!place) return c.json({ status: 'INVALID_REQUEST' });
      const { lat, lng } = place;
      return c.json({ status: 'OK', result: { geometry: { location: { lat, lng } } } });
    })

    .get('/maps/api/place/autocomplete/json', (c) => {
      const input = (c.req.query('input') ?? '').toLowerCase();
      // Streets are known without their houses.
      const words = input.split(/[\s,،]+/).filter((word) => !/^\d+$/.test(word));
      // Each word may stand anywhere in the names of street, town and country, in either language.
      // Input that is empty or only digits rules nothing out and gives the first five places.
      const predictions = places
        .filter(({ town, street }) => {
          const spokenOf = [street?.name, town.name, town.country ?? SAUDI_ARABIA];
          const names = spokenOf.flatMap((name) => Object.values(name ?? {}));
          const text = names.join(' ').toLowerCase();
          return words.every((word) => text.includes(word));
        })
        .slice(0, 5)
        .map((place) => ({
          id: place.id,
          place_id: place.id,
          description: describe(c, place),
        }));
      return c.json({ status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS', predictions });
    });
};
