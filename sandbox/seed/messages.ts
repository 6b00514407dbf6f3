/*
 * Holds the inbox messages of two numbers, and the notices that pushes refer to by id. Both carry
 * texts in two languages, a category and a list of characteristics, but an inbox message belongs
 * to an msisdn and has a state and a period, while a push has neither owner nor dates. Their
 * buttons lead either to shop pages, built from the shared path, or to offers, named by id. Offer
 * ids are repeated in characteristics, products and button targets, so a changed id has to be
 * changed in each of these places.
 */
import { picture } from '../pictures';
import type { InboxMessage, Push } from '../records/messages';
import type { Seeded } from '../records/model';

/**
 * Has no slash at its end, because the page paths built from it add their own. It points to the
 * English pages, also for the Arabic texts.
 */
const SHOP = '/content/tavro/en/shop';
/**
 * The target of the two pushes whose button type is goto_page. The push of type buy_now puts an
 * offer id in the same field, so type and target have to be changed together.
 */
export const PLANS_PAGE = `${SHOP}/plans.html`;

/**
 * Times are offsets in days: MSG-1 ends in a day and a half, while MSG-3 and MSG-4 have already
 * ended. The placeholder {{content.addon.name}} matches the characteristic named addon, whose
 * value is the id of the Gulf roaming add-on, so the two names have to stay the same. MSG-2 ends
 * at 0.2, just as the product PRD-1002 does. The body of MSG-5 is a string of JSON that breaks off
 * in the middle: parsing it throws, and it must stay cut off to cover that case.
 */
export const messages: Seeded<InboxMessage, 'createdAt' | 'endsAt'>[] = [
  {
    id: 'MSG-1',
    msisdn: '966500000001',
    category: 'Offers',
    state: 'unread',
    createdAt: -0.02,
    endsAt: 1.5,
    characteristics: [
      { name: 'addon', value: 'SRV1110003001', valueType: 'productOffering' },
      { name: 'campaignId', value: 'GULF-1' },
      { name: 'campaignSegment', value: 'TRAVEL' },
    ],
    body: {
      title: { en: 'Off to the Gulf?', ar: 'إلى الخليج قريبًا؟' },
      smallDescription: {
        en: 'Take {{content.addon.name}} with you.',
        ar: '{{content.addon.name}} ترافقك في سفرك.',
      },
      description: {
        en: 'Works from the moment you land, for a whole week. Calls home stay as they are.',
        ar: 'تعمل منذ لحظة الوصول ولمدة أسبوع كامل، والمكالمات إلى المملكة كما هي.',
      },
      images: [picture('product_catalog/roaming.svg'), picture('product_catalog/data.svg')],
      actionButtons: [
        {
          name: { en: 'All travel add-ons', ar: 'كل إضافات السفر' },
          target: `${SHOP}/boosters.html`,
        },
      ],
      primaryButtonTarget: 'link_product_details_SRV1110003001',
      primaryButtonName: { en: 'View', ar: 'عرض' },
    },
  },
  {
    id: 'MSG-2',
    msisdn: '966500000001',
    category: 'Alerts',
    state: 'unread',
    createdAt: -0.03,
    endsAt: 0.2,
    characteristics: [],
    body: {
      title: { en: 'Weekend data ends today', ar: 'بيانات نهاية الأسبوع تنتهي اليوم' },
      smallDescription: {
        en: 'Use what is left, or buy it again.',
        ar: 'ما زال بالإمكان استخدام الباقي أو شراؤها من جديد.',
      },
      primaryButtonTarget: `${SHOP}/boosters.html`,
    },
  },
  {
    id: 'MSG-3',
    msisdn: '966500000001',
    category: 'Notifications',
    state: 'read',
    createdAt: -12,
    endsAt: -5,
    characteristics: [],
    body: {
      title: { en: 'Your Family plan was renewed', ar: 'تم تجديد باقة العائلة' },
      smallDescription: {
        en: '100 GB and 500 minutes are ready for all your lines.',
        ar: '100 جيجابايت و500 دقيقة جاهزة لكل خطوطك.',
      },
    },
  },
  {
    id: 'MSG-4',
    msisdn: '966500000002',
    category: 'Notifications',
    state: 'unread',
    createdAt: -5,
    endsAt: -1,
    characteristics: [],
    body: {
      title: { en: 'Student 20 has started', ar: 'بدأت باقة الطالب 20' },
      smallDescription: {
        en: '20 GB and 200 minutes, only for you.',
        ar: '20 جيجابايت و200 دقيقة لك وحدك.',
      },
    },
  },
  {
    id: 'MSG-5',
    msisdn: '966500000001',
    category: 'Notifications',
    state: 'unread',
    createdAt: -1,
    endsAt: -1,
    characteristics: [],
    body: '{"title": "Cut off in the mid',
  },
];

/**
 * Notices that a push can bring along: its data names one as "inAppId". The inbox of the number that
 * it goes to keeps them.
 */
export const pushes: Push[] = [
  {
    id: 'PUSH-1',
    category: 'Offers',
    characteristics: [],
    message: {
      type: 'modal',
      title: { en: 'More data for the weekend', ar: 'بيانات أكثر لنهاية الأسبوع' },
      description: { en: '10 GB for three days.', ar: '10 جيجابايت لثلاثة أيام.' },
      images: picture('product_catalog/data.svg'),
      products: ['SRV1110002002'],
      primaryButtonType: 'goto_page',
      primaryButtonTarget: PLANS_PAGE,
      primaryButtonName: { en: 'See all plans', ar: 'كل الباقات' },
    },
  },
  {
    id: 'PUSH-2',
    category: 'Alerts',
    characteristics: [],
    message: {
      type: 'alert',
      title: { en: 'Your plan ends tomorrow', ar: 'باقتك تنتهي غدًا' },
      description: {
        en: 'Renew it in time to keep your line going.',
        ar: 'تجديدها الآن يبقي كل شيء كما هو.',
      },
      primaryButtonType: 'goto_page',
      primaryButtonTarget: PLANS_PAGE,
      primaryButtonName: { en: 'See plans', ar: 'عرض الباقات' },
    },
  },
  {
    id: 'PUSH-3',
    category: 'Offers',
    characteristics: [
      { name: 'addon', value: 'SRV1110003001', valueType: 'productOffering' },
      { name: 'campaignId', value: 'GULF-1' },
      { name: 'campaignSegment', value: 'TRAVEL' },
    ],
    message: {
      type: 'modal',
      title: { en: 'Two for the road', ar: 'إضافتان للطريق' },
      description: {
        en: '{{content.addon.name}}, and more minutes.',
        ar: '{{content.addon.name}} ودقائق أكثر.',
      },
      products: ['SRV1110003001', 'SRV1110003002'],
      primaryButtonType: 'buy_now',
      primaryButtonTarget: 'SRV1110003001',
      primaryButtonName: { en: 'Take me there', ar: 'إلى العرض' },
    },
  },
];
