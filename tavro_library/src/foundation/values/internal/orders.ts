/** Order states, in the spelling of the server. */
export enum ProductOrderStateEnum {
  OPEN_NOT_STARTED = 'OPEN.NOT_STARTED',
  OPEN_SCHEDULED = 'OPEN.SCHEDULED',
  OPEN_SUSPENDED = 'OPEN.SUSPENDED',
  OPEN_SUSPENDED_BYCLIENT = 'OPEN.SUSPENDED.BYCLIENT',
  OPEN_SUSPENDED_AWAITING_INPUT = 'OPEN.SUSPENDED.AWAITING_INPUT',
  OPEN_SUSPENDED_AWAITING_VALIDATION = 'OPEN.SUSPENDED.AWAITING_VALIDATION',
  OPEN_SUSPENDED_DEPENDECY = 'OPEN.SUSPENDED.DEPENDECY',
  OPEN_PROCESSING = 'OPEN.PROCESSING',
  CLOSED_ABORTED_ABORTED_BYCLIENT = 'CLOSED.ABORTED.ABORTED_BYCLIENT',
  CLOSED_ABORTED_ABORTED_BYSERVER = 'CLOSED.ABORTED.ABORTED_BYSERVER',
  CLOSED_COMPLETED = 'CLOSED.COMPLETED',
  OPEN_PROCESSING_RUNNING = 'OPEN.PROCESSING.RUNNING',
  OPEN_PROCESSING_PONR = 'OPEN.PROCESSING.PoNR',
  ERROR = 'ERROR',
}

/** Order statuses as the care portal shows them. */
export enum OrderManagementStatusEnum {
  IN_PROGRESS = 'in_progress',
  SUSPENDED = 'suspended',
  CANCELLED_BY_CUSTOMER = 'cancelled_by_customer',
  CANCELLED_BY_LMD = 'cancelled_by_lmd',
  COMPLETED = 'completed',
  ERROR = 'error',
}

/** Value of an order's `orderType` characteristic. */
export enum OrderTypeEnum {
  NEW_SIM_ACTIVATION = 'NEWSIM_ACTIVATION',
  MNP_PORTIN = 'MNP_PORTIN',
  SIM_SWAP = 'SIMSWAP',
  TOO = 'TOO',
}

/** Order types that order queries ask for. */
export enum ServerOrderTypeEnum {
  SWAP = 'SWAP',
  ACTIVATION = 'ACTIVATION',
  MNP = 'MNP',
  TERMINATE_SUBSCRIPTION = 'TERMINATE_SUBSCRIPTION',
  MNP_PORTOUT = 'MNP_PORTOUT',
  TOO = 'TOO',
  ESIM_SWAP = 'ESIMSWAP',
  SIM_SWAP = 'SIMSWAP',
}

export enum ServerOrderSubTypeEnum {
  SIM = 'SIM',
  NEW = 'NEW',
  IN = 'IN',
  OUT = 'OUT',
}

/** Orders of a line that can be looked up. */
export enum OrderKindEnum {
  SIM_SWAP = 'simSwap',
  ACTIVATION = 'activation',
  PORT_IN = 'portIn',
  PORT_OUT = 'portOut',
}

export enum EligibilityTypeEnum {
  TOO = 'TOO',
  Eligibility = 'eligibility',
}

/** Related entities of the registration of a line. */
export enum RegistryRelatedEntityTypeEnum {
  order = 'order',
  user = 'user',
  customer = 'customerId',
}

/** Types of an order's related entities. */
export enum RelatedPartyTypeEnum {
  Agent = 'Agent',
  Place = 'Place',
  Customer = 'Customer',
  Account = 'Account',
  Subscriber = 'Subscriber',
  PayerAccount = 'PayerAccount',
  User = 'User',
  Channel = 'Channel',
  /** A SIM card. */
  Iccid = 'ICCID',
}

/** Names of the details that a related entity carries, in the spelling of the server. */
export enum EntityDetailNameEnum {
  Address = 'address',
  Area = 'area',
  ContactNumber = 'contactNumber',
  Remarks = 'remarks',
  LocationId = 'locationId',
  City = 'city',
  Coordinates = 'coordinates',
  SubscriberId = 'subscriberIndentity',
  Name = 'name',
  Gender = 'gender',
  LanguagePreference = 'languagePreference',
  Email = 'contactEmail',
  LoggedIn = 'isLoggedIn',
  Amount = 'amount',
  Currency = 'currency',
  UniqueTransactionId = 'uniqueTransactionId',
  TotalPaidAmount = 'totalPaidAmount',
  PhoneNumber = 'phoneNumber',
  CustomerId = 'customerIdNumber',
  FirstName = 'firstName',
  FatherName = 'fatherName',
  Nationality = 'nationality',
  AgentReferralCode = 'agentReferralCode',
}

