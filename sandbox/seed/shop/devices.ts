/*
 * Turns short descriptions of devices into the offers that the shop sells. For each device, the
 * function device returns a bundle, the part inside it and one offer for each combination of
 * colour and size. The bundle and the part carry a tree of choices, colour first and then storage,
 * whose ends name the variants by id. Nothing looks these ids up here: the tree and the variants
 * compute them separately from the same positions, so both must count colours and sizes alike.
 */
import type { Offer, Translated, VariantGroup, VariantOption } from '../../records/shop';
import { LOVED, NEW, OFFER } from './badges';
import { ACCESSORIES, SMARTPHONES, TABLETS } from './categories';
import { COLOURS, type Colour, drawn, type Shape } from './drawings';

/**
 * The price is the full one for this size, not a surcharge on the first.
 */
type Size = { gigabytes: number; price: number };

/**
 * What is written by hand for a device. Fields that the function device doesn't take out by name
 * go to the bundle as they are, and of those only title and summary reach the part and the
 * variants.
 */
type Device = Pick<Offer, 'title' | 'summary' | 'badge' | 'isFeatured' | 'details'> & {
  /** Two digits, from which the ids of the device and all its variants are made. */
  number: number;
  /**
   * Ends up on the bundle only; the part and the variants have no category.
   */
  categoryId: string;
  shape: Shape;
  /**
   * The order matters: the first colour gives the bundle its picture, and each position goes into
   * the ids of the variants. Moving a colour changes which variant an id means, also for the stock
   * that cities.ts lists by id.
   */
  colours: Colour[];
  /** With its price each; the first is the one that the shop shows. */
  sizes?: Size[];
  /**
   * For a device without sizes. Where there are sizes, the first one's price is taken and this one
   * is ignored.
   */
  price?: number;
  /**
   * Shown on the bundle beside its price, as 1049 beside 899 for the watch. The variants don't get
   * it.
   */
  regularPrice?: number;
};

/**
 * This text and the next three are shared objects, so a new wording reaches all devices that use
 * them.
 */
const IN_THE_BOX: Translated = { en: 'In the box', ar: 'في العلبة' };
const CABLE: Translated = { en: 'Charging cable', ar: 'كيبل شحن' };
const WARRANTY: Translated = { en: 'Two years of warranty', ar: 'ضمان سنتين' };
const FACTS: Translated = { en: 'Good to know', ar: 'تفاصيل' };

/**
 * A device is sold as a bundle, one part of which comes in several colours and sizes. Each of those
 * is an offer too, with its own price and stock.
 */
