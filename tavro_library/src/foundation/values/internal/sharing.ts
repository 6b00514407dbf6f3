/** The server's ways of sharing a plan. */
export enum SharePoolTypeEnum {
  FIRST_COME = 'SHARED_POOL',
  ALLOCATED = 'RESERVED_POOL',
}

/** The "@type" of a sharing request. */
export enum SharingTypeEnum {
  WALLET_SHARE = 'wallet-sharing',
  OFFER_SHARE = 'offer-sharing',
}
