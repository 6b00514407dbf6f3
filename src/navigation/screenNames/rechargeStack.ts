/** Routes of the recharge stack and of the payment steps inside it. */
export const RechargeStackScreensEnum = {
  SELECT_RECHARGE_PAYMENT: 'SelectRechargePayment',
  RECHARGE: 'Recharge',
  CONFIRM_RECHARGE_PAYMENT: 'ConfirmRechargePayment',
  RECHARGE_SUB_SCREENS: 'RechargeSubScreens',
  RECHARGE_SUCCESS: 'RechargeSuccess',
} as const;

/** How the recharge journey begins. */
export const RechargeTypeEnum = {
  MANAGE: 'manage',
  DEFAULT: 'default',
  DOVI_CARD: 'dovi_card',
} as const;

export type RechargeType = (typeof RechargeTypeEnum)[keyof typeof RechargeTypeEnum];
