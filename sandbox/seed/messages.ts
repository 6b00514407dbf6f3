import type { Seeded } from '../model';
import { picture } from '../pictures';
import type { InboxMessage, Push } from '../records/messages';

export const messages: Seeded<InboxMessage, 'createdAt' | 'endsAt'>[] = [
  {
    id: 'MSG-1',
    msisdn: '966500000001',
    category: 'Offers',
    state: 'unread',
    createdAt: -0.1,
    endsAt: 3,
    characteristics: [
      { name: 'addon', value: 'SRV1110003001', valueType: 'productOffering' },
      { name: 'campaignId', value: 'GULF-1' },
      { name: 'campaignSegment', value: 'TRAVEL' },
    ],
    body: {
      title: 'Off to the Gulf?',
      smallDescription: 'Take {{content.addon.name}} with you.',
      description: 'Works from the moment you land, for a whole week.',
      images: picture('product_catalog/roaming.svg'),
      primaryButtonTarget: 'link_product_details_SRV1110003001',
      primaryButtonName: 'See the offer',
    },
  },
  {
    id: 'MSG-2',
    msisdn: '966500000001',
    category: 'Alerts',
    state: 'unread',
    createdAt: -0.3,
    endsAt: 0.2,
    characteristics: [],
    body: {
      title: 'Weekend data ends today',
      smallDescription: 'Use what is left, or buy it again.',
    },
  },
  {
    id: 'MSG-3',
    msisdn: '966500000001',
    category: 'Notifications',
    state: 'read',
    createdAt: -12,
    endsAt: 18,
    characteristics: [],
    body: {
      title: 'Your Family plan was renewed',
      smallDescription: '100 GB and 500 minutes are ready for all your lines.',
    },
  },
  {
    id: 'MSG-4',
    msisdn: '966500000002',
    category: 'Notifications',
    state: 'unread',
    createdAt: -5,
    endsAt: 25,
    characteristics: [],
    body: {
      title: 'Student 20 has started',
      smallDescription: '20 GB and 200 minutes, only for you.',
    },
  },
];

/** Notices that a push can bring along: its data names one as "inAppId". */
export const pushes: Push[] = [
  {
    id: 'PUSH-1',
    characteristics: [],
    message: {
      type: 'modal',
      title: 'More data for the weekend',
      description: '10 GB for three days.',
      images: picture('product_catalog/data.svg'),
      products: ['SRV1110002002'],
      primaryButtonType: 'goto_page',
      primaryButtonTarget: '/content/tavro/en/shop/plans.html',
      primaryButtonName: 'See all plans',
    },
  },
  {
    id: 'PUSH-2',
    characteristics: [],
    message: {
      type: 'alert',
      title: 'Your plan ends tomorrow',
      description: 'Renew it in time to keep your number busy.',
      primaryButtonType: 'goto_page',
      primaryButtonTarget: '/content/tavro/en/shop/plans.html',
      primaryButtonName: 'See plans',
    },
  },
];
