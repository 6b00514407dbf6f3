/*
 * Serves the loyalty pages in English or Arabic out of fixed tables, without touching the world.
 * One exact path gives the slides and banners. The other paths are taken apart by a single pattern
 * into category, partner, service and page number, which together with the name in the query
 * narrow the partner list.
 */
import { Hono } from 'hono';
import { picture } from '../pictures';
import { refuseUnknown } from '../refusal';
import { partnerCategories, partners } from '../seed/partners';

const PAGE_SIZE = 25;

/**
 * Dots separate the selectors, so the parts between slashes can hold none.
 * 'partners-home/food.partners.earn.2.json' gives category 'food', no partner id, service 'earn'
 * and number '2'.
 */
const PARTNERS =
  /^partners-home(?:\/([^/.]+))?(?:\/([^/.]+))?\.partners(?:\.(earn|redeem))?(?:\.(\d+))?\.json$/;

const slides = [
  {
    picture: 'loyalty/collect.svg',
    description: { en: 'Collect points with all that you buy', ar: 'اجمع النقاط مع كل ما تشتريه' },
  },
  {
    picture: 'loyalty/partners.svg',
    description: { en: 'Earn more at 300 partners', ar: 'واكسب المزيد لدى 300 شريك' },
  },
  {
    picture: 'loyalty/spend.svg',
    description: {
      en: 'Pay with points for data, coffee or headphones',
      ar: 'وادفع بها ثمن البيانات أو القهوة أو السماعات',
    },
  },
];

const banners = [
  { picture: 'loyalty/banner-coffee.svg', page: 'films' },
  { picture: 'loyalty/banner-travel.svg', page: 'store' },
];

const howTo = {
  en: {
    earn: 'Give your mobile number at the till. Each riyal is worth a point.',
    redeem: 'Say at the till that you pay with points, and show the code that we send you.',
    button: 'Shop online',
  },
  ar: {
    earn: 'اذكر رقم جوالك عند الدفع، ولكل ريال نقطة.',
    redeem: 'أخبر المحاسب أنك تدفع بالنقاط، وأره الرمز الذي نرسله إليك.',
    button: 'تسوّق عبر الإنترنت',
  },
};

/** What the content server tells of the loyalty programme. */
export const loyaltyContent = () =>
  new Hono().get('/content/tavro/:language{en|ar}/loyalty/:page{.+}', (c) => {
    const language = c.req.param('language') === 'ar' ? 'ar' : 'en';
    const page = c.req.param('page');
    // Takes the host of the request itself. The slash at the end matters: with it 'films.html'
    // resolves inside the folder, without it the name would replace 'pages'.
    const outside = new URL('/outside/pages/', c.req.url);
    if (page === 'jcr:content/root/responsivegrid/loyalty.model.json')
      return c.json({
        loyaltyItems: slides.map((slide) => ({
          description: slide.description[language],
          image: picture(slide.picture),
        })),
        bannerCarouselItems: banners.map((banner) => ({
          url: new URL(`${banner.page}.html`, outside).href,
          image: picture(banner.picture),
        })),
      });

    // A path that doesn't match gives an empty array, so isKnown, the whole matched text, is
    // undefined.
    const [isKnown, category, id, service, number = '1'] = PARTNERS.exec(page) ?? [];
    if (!isKnown) return refuseUnknown('Page');
    // A missing or blank name becomes an empty text, which every name includes, so it filters
    // nothing.
    const name = c.req.query('name')?.trim().toLowerCase() ?? '';
    const found = partners.filter(
      (partner) =>
        (!category || partner.categoryId === category) &&
        (!id || partner.id === id) &&
        (service !== 'earn' || partner.isEarn) &&
        (service !== 'redeem' || partner.isRedeem) &&
        partner.name[language].toLowerCase().includes(name),
    );
    // Pages count from 1: number 2 shows the indexes 25 to 49. Page 0 and pages past the end come
    // out empty and are refused below.
    const start = (Number(number) - 1) * PAGE_SIZE;
    const shown = found.slice(start, start + PAGE_SIZE);
    if (shown.length === 0) return refuseUnknown('Partner');
    const { earn, redeem, button } = howTo[language];
    // The page count is of all that was found, not of what is shown: 60 partners make 3 pages.
    // Keys that are undefined drop out of the JSON.
    return c.json({
      categories: partnerCategories.map(({ id: type, label }) => ({ type, name: label[language] })),
      pages: Math.ceil(found.length / PAGE_SIZE),
      partners: shown.map((partner) => ({
        id: partner.id,
        partnername: partner.name[language],
        aboutpartner: partner.about[language],
        logoimage: picture(partner.picture),
        isEarn: partner.isEarn,
        isRedeem: partner.isRedeem,
        earndescription: earn,
        redeemdescription: redeem,
        earnbuttonlabel: partner.isEarn ? button : undefined,
        earnurl: partner.isEarn ? new URL('store.html', outside).href : undefined,
        partnernameid: partner.id,
        partnercategoryid: partner.categoryId,
      })),
    });
  });
