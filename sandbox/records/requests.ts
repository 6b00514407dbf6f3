/** One person offers a line to another, who accepts it with a cart of their own. */
export type OwnershipTransfer = {
  id: string;
  lineId: string;
  senderSsoId: string;
  receiver: { id: string; type: '1' | '2' };
  state: 'open' | 'new_activation' | 'canceled' | 'completed';
  expiresAt: string;
  /** Of who gives the line away. */
  cartId: string;
  /** Of who takes it. */
  activationCartId: string;
  /** Open until the line has a new owner, or stays. */
  orderId: string;
};

/** A terminated number that is to come back to who had it. */
export type Reactivation = {
  id: string;
  msisdn: string;
  /** Another number of theirs, by which they are reached. */
  registeredNumber: string;
  idNumber: string;
  state: 'open' | 'new_activation';
  expiresAt: string;
  cartId: string;
};

/** The person picks the number shown in the national identity app, which then vouches for them. */
export type IdentityCheck = {
  transactionId: string;
  idNumber: string;
  numberToPick: string;
  state: 'waiting' | 'accepted' | 'rejected';
  /** Nobody can answer after this moment. */
  endsAt: number;
  token?: string;
};

/** A login on the government's web page, by which a person vouches for a line. */
export type IdentityLogin = {
  sessionId: string;
  idNumber: string;
  returnsTo: string;
  token?: string;
};
