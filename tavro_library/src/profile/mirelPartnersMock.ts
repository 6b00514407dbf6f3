/*
 * Holds made-up partners in the shape of the content server's answer, so they pass through the
 * same mapping functions as real ones.
 */
import type { MirelPartnersContent } from '../foundation/calls/contentServer';
import { AssetRenditionEnum } from '../foundation/values/catalogue';

/**
 * The keys become the categories' `type`. `dining` has to stay among them, since each partner
 * below refers to it.
 */
const CATEGORIES = {
  dining: 'Restaurants and cafés',
  groceries: 'Groceries',
  fashion: 'Fashion',
  health: 'Health',
  home: 'Home',
  electronics: 'Electronics',
  travel: 'Travel',
  sports: 'Sports',
  books: 'Books and toys',
  cars: 'Cars',
  leisure: 'Leisure',
};

/**
 * Every rendition gets the same path, so whichever one is picked shows the same drawing.
 */
const picture = (name: string) => ({
  renditions: Object.values(AssetRenditionEnum).map((rendition) => ({
    path: `/content/dam/tavro/drawn/${name}.svg`,
    rendition,
  })),
});

/**
 * Just the id, the name and the first words of the description differ between partners. With "Home
 * cooking" the description reads "Home cooking, every day from morning till night.", and the id
 * also ends both links.
 */
const partner = (id: string, name: string, speciality: string) => ({
  id,
  partnername: name,
  aboutpartner: `${speciality}, every day from morning till night.`,
  logoimage: picture('cup-coral'),
  backgroundimage: picture('cup-coral'),
  thumbnailimage: picture('cup-coral'),
  isRedeem: true,
  isEarn: true,
  redeemdescription: 'Say at the till that you pay with points.',
  earndescription: 'Give your mobile number at the till: each riyal is worth a point.',
  earnbuttonlabel: 'To the menu',
  earnurl: `https://partners.example/${id}`,
  url: `https://partners.example/${id}`,
  partnernameid: id,
  partnercategoryid: 'dining',
});

/** Partners to show where none can be had. */
export const mirelPartnersMock: MirelPartnersContent = {
  categories: Object.entries(CATEGORIES).map(([type, name]) => ({ type, name })),
  pages: 3,
  partners: [
    partner('nakhla-cafe', 'Nakhla Café', 'Coffee and date cake'),
    partner('sidra-kitchen', 'Sidra Kitchen', 'Home cooking'),
    partner('wadi-bakery', 'Wadi Bakery', 'Bread from the stone oven'),
    partner('marjan-grill', 'Marjan Grill', 'Fish from the Red Sea'),
    partner('rimal-sweets', 'Rimal Sweets', 'Kunafa and baklava'),
  ],
};
