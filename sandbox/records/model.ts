import type { BulkMessage, BulkTagLink, NumberFile, Tag, TagLink } from './care';
import type { Cart } from './carts';
import type { Device, InboxMessage, Push } from './messages';
import type { Order } from './orders';
import type { Payment, SavedCard } from './payments';
import type {
  Account,
  Address,
  ContactMedium,
  Join,
  Line,
  Person,
  TerminatedNumber,
} from './people';
import type { AccountProduct, UsageRecord } from './plans';
import type { IdentityCheck, IdentityLogin, OwnershipTransfer, Reactivation } from './requests';
import type { LoyaltyAccount, Referral, Ticket } from './service';
import type { CardAtHand, NumberReservation, Stock, Voucher } from './shop';

/** Everything that the back end knows. What can be told from it is derived, never kept beside it. */
export type Model = {
  people: Person[];
  contactMedia: ContactMedium[];
  addresses: Address[];

  accounts: Account[];
  lines: Line[];
  terminatedNumbers: TerminatedNumber[];
  joins: Join[];
  products: AccountProduct[];
  usage: UsageRecord[];

  stocks: Stock[];
  numberReservations: NumberReservation[];
  cardsAtHand: CardAtHand[];
  vouchers: Voucher[];

  carts: Cart[];
  orders: Order[];
  /** How the next order ends, if not well. */
  nextOrderEnd?: Pick<Order, 'end' | 'identityError'>;
  /** The shop has hundreds of devices. */
  hasManyDevices?: boolean;
  payments: Payment[];
  savedCards: SavedCard[];

  transfers: OwnershipTransfer[];
  reactivations: Reactivation[];
  identityChecks: IdentityCheck[];
  identityLogins: IdentityLogin[];

  devices: Device[];
  pushes: Push[];
  messages: InboxMessage[];

  numberFiles: NumberFile[];
  bulkMessages: BulkMessage[];
  tags: Tag[];
  tagLinks: TagLink[];
  bulkTagLinks: BulkTagLink[];

  tickets: Ticket[];
  loyaltyAccounts: LoyaltyAccount[];
  referrals: Referral[];
};

/** Seed records write their dates as distances from today, in days. */
export type Seeded<T, Dates extends keyof T> = {
  [Key in keyof T]: Key extends Dates ? number : T[Key];
};
