/*
 * Builds the allowances that offers contain; data and voice accept changes to their defaults, of
 * which two ready sets are kept here.
 */
import type { Allowance } from '../../records/shop';

type More = Partial<Omit<Allowance, 'id' | 'amount'>>;

/**
 * The spread comes last so that more wins over the defaults; its type keeps id and amount out.
 */
export const data = (id: string, amount: Allowance['amount'], more: More = {}): Allowance => ({
  id,
  kind: 'Data',
  amount,
  inPlan: true,
  title: { en: 'Data', ar: 'البيانات' },
  ...more,
});

export const voice = (id: string, amount: Allowance['amount'], more: More = {}): Allowance => ({
  id,
  kind: 'Voice',
  amount,
  inPlan: true,
  title: { en: 'Local minutes', ar: 'دقائق محلية' },
  ...more,
});

export const messages = (id: string, amount: number): Allowance => ({
  id,
  kind: 'SMS',
  amount,
  inPlan: false,
  title: { en: 'Text messages', ar: 'الرسائل النصية' },
});

export const SOCIAL_MEDIA: More = {
  inPlan: false,
  title: { en: 'Social media', ar: 'التواصل الاجتماعي' },
};

export const ABROAD: More = {
  inPlan: false,
  title: { en: 'Calls abroad', ar: 'دقائق دولية' },
};
