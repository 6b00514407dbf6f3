/** The pages that links name. */
export const DynalinkPages = {
  /** A part of the path, not a page. */
  SHOP_CAT_PROD: '/shop/',
  SHOP: 'shop.html',
  RECHARGE: 'recharge.html',
  REVIDAD: 'my-tavro.html',
  INBOX: 'inbox.html',
  ORDERS: 'my-orders.html',
  PROFILE: 'profile.html',
  MANAGE_ACCOUNT: 'manage-account.html',
  PAYMENT_PREFERENCES: 'payment-preferences.html',
  PAYMENT_PREFERENCES_ADD: 'payment-preferences-add.html',
  USAGE_HISTORY: 'history.html',
  REWARDS: 'earn-rewards.html',
  HELP: 'help.html',
  TROUBLESHOOTING: 'troubleshooting.html',
  COMMUNITY: 'community.html',
  CHAT: 'chat.html',
  PLANS: 'plans.html',
  BOOSTERS: 'boosters.html',
  TRANSFER_OWNERSHIP: 'transfer-ownership.html',
  PRODUCT_DETAIL: 'product-detail.html',
  ESIM_INSTALL: 'esim-install.html',
  SIM_SELF_ACTIVATION: 'sim-self-activation.html',
} as const;

/** The query keys that the router reads. */
export const LinkKeys = {
  ShopCategory: 'dl_shopcat',
  ItemId: 'dl_itemid',
  PaymentMethod: 'dl_payment',
  ProductId: 'productId',
  CampaignId: 'campaignId',
  CampaignSegment: 'campaignSegment',
  Invoice: 'inv',
  ActivationCode: 'activationCode',
} as const;
