/** Routes of the account-home stack. */
export const ReVidadStackScreensEnum = {
  HOME: 'Home',
  PROFILE: 'Profile',
  RECHARGE: 'Recharge',
  PRODUCT_DETAIL: 'ProductDetail',
  SHOP: 'Shop',
  SHARED: 'Shared',
  UPGRADE_DOWNGRADE: 'upgradeDowngrade',
  MANAGE: 'Manage',
  SELF_ACTIVATION_DOWNLOAD: 'selfActivationDownload',
  MORE_OPTIONS: 'moreOptions',
} as const;
