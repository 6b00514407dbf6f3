/*
 * Lists towns with their province, postal code, position and streets. Towns that are also delivery
 * cities take their name from that list by code, when the module loads, and the others write it
 * out. Road names that occur in more than one town are constants, while the position of the road
 * is given anew in each town.
 */
import type { Town, Translated } from '../records/shop';
import { cities } from './shop/cities';

/** The map says it as the list of delivery cities does, in both languages. */
const cityName = (code: string): Translated =>
  cities.find((city) => city.code === code)?.name ?? { en: code, ar: code };

/**
 * Stands in both RUH and AHB with different coordinates, so the name of a street doesn't identify
 * it without its town.
 */
const KING_FAHD_ROAD = { en: 'King Fahd Road', ar: 'طريق الملك فهد' };
const CORNICHE_ROAD = { en: 'Corniche Road', ar: 'طريق الكورنيش' };
const AIRPORT_ROAD = { en: 'Airport Road', ar: 'طريق المطار' };

/**
 * A code that the city list lacks doesn't fail: cityName gives back the code itself, so the town
 * would be called "RUH" in both languages. Only Manama sets country; for the other towns it is
 * undefined. Positions are decimal degrees, and a street has its own point near that of its town:
 * King Fahd Road is at 24.7117, 46.6744, and its town at 24.7136, 46.6753.
 */
export const towns: Town[] = [
  {
    name: cityName('RUH'),
    province: { en: 'Riyadh Province', ar: 'منطقة الرياض' },
    postalCode: '12211',
    lat: 24.7136,
    lng: 46.6753,
    streets: [
      { name: KING_FAHD_ROAD, lat: 24.7117, lng: 46.6744 },
      { name: { en: 'Olaya Street', ar: 'شارع العليا' }, lat: 24.6949, lng: 46.6853 },
      { name: { en: 'Station Road', ar: 'طريق المحطة' }, lat: 24.6511, lng: 46.7411 },
    ],
  },
  {
    name: cityName('JED'),
    province: { en: 'Makkah Province', ar: 'منطقة مكة المكرمة' },
    postalCode: '23411',
    lat: 21.5433,
    lng: 39.1728,
    streets: [
      { name: CORNICHE_ROAD, lat: 21.5966, lng: 39.1087 },
      { name: { en: 'Palestine Street', ar: 'شارع فلسطين' }, lat: 21.5222, lng: 39.1772 },
    ],
  },
  {
    name: cityName('DMM'),
    province: { en: 'Eastern Province', ar: 'المنطقة الشرقية' },
    postalCode: '32241',
    lat: 26.4207,
    lng: 50.0888,
    streets: [
      { name: CORNICHE_ROAD, lat: 26.4542, lng: 50.1163 },
      { name: AIRPORT_ROAD, lat: 26.4405, lng: 50.0511 },
    ],
  },
  {
    name: cityName('MED'),
    province: { en: 'Madinah Province', ar: 'منطقة المدينة المنورة' },
    postalCode: '42311',
    lat: 24.5247,
    lng: 39.5692,
    streets: [
      { name: { en: 'Quba Road', ar: 'طريق قباء' }, lat: 24.4524, lng: 39.6159 },
      { name: AIRPORT_ROAD, lat: 24.5056, lng: 39.6603 },
    ],
  },
  {
    name: cityName('AHB'),
    province: { en: 'Asir Province', ar: 'منطقة عسير' },
    postalCode: '62521',
    lat: 18.2164,
    lng: 42.5053,
    streets: [{ name: KING_FAHD_ROAD, lat: 18.2211, lng: 42.5012 }],
  },
  // Nothing is delivered here.
  {
    name: { en: 'Tabuk', ar: 'تبوك' },
    province: { en: 'Tabuk Province', ar: 'منطقة تبوك' },
    postalCode: '47311',
    lat: 28.3835,
    lng: 36.5662,
    streets: [{ name: AIRPORT_ROAD, lat: 28.3712, lng: 36.6021 }],
  },
  {
    name: { en: 'Manama', ar: 'المنامة' },
    province: { en: 'Capital Governorate', ar: 'محافظة العاصمة' },
    country: { en: 'Bahrain', ar: 'البحرين' },
    postalCode: '317',
    lat: 26.2285,
    lng: 50.586,
    streets: [{ name: { en: 'Harbour Avenue', ar: 'شارع المرفأ' }, lat: 26.2361, lng: 50.5822 }],
  },
];
