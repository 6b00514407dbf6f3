import type { FreeNumber, Translated } from '../../records/shop';

/** A class of new numbers. The better ones are easier to remember, and cost more. */
export type NumberClass = {
  /** Of the offer that its numbers are bought with. */
  id: string;
  inventoryGroup: string;
  numberClass: string;
  price: number;
  title: Translated;
  color: string;
  picture: string;
  /** The one that is shown first. */
  isFirst?: true;
};

export const numberClasses: NumberClass[] = [
  {
    id: 'SRV1002626',
    inventoryGroup: 'C class',
    numberClass: 'REGULAR',
    price: 0,
    title: { en: 'Regular', ar: 'عادي' },
    color: '#7A8A99',
    picture: 'numbers/regular.png',
    isFirst: true,
  },
  {
    id: 'SRV1002601',
    inventoryGroup: 'B class',
    numberClass: 'SILVER',
    price: 50,
    title: { en: 'Your year', ar: 'سنتك' },
    color: '#2F9C95',
    picture: 'numbers/year.png',
  },
  {
    id: 'SRV1002600',
    inventoryGroup: 'A class',
    numberClass: 'GOLD',
    price: 150,
    title: { en: 'Pairs', ar: 'أزواج' },
    color: '#D0752F',
    picture: 'numbers/pairs.png',
  },
  {
    id: 'SRV1002722',
    inventoryGroup: 'VIP class',
    numberClass: 'VIP',
    price: 500,
    title: { en: 'Special', ar: 'مميز' },
    color: '#A679D9',
    picture: 'numbers/special.png',
  },
];

const count = <Member>(amount: number, make: (index: number) => Member) =>
  Array.from({ length: amount }, (_, index) => make(index));

/** Looks like chance, and is the same every time. */
const scatter = (index: number) => String((index * 7_368_787 + 1_234_567) % 10_000_000);

const FIRST_YEAR = 1950;
const YEARS = 76;

/** By their inventory groups: what follows "9665". */
const endings: Record<string, string[]> = {
  'C class': count(3000, (index) => `3${scatter(index).padStart(7, '0')}`),
  'B class': count(YEARS * 10, (index) => {
    const year = FIRST_YEAR + ((index * 37) % YEARS);
    return `5${100 + ((index * 73) % 900)}${year}`;
  }),
  'A class': count(250, (index) => {
    const [a, b, c] = String(100 + index * 3);
    return `8${a}${a}${b}${b}${c}${c}${a}`;
  }),
  'VIP class': count(9, (index) => index + 1).flatMap((digit) => {
    const three = String(digit).repeat(3);
    return [`5${three}0${three}`, `8${three}${digit}${three}`, `5${three}00${digit}0`];
  }),
};

/** Some thousand, as the stock lists them. */
export const freeNumbers: FreeNumber[] = Object.entries(endings).flatMap(
  ([inventoryGroup, listed]) =>
    [...new Set(listed)].map((ending) => ({ msisdn: `9665${ending}`, inventoryGroup })),
);

/** How the numbers of each operator that numbers can come from begin. */
export const donorPrefixes: Record<string, string> = {
  RABT: '96654',
  NAJD: '96656',
  SAHIL: '96659',
  ALCORVEL: '96657',
};

/** Numbers that can't be brought along, whichever operator they come from. */
export const refusedPortIns: Partial<Record<string, string>> = {
  '966540000001': 'ESB_400.01',
  '966540000002': 'ESB_400.02',
  '966540000005': 'APIM-40003',
  '966540000009': 'ESB_400.99',
};
