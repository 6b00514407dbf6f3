import type { Category } from '../../records/shop';

/** The app finds it by its name. */
export const PLANS = '5b0f6a0e-33c1-4b2c-9a53-0f0c1a6f7d21';
/** What comes with a SIM; the app asks for it by this id. */
export const SIMS = 'e799c2d1-0b5b-4508-8fa8-6f874729e61b';
export const DEVICES = '8d2f1c4a-6a0e-4f7b-8d15-5f7f3e2b9c10';
export const SMARTPHONES = '8d2f1c4a-6a0e-4f7b-8d15-5f7f3e2b9c11';
export const TABLETS = '8d2f1c4a-6a0e-4f7b-8d15-5f7f3e2b9c12';
export const ACCESSORIES = '8d2f1c4a-6a0e-4f7b-8d15-5f7f3e2b9c13';
export const ADD_ONS = '0f6c2c55-3a52-4f0e-9d0e-6c1f3d1b7a42';
export const CARDS = '3f7a9e62-1d84-4c0b-b5a9-2e6d8c4f1a37';
export const POINTS = '19dacb5f-6912-489d-9e73-b4615c255654';

// Not shown in the shop, but asked for by their ids: the steps of plans that the customer puts
// together, recharges, and the numbers for a new line.
export const STEPS = 'b2a9d9c4-71f3-4f55-8a52-0a3c9f4e6d18';
export const RECHARGE = '5c67b037-4287-498a-9bda-4dd0bd4e87ce';
export const NUMBERS = 'c41d7e08-95ab-4f26-8c3e-7b1f0a9d6e52';

// The page shines through, so that a banner suits a dark one too.
const TEAL = '#00A5AE24';
const VIOLET = '#6B5BD624';
const GREEN = '#00B57F24';
const BLUE = '#2F86D624';

/** In the order in which the shop shows them. */
export const categories: Category[] = [
  {
    id: PLANS,
    name: 'Plans',
    title: { en: 'Plans', ar: 'الباقات' },
    picture: 'categories/plans.svg',
    backgroundColor: TEAL,
  },
  {
    id: SIMS,
    name: 'SIMs',
    title: { en: 'SIM and eSIM', ar: 'الشرائح' },
    picture: 'categories/sims.svg',
    backgroundColor: VIOLET,
  },
  {
    id: DEVICES,
    name: 'Devices',
    title: { en: 'Devices', ar: 'الأجهزة' },
    picture: 'categories/devices.svg',
    backgroundColor: TEAL,
  },
  {
    id: SMARTPHONES,
    name: 'Smartphones',
    parentId: DEVICES,
    title: { en: 'Phones', ar: 'الجوالات' },
    picture: 'categories/devices.svg',
    backgroundColor: TEAL,
  },
  {
    id: TABLETS,
    name: 'Tablets',
    parentId: DEVICES,
    title: { en: 'Tablets', ar: 'الأجهزة اللوحية' },
    picture: 'categories/devices.svg',
    backgroundColor: TEAL,
  },
  {
    id: ACCESSORIES,
    name: 'Accessories',
    parentId: DEVICES,
    title: { en: 'To go with it', ar: 'الملحقات' },
    picture: 'categories/devices.svg',
    backgroundColor: TEAL,
  },
  {
    id: ADD_ONS,
    name: 'Add-Ons',
    title: { en: 'Add-ons', ar: 'الإضافات' },
    picture: 'categories/add-ons.svg',
    backgroundColor: VIOLET,
  },
  {
    id: CARDS,
    name: 'Cards & Codes',
    title: { en: 'Cards and codes', ar: 'البطاقات والرموز' },
    picture: 'categories/recharge.svg',
    backgroundColor: GREEN,
  },
  {
    id: POINTS,
    name: 'Pay with points',
    takesPoints: true,
    title: { en: 'Pay with points', ar: 'ادفع بالنقاط' },
    picture: 'categories/points.svg',
    backgroundColor: BLUE,
  },
];
