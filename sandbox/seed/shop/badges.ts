import type { Badge } from '../../records/shop';

export const NEW: Badge = {
  name: 'new',
  title: { en: 'New', ar: 'جديد' },
  backgroundColor: '#00B0B9',
  textColor: '#FFFFFF',
};

export const OFFER: Badge = {
  name: 'offer',
  title: { en: 'Offer', ar: 'عرض' },
  backgroundColor: '#EE7038',
  textColor: '#FFFFFF',
};

export const LOVED: Badge = {
  name: 'loved',
  title: { en: 'Often chosen', ar: 'الأكثر اختيارًا' },
  backgroundColor: '#FFCD00',
  textColor: '#0B1818',
};