const device = ({ number, shape, colours, sizes = [], price, ...shown }: Device): Offer[] => {
  // The last three digits tell the offers of a device apart: 000 is the bundle, 001 its part. For
  // number 10 these are SRV1110210000 and SRV1110210001.
  const idOf = (last: number) => `SRV11102${number}${String(last).padStart(3, '0')}`;
  const firstPrice = sizes[0]?.price ?? price ?? 0;
  // Colours count from 1 in the tens, which keeps clear of 000 and 001, and sizes from 0 in the
  // ones. The second colour in the third size gives 10 * 2 + 2 = 22, so SRV1110210022 for number
  // 10. An eleventh size would run into the ids of the next colour.
  const variantId = (colour: number, size: number) => idOf(10 * (colour + 1) + size);

  const options = colours.map((colour, position): VariantOption => {
    const look = { label: COLOURS[colour].label, picture: drawn(shape, colour) };
    // Without sizes the colour settles the choice and leads straight to an offer. The second
    // colour of number 14 is SRV1110214020.
    if (sizes.length === 0) return { ...look, offerId: variantId(position, 0) };
    // With sizes, the colour has no offerId of its own but leads on to this second choice. The
    // picture stays that of the colour, since the size doesn't change it.
    const next: VariantGroup = {
      differIn: 'CAPACITY',
      title: { en: 'Storage', ar: 'السعة' },
      options: sizes.map(({ gigabytes }, size) => ({
        label: { en: `${gigabytes} GB`, ar: `${gigabytes} جيجابايت` },
        picture: look.picture,
        offerId: variantId(position, size),
      })),
    };
    return { ...look, next };
  });
  const variants: VariantGroup = {
    differIn: 'COLOR',
    title: { en: 'Colour', ar: 'اللون' },
    options,
  };

  // Spread into each offer of the device, which copies only the top level: they all share the one
  // allowances array. The "as const" keeps the literal types that Offer asks for, where a plain
  // string would be too wide.
  const common = {
    kind: 'MOBILEDEVICE' as const,
    level: 'SUBSCRIPTION' as const,
    period: 'ONETIME' as const,
    validityInDays: 0,
    allowances: [],
    isStocked: true,
  };
  const { title, summary } = shown;
  // The fallback is for an empty list of colours, which the type allows.
  const picture = drawn(shape, colours[0] ?? 'midnight');
  const bundle: Offer = {
    ...common,
    ...shown,
    id: idOf(0),
    price: firstPrice,
    picture,
    variants,
    parts: [idOf(1)],
  };
  // Its id must stay the one that the bundle names in parts. It costs 0, as the price is on the
  // bundle and on the variants.
  const part: Offer = { ...common, id: idOf(1), title, summary, price: 0, picture, variants };
  // A device without sizes gets one made-up size of 0 gigabytes, so that each colour still yields
  // one offer. The 0 is falsy and drops out of the title: 'Lawh Kids, Coral', but 'Saqr 12, 256
  // GB, Coral'. Three colours in three sizes make 2 + 9 = 11 offers.
  return [
    bundle,
    part,
    ...colours.flatMap((colour, position) =>
      (sizes.length > 0 ? sizes : [{ gigabytes: 0, price: firstPrice }]).map(
        (size, index): Offer => ({
          ...common,
          id: variantId(position, index),
          title: {
            en: [title.en, size.gigabytes && `${size.gigabytes} GB`, COLOURS[colour].label.en]
              .filter(Boolean)
              .join(', '),
            ar: [title.ar, size.gigabytes && `${size.gigabytes} جيجابايت`, COLOURS[colour].label.ar]
              .filter(Boolean)
              .join('، '),
          },
          summary,
          price: size.price,
          picture: drawn(shape, colour),
          varietyOf: bundle.id,
        }),
      ),
    ),
  ];
};

/**
 * Each number may be used once, or two devices would share their ids.
 */
