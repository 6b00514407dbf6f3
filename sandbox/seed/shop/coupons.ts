export type Coupon = {
  code: string;
  type: 'promo' | 'referral';
  /** Off everything that is in the cart. A referral only brings points to whoever has invited. */
  percentage: number;
  isSpent?: boolean;
};

export const coupons: Coupon[] = [
  { code: 'WELCOME10', type: 'promo', percentage: 10 },
  { code: 'SUMMER25', type: 'promo', percentage: 25, isSpent: true },
  { code: 'MTAV01', type: 'referral', percentage: 0 },
];
