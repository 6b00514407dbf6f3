/*
 * Makes a directory of partners by crossing a list of names with a list of categories. The
 * category gives a partner its kind, its text and the shape of its picture; the position in the
 * whole grid decides its colour and whether it gives points, takes them or does both. Nothing is
 * random, so the same lists lead to the same partners on each start.
 */
import type { Translated } from '../records/shop';
import { COLOURS, drawn, type Colour, type Shape } from './shop/drawings';

type Category = {
  /**
   * Becomes the first part of the partner ids, as in dining-1, and their categoryId.
   */
  id: string;
  /**
   * Names the category as a whole; a partner's own name is made with the kind instead.
   */
  label: Translated;
  /** What a partner of this category calls itself. */
  kind: Translated;
  /** What there is, for the text about a partner. */
  offer: Translated;
  shape: Shape;
};

/**
 * The order matters, since a category's index goes into the position of its partners. The number
 * of categories matters too: 10 leaves a remainder of 1 when divided by 3, so the points pattern
 * shifts by one in each row. With 9 or 12, all partners of a category would have the same flags.
 */
export const partnerCategories: Category[] = [
  {
    id: 'dining',
    label: { en: 'Food and drink', ar: 'مطاعم ومقاهٍ' },
    kind: { en: 'Café', ar: 'مقهى' },
    offer: { en: 'Coffee, cakes and a quiet corner', ar: 'قهوة وحلويات وركن هادئ' },
    shape: 'cup',
  },
  {
    id: 'groceries',
    label: { en: 'Groceries', ar: 'بقالة' },
    kind: { en: 'Grocer', ar: 'بقالة' },
    offer: { en: 'Fruit, bread and all that a kitchen needs', ar: 'فواكه وخبز وكل ما يلزم المطبخ' },
    shape: 'basket',
  },
  {
    id: 'fashion',
    label: { en: 'Fashion', ar: 'أزياء' },
    kind: { en: 'Fashion', ar: 'أزياء' },
    offer: { en: 'Clothes for work, home and feast days', ar: 'ملابس للعمل والبيت والأعياد' },
    shape: 'shirt',
  },
  {
    id: 'health',
    label: { en: 'Health', ar: 'صحة' },
    kind: { en: 'Pharmacy', ar: 'صيدلية' },
    offer: { en: 'Medicine and care, also at night', ar: 'أدوية وعناية، ليلًا أيضًا' },
    shape: 'health',
  },
  {
    id: 'home',
    label: { en: 'Home', ar: 'منزل' },
    kind: { en: 'Furniture', ar: 'أثاث' },
    offer: { en: 'Tables, lamps and a sofa for everyone', ar: 'طاولات ومصابيح وكنب يتسع للجميع' },
    shape: 'house',
  },
  {
    id: 'electronics',
    label: { en: 'Electronics', ar: 'إلكترونيات' },
    kind: { en: 'Electronics', ar: 'إلكترونيات' },
    offer: { en: 'Headphones, screens and repairs', ar: 'سماعات وشاشات وصيانة' },
    shape: 'earbuds',
  },
  {
    id: 'travel',
    label: { en: 'Travel', ar: 'سفر' },
    kind: { en: 'Travel', ar: 'سفريات' },
    offer: { en: 'Flights, hotels and trips to the coast', ar: 'رحلات وفنادق وجولات على الساحل' },
    shape: 'roaming',
  },
  {
    id: 'sports',
    label: { en: 'Sports', ar: 'رياضة' },
    kind: { en: 'Sports', ar: 'رياضة' },
    offer: { en: 'Shoes, balls and courts to play on', ar: 'أحذية وكرات وملاعب' },
    shape: 'ball',
  },
  {
    id: 'books',
    label: { en: 'Books', ar: 'كتب' },
    kind: { en: 'Bookshop', ar: 'مكتبة' },
    offer: { en: 'Novels, school books and games', ar: 'روايات وكتب مدرسية وألعاب' },
    shape: 'book',
  },
  {
    id: 'cars',
    label: { en: 'Cars', ar: 'سيارات' },
    kind: { en: 'Garage', ar: 'ورشة' },
    offer: { en: 'Tyres, oil and a wash', ar: 'إطارات وزيوت وغسيل' },
    shape: 'car',
  },
];

/**
 * English first, then Arabic. The row number is part of the partner ids, so new names belong at
 * the end. The empty defaults are there for the type, as each pair counts as a plain list of
 * strings.
 */
const NAMES: Translated[] = [
  ['Nakhla', 'نخلة'],
  ['Sidra', 'سدرة'],
  ['Wadi', 'وادي'],
  ['Marjan', 'مرجان'],
  ['Rimal', 'رمال'],
  ['Yasmin', 'ياسمين'],
  ['Zaitoun', 'زيتون'],
  ['Sahab', 'سحاب'],
  ['Waha', 'واحة'],
  ['Qamar', 'قمر'],
  ['Najma', 'نجمة'],
  ['Durra', 'درة'],
  ['Ward', 'ورد'],
  ['Rihan', 'ريحان'],
  ['Bahr', 'بحر'],
  ['Jabal', 'جبل'],
  ['Fajr', 'فجر'],
  ['Nada', 'ندى'],
  ['Hilal', 'هلال'],
  ['Khuzama', 'خزامى'],
  ['Anbar', 'عنبر'],
  ['Safa', 'صفا'],
  ['Rawda', 'روضة'],
  ['Mawj', 'موج'],
  ['Shams', 'شمس'],
  ['Ghaim', 'غيم'],
  ['Turath', 'تراث'],
  ['Bustan', 'بستان'],
  ['Sanabil', 'سنابل'],
  ['Miskan', 'مسكان'],
].map(([en = '', ar = '']) => ({ en, ar }));

/**
 * Object.keys gives plain strings, hence the cast.
 */
const colours = Object.keys(COLOURS) as Colour[];

/** One of each name in each category: 300, of which two thirds give points and two thirds take them. */
export const partners = NAMES.flatMap((name, row) =>
  partnerCategories.map((category, column) => {
    // Counts through the grid row by row, from 0 to 299.
    const position = row * partnerCategories.length + column;
    // A remainder of 0 gives both flags, 1 only isEarn and 2 only isRedeem, so no partner is
    // without one. Row 1, column 1 is position 11: groceries-2, Sidra Grocer, with remainder 2,
    // which only takes points.
    return {
      id: `${category.id}-${row + 1}`,
      categoryId: category.id,
      name: { en: `${name.en} ${category.kind.en}`, ar: `${category.kind.ar} ${name.ar}` },
      about: category.offer,
      picture: drawn(category.shape, colours[position % colours.length] ?? 'coral'),
      isEarn: position % 3 !== 2,
      isRedeem: position % 3 !== 1,
    };
  }),
);