export const devices: Offer[] = [
  ...device({
    number: 10,
    categoryId: SMARTPHONES,
    shape: 'phone',
    colours: ['midnight', 'coral', 'sand'],
    sizes: [
      { gigabytes: 128, price: 2499 },
      { gigabytes: 256, price: 2899 },
      { gigabytes: 512, price: 3399 },
    ],
    badge: NEW,
    isFeatured: true,
    title: { en: 'Saqr 12', ar: 'صقر 12' },
    summary: {
      en: 'A camera that sees in the dark, and a battery for two days.',
      ar: 'كاميرا ترى في الظلام وبطارية تكفي يومين.',
    },
    details: [
      {
        title: FACTS,
        lines: [
          { en: '6.3-inch screen, 120 Hz', ar: 'شاشة 6.3 بوصة بتردد 120 هرتز' },
          { en: 'Three cameras, 50 megapixels', ar: 'ثلاث كاميرات بدقة 50 ميجابكسل' },
          { en: '5G, SIM and eSIM', ar: 'الجيل الخامس، شريحة وشريحة إلكترونية' },
        ],
      },
      { title: IN_THE_BOX, lines: [CABLE, WARRANTY] },
    ],
  }),
  ...device({
    number: 11,
    categoryId: SMARTPHONES,
    shape: 'phone',
    colours: ['mint', 'sky', 'midnight'],
    sizes: [
      { gigabytes: 128, price: 1099 },
      { gigabytes: 256, price: 1299 },
    ],
    title: { en: 'Saqr Lite', ar: 'صقر لايت' },
    summary: {
      en: 'Light in the hand and on the wallet.',
      ar: 'خفيف على اليد وعلى المحفظة.',
    },
    details: [
      {
        title: FACTS,
        lines: [
          { en: '6.1-inch screen', ar: 'شاشة 6.1 بوصة' },
          { en: 'Two cameras, 48 megapixels', ar: 'كاميرتان بدقة 48 ميجابكسل' },
          { en: '5G, SIM and eSIM', ar: 'الجيل الخامس، شريحة وشريحة إلكترونية' },
        ],
      },
      { title: IN_THE_BOX, lines: [CABLE, WARRANTY] },
    ],
  }),
  ...device({
    number: 12,
    categoryId: SMARTPHONES,
    shape: 'foldable',
    colours: ['plum', 'sand'],
    sizes: [
      { gigabytes: 256, price: 4999 },
      { gigabytes: 512, price: 5599 },
    ],
    title: { en: 'Najm Fold', ar: 'نجم فولد' },
    summary: {
      en: 'A phone in the pocket, a book in the hand.',
      ar: 'جوال في الجيب وكتاب في اليد.',
    },
    details: [
      {
        title: FACTS,
        lines: [
          { en: 'Opens to a 7.8-inch screen', ar: 'ينفتح إلى شاشة 7.8 بوصة' },
          { en: '5G, two eSIMs', ar: 'الجيل الخامس، شريحتان إلكترونيتان' },
        ],
      },
      { title: IN_THE_BOX, lines: [CABLE, WARRANTY] },
    ],
  }),
  ...device({
    number: 13,
    categoryId: TABLETS,
    shape: 'tablet',
    colours: ['pearl', 'midnight'],
    sizes: [
      { gigabytes: 128, price: 1799 },
      { gigabytes: 256, price: 2199 },
    ],
    badge: LOVED,
    title: { en: 'Lawh 11', ar: 'لوح 11' },
    summary: {
      en: 'For school in the morning and films in the evening.',
      ar: 'للمدرسة صباحًا وللأفلام مساءً.',
    },
    details: [
      {
        title: FACTS,
        lines: [
          { en: '11-inch screen', ar: 'شاشة 11 بوصة' },
          { en: 'Pen included', ar: 'يأتي مع قلم' },
          { en: '5G with an eSIM', ar: 'الجيل الخامس بشريحة إلكترونية' },
        ],
      },
      { title: IN_THE_BOX, lines: [CABLE, WARRANTY] },
    ],
  }),
  ...device({
    number: 14,
    categoryId: TABLETS,
    shape: 'tablet',
    colours: ['coral', 'sky'],
    price: 699,
    title: { en: 'Lawh Kids', ar: 'لوح الأطفال' },
    summary: {
      en: 'Survives a fall from the sofa, and bedtime is built in.',
      ar: 'يتحمل السقوط من الأريكة ويعرف موعد النوم.',
    },
    details: [
      {
        title: FACTS,
        lines: [
          { en: 'Soft cover in the same colour', ar: 'غطاء لين بنفس اللون' },
          { en: 'Parents decide what opens, and when', ar: 'يقرر الوالدان ما يُفتح ومتى' },
        ],
      },
      { title: IN_THE_BOX, lines: [CABLE, WARRANTY] },
    ],
  }),
  ...device({
    number: 15,
    categoryId: ACCESSORIES,
    shape: 'watch',
    colours: ['midnight', 'sand', 'coral'],
    price: 899,
    regularPrice: 1049,
    badge: OFFER,
    title: { en: 'Wahj Watch', ar: 'ساعة وهج' },
    summary: {
      en: 'Calls and messages from the wrist, with the phone at home.',
      ar: 'مكالمات ورسائل من معصمك والجوال في البيت.',
    },
    details: [{ title: IN_THE_BOX, lines: [CABLE, WARRANTY] }],
  }),
  ...device({
    number: 16,
    categoryId: ACCESSORIES,
    shape: 'earbuds',
    colours: ['pearl', 'midnight', 'mint'],
    price: 349,
    title: { en: 'Sada Buds', ar: 'سماعات صدى' },
    summary: {
      en: 'The street goes quiet, the music stays.',
      ar: 'يهدأ الشارع وتبقى الموسيقى.',
    },
    details: [{ title: IN_THE_BOX, lines: [CABLE, WARRANTY] }],
  }),
  ...device({
    number: 17,
    categoryId: ACCESSORIES,
    shape: 'router',
    colours: ['pearl'],
    price: 599,
    title: { en: 'Jisr 5G router', ar: 'راوتر جسر 5G' },
    summary: {
      en: 'Plug it in, and the whole house is online.',
      ar: 'وصّله بالكهرباء ويتصل البيت كله.',
    },
    details: [{ title: IN_THE_BOX, lines: [CABLE, WARRANTY] }],
  }),
];