/** Names of an order's attributes. */
export enum OrderCharacteristicNameEnum {
  OrderType = 'orderType',
  PaymentMode = 'paymentMode',
  OrderRequestType = 'orderRequestType',
  DeliveryOrderId = 'deliveryOrderId',
  Fulfiller = 'fulfiller',
  Cancellable = 'isCancellable',
  CancellationReason = 'cancellationReason',
  CancellationDescription = 'cancellationDescription',
  CancellerName = 'cancellerName',
  CancellerCode = 'cancellerCode',
  AuthenticationStatus = 'authenticationStatus',
  TransactionDate = 'externalTimestamp',
  TransactionId = 'externalTransactionId',
  AuthenticationErrorCode = 'authenticationErrorCode',
  PIN1 = 'pin1',
  PIN2 = 'pin2',
  PUK1 = 'puk1',
  PUK2 = 'puk2',
  MSISDN = 'reference',
  FirstTimeLogin = 'firstLoginTime',
  FirstAccountMsisdn = 'firstAccountMSISDN',
  NprStatus = 'nprStatus',
  AgentReferralCode = 'agentReferralCode',
}

/** Every state that begins with "OPEN", in the order in which order queries list them. */
export const OPEN_ORDER_STATES: readonly ProductOrderStateEnum[] = Object.values(
  ProductOrderStateEnum,
).filter((state) => state.startsWith('OPEN.'));

/** Without the suspended ones, by which nothing is being changed. */
export const RUNNING_ORDER_STATES = OPEN_ORDER_STATES.filter(
  (state) => !state.startsWith(ProductOrderStateEnum.OPEN_SUSPENDED),
);

const { IN_PROGRESS, SUSPENDED, CANCELLED_BY_CUSTOMER, CANCELLED_BY_LMD, COMPLETED, ERROR } =
  OrderManagementStatusEnum;

/** A state that isn't listed here has no status to show. */
export const ORDER_MANAGEMENT_STATUS_BY_STATE: Readonly<
  Partial<Record<string, OrderManagementStatusEnum>>
> = {
  [ProductOrderStateEnum.OPEN_NOT_STARTED]: IN_PROGRESS,
  [ProductOrderStateEnum.OPEN_SCHEDULED]: IN_PROGRESS,
  [ProductOrderStateEnum.OPEN_PROCESSING]: IN_PROGRESS,
  [ProductOrderStateEnum.OPEN_PROCESSING_RUNNING]: IN_PROGRESS,
  [ProductOrderStateEnum.OPEN_PROCESSING_PONR]: IN_PROGRESS,
  [ProductOrderStateEnum.OPEN_SUSPENDED]: SUSPENDED,
  [ProductOrderStateEnum.OPEN_SUSPENDED_BYCLIENT]: SUSPENDED,
  [ProductOrderStateEnum.OPEN_SUSPENDED_AWAITING_INPUT]: SUSPENDED,
  [ProductOrderStateEnum.OPEN_SUSPENDED_AWAITING_VALIDATION]: SUSPENDED,
  [ProductOrderStateEnum.OPEN_SUSPENDED_DEPENDECY]: SUSPENDED,
  [ProductOrderStateEnum.CLOSED_ABORTED_ABORTED_BYCLIENT]: CANCELLED_BY_CUSTOMER,
  [ProductOrderStateEnum.CLOSED_ABORTED_ABORTED_BYSERVER]: CANCELLED_BY_LMD,
  [ProductOrderStateEnum.CLOSED_COMPLETED]: COMPLETED,
  [ProductOrderStateEnum.ERROR]: ERROR,
} satisfies Record<ProductOrderStateEnum, OrderManagementStatusEnum>;

/** What the care portal can search orders by. */
export enum OrderSearchFieldEnum {
  MSISDN = 'msisdn',
  PROMO_CODE = 'promoCode',
  PAYMENT_ID = 'paymentId',
  ORDER_NUMBER = 'orderNumber',
  DELIVERY_ORDER_NUMBER = 'deliveryOrderNumber',
  CONTACT_NUMBER = 'contactNumber',
  ORDER_STATUS = 'orderStatus',
  ICCID = 'iccid',
  CUSTOMER_ID = 'customerId',
}
