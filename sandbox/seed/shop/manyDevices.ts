/*
 * Derives 500 plain device offers from their positions alone, so that ids, prices and pictures
 * come out the same each time. They have no variants or parts.
 */
import type { Offer } from '../../records/shop';
import { DEVICES } from './categories';
import { drawn, type Colour, type Shape } from './drawings';

/**
 * Five shapes and four colours share no factor, so a pair returns only after 20 devices: positions
 * 0 and 20 are both coral phones.
 */
const SHAPES: Shape[] = ['phone', 'watch', 'tablet', 'earbuds', 'router'];
const COLOURS: Colour[] = ['coral', 'mint', 'sky', 'plum'];

/** A category as long as the longest, which the shop has only when asked to. */
export const manyDevices = Array.from({ length: 500 }, (_, position): Offer => ({
  id: `SRV11109${String(position).padStart(5, '0')}`,
  categoryId: DEVICES,
  kind: 'MOBILEDEVICE',
  level: 'SUBSCRIPTION',
  price: 49 + ((position * 37) % 1900),
  period: 'ONETIME',
  validityInDays: 0,
  title: { en: `Device ${position + 1}`, ar: `جهاز ${position + 1}` },
  summary: {
    en: 'One of very many, and a good one.',
    ar: 'واحد من كثير، وهو جيد.',
  },
  picture: drawn(
    SHAPES[position % SHAPES.length] ?? 'phone',
    COLOURS[position % COLOURS.length] ?? 'coral',
  ),
  allowances: [],
}));
