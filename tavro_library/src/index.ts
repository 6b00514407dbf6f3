export * from './catalogue/basketAddProduct';
export type { BundleExtra, ValidityOption } from './catalogue/bundleAllowances';
export * from './catalogue/favorites';
export * from './catalogue/inAppProducts';
export type { PillOption, SelectedPill, SelectedPills } from './catalogue/pillOptions';
export { getAmountSize, type PlanValue } from './catalogue/planAllowances';
export { preloadShopCategories } from './catalogue/loadShopCategories';
export * from './catalogue/planListItem';
export type { CampaignParams } from './catalogue/productBasketInputs';
export * from './catalogue/productData';
export * from './catalogue/shopBasketOperations';
export type {
  PlanCardAllowance,
  PlanValidity,
  ShopPlanCard,
  ShopPlanPrice,
} from './catalogue/shopPlanCards';
export type { CatalogueCategory } from './catalogue/shopCategories';
export type { DeliveryCity } from './catalogue/stock';
export type {
  OrderByOption,
  ShopFilter,
  FilterOption,
  FilterColor,
  FilterRange,
} from './catalogue/shopFilters';
export type { AddToBasketCallbacks, BuyNowResult } from './catalogue/useAddToBasketActions';
export type { SelectedFilterOption } from './catalogue/useCategoryProductsQuery';
export * from './catalogue/useLineChoice';
export {
  usePlanCatalogueProducts,
  type CategoryProductsRequest,
} from './catalogue/usePlanCatalogueProducts';
export * from './catalogue/usePlanSelectionList';
export * from './catalogue/useProductChoice';
export * from './catalogue/useBasketEditLogic';
export * from './catalogue/useRecommendedProductsLogic';
export * from './catalogue/useShopBasket';
export type { ShopInitialData } from './catalogue/useShopCategoriesQuery';
export * from './catalogue/useShopByopLogic';
export * from './catalogue/useShopGiftableProductLogic';
export * from './catalogue/useShopLogic';
export * from './catalogue/useShopPlansByop';
export * from './catalogue/useShopPlansLogic';
export * from './catalogue/useShopProductDetailsLogic';
export * from './catalogue/useShopSimSwap';
export * from './catalogue/useShopVariantsQuery';
export * from './catalogue/variants';
export * from './catalogue/cartUpdateRecords';
export type {
  CatalogueContentProduct,
  ContentLimits,
  ContentMark,
  ServerProductContent,
  ContentVariants,
  ContentVariant,
} from './catalogue/contentProduct';
export {
  isOrderAwaitedInView,
  noteCheckoutInView,
  useAwaitedOrders,
  useBuyerId,
} from './checkout/checkoutsInView';
export * from './checkout/bought';
export * from './checkout/checkoutContexts';
export * from './checkout/checkoutSteps';
export * from './checkout/checkoutSummary';
export * from './checkout/deletePlanSteps';
export * from './checkout/identityRules';
export * from './checkout/invoice';
export * from './checkout/payments/applePayRequest';
export * from './checkout/payments/cardBrands';
export { type CardDetails, hideCardData } from './checkout/payments/gatewayFields';
export * from './checkout/payments/gatewayPages';
export * from './checkout/payments/paymentErrors';
export {
  type FailedPayment,
  hasPaymentFailed,
  type PaymentResult,
} from './checkout/payments/paymentStates';
export * from './checkout/payments/savedCardRecords';
export type { ApplePayToken } from './checkout/payments/submissionDetails';
export * from './checkout/payments/useApplePayOnCheckout';
export * from './checkout/payments/useCheckoutCommonPayment';
export * from './checkout/payments/useCheckoutPaymentStepV2';
export * from './checkout/payments/useSavedCreditCardOnCheckout';
export * from './checkout/payments/useTokenizedCardOnCheckout';
export * from './checkout/payments/useVekBankPaymentLogic';
export type { VekPayError, VekPayErrorDisplayType } from './checkout/payments/vekPayErrors';
export * from './checkout/getBuyerIdentity';
export { type AssociatedIdType, type IdType, matchIdTypeByFirstDigit } from './checkout/idTypes';
export { recallOrder } from './checkout/placeOrder';
export * from './checkout/purchaseSummaries';
export type { FixedRechargeAmount, VariableRechargeAmount } from './checkout/rechargeOffers';
export * from './checkout/savedCards';
export * from './checkout/targetNumberErrors';
export * from './catalogue/useBasketPromoCode';
export * from './checkout/useBought';
export * from './checkout/useCheckoutAdminSelection';
export * from './checkout/useCheckoutManager';
export * from './checkout/useCheckoutSubmitSummary';
export * from './checkout/useNewCheckoutManager';
export * from './checkout/useOrderNews';
export * from './checkout/useOrderNumber';
export * from './checkout/useRecharge';
export type { SelectedContact } from './catalogue/useSelectContactLogic';
export * from './checkout/useSubscriptionDesignation';
export * from './checkout/useWalletLogic';
export * from './delivery/addressInfo';
export { findCityOfAddress } from './delivery/deliveryCities';
export * from './delivery/deliveryDetailsForm';
export * from './delivery/mapsService';
export { TVR_3814_mock_location, TVR_69_default_location } from './delivery/sampleLocations';
export {
  mapAddressToForm,
  mapLocalInterfaceToMap,
  type ProfileAddressItem,
} from './delivery/savedAddresses';
export type { SelectedAddressInfo } from './delivery/selectedAddress';
export * from './delivery/useAutoCompleteOperations';
export * from './delivery/useCheckoutDeliveryLogic';
export * from './delivery/useCheckoutDeliveryToAddress';
export * from './delivery/useDeliveryContactVerification';
export type { DeviceLocation } from './delivery/useDeliveryPoint';
export * from './delivery/useMapOperations';
export * from './delivery/useMapToCity';
export * from './foundation/analytics/ecommerce';
export * from './foundation/analytics/eventNames';
export * from './foundation/analytics/labels';
export * from './foundation/analytics/useAnalytics';
export type { AnalyticsUserProperties } from './foundation/analytics/userProperties';
export type { CheckoutDetail, ServerCheckoutStep } from './foundation/calls/checkoutManagement';
export type { MirelJoinContent } from './foundation/calls/contentServer';
export type { CatalogueContext } from './foundation/calls/contexts';
export type {
  ContactPreference,
  CustomerContact,
  SavedAddress,
} from './foundation/calls/customerManagement';
export type {
  CategoryContent,
  HelpPageLink,
  RefundReason,
} from './foundation/calls/deliveryContent';
export {
  createGovernmentAuthSession,
  fetchNafathAuthorizationStatus,
  getNafathAuthRequest,
  requestNafathAuthorization,
  requestNafathDeliveryOrderAuthorization,
} from './foundation/calls/governmentAuth';
export type {
  OfferAllowance,
  OfferCharacteristic,
  OfferPrice,
  ProductOffer,
  OfferFilter,
  ServerCategory,
} from './foundation/calls/productManagement';
export * from './foundation/calls/resource';
export type {
  ServerTicket,
  TicketReferenceData,
  TicketReferenceEntry,
  TicketTripletQuery,
} from './foundation/calls/troubleTicket';
export type * from './foundation/configuration/cacheRules';
export * from './foundation/configuration/clientValues';
export * from './foundation/configuration/configs';
export * from './foundation/configuration/decrypt';
export * from './foundation/configuration/dynamicConfiguration';
export * from './foundation/configuration/libraryConfig';
export * from './foundation/configuration/useInit';
export * from './foundation/flags/FeatureToggles';
export * from './foundation/flags/featureFlags';
export {
  getFormattedAddress,
  isNationalAddress,
  toCoordinate,
} from './foundation/helpers/addresses';
export { isUnlimitedValue } from './foundation/helpers/allowanceUnits';
export * from './foundation/helpers/allowances';
export * from './foundation/helpers/basketCodes';
export {
  convertGregorianToHijri,
  convertHijriToGregorian,
  formatDateStringWithLeadingZeros,
  FormatedDatesOutputFormat,
  getGregorianDateValue,
  getHijriDateValue,
  isDateHijri,
  toHijriIsoDate,
} from './foundation/helpers/birthDates';
export { CalendarFieldType } from './foundation/helpers/calendars';
export * from './foundation/helpers/cards';
export * from './foundation/helpers/contentPictures';
export { DataSizeConverter, DataSizeUnitEnum } from './foundation/helpers/dataSizes';
export {
  daysBetween,
  extractDate,
  formatBirthDate,
  formatDate,
  formatDayAndMonth,
  isDateValid,
  isToday,
  isYesterday,
  padToTwoDigits,
  secondsBetween,
  startOfDay,
  withLeadingZero,
} from './foundation/helpers/dates';
export type { StartDateLabel } from './foundation/helpers/daysLeft';
export {
  getCustomerEmailValidationSchema,
  getTOOEligibilityConfirmedSchema,
  simSelfActivationValidationSchema,
} from './foundation/helpers/formSchemas';
export * from './foundation/helpers/formValues';
export { getNamedMsisdn, toLineText } from './foundation/helpers/invoices';
export * from './foundation/helpers/mobileNumberValidations';
export * from './foundation/helpers/money';
export { generateArrayOfMonthLabels } from './foundation/helpers/monthNames';
export { DEFAULT_OTP_EXPIRATION_IN_SECONDS } from './foundation/helpers/oneTimeCodes';
export {
  formatPhoneNumber,
  groupPhoneNumber,
  isIndicativeValid,
  isSaudiIndicative,
  isValidMobileNumber,
  mobileNumberDigits,
  numberCleanup,
  transformPhoneNumber,
} from './foundation/helpers/phoneNumbers';
export * from './foundation/helpers/pointsProducts';
export * from './foundation/helpers/portalForms';
export {
  mapSearchParamsFromObj,
  parseUrlForQueryStringParams,
  type QueryRecord,
} from './foundation/helpers/queryTexts';
export * from './foundation/helpers/rechargeTargets';
export { typedObjectEntries } from './foundation/helpers/records';
export * from './foundation/helpers/referenceData';
export * from './foundation/helpers/refunds';
export * from './foundation/helpers/shopDefaults';
export * from './foundation/helpers/simSwap';
export {
  isEmailValid,
  isNaNumber,
  stringIncludes,
  validateNumberIdFormat,
} from './foundation/helpers/textChecks';
export { useDatePicker } from './foundation/helpers/useDatePicker';
export * from './foundation/helpers/variants';
export * from './foundation/holders/clientBasket';
export * from './foundation/holders/createStore';
export * from './foundation/holders/feedback';
export * from './foundation/holders/inboxBadge';
export { planChanges } from './foundation/holders/planChanges';
export * from './foundation/holders/serverCart';
export {
  BasketProvider,
  type ShopBasket,
  ShopBasketContext,
} from './foundation/holders/shopBasket';
export { type StartLoad, useNewest } from './foundation/newest';
export * from './foundation/onboarding/useOnboardingLogic';
export * from './foundation/requests/apiResponse';
export * from './foundation/requests/requestValues';
export * from './foundation/session/SessionProvider';
export type { RequestTokens } from './foundation/session/requestTokens';
export { onSessionEnd } from './foundation/session/sessionStore';
export * from './foundation/session/accountPicker';
export * from './foundation/session/deviceRegistration';
export * from './foundation/session/jwtMsisdn';
export * from './foundation/session/loginErrors';
export * from './foundation/session/otpErrors';
export * from './foundation/session/pushMessages';
export { findOwnLine, findSelectedLine } from './foundation/session/selectedLine';
export * from './foundation/session/sessionContext';
export {
  getAgentSessionFromStorage,
  getSessionFromStorage,
  setAgentSessionInStorage,
  setSessionInStorage,
  tokenStorageKeys,
} from './foundation/session/sessionStorage';
export { signOut } from './foundation/session/signOut';
export * from './foundation/session/useAccountSession';
export { useCurrentLines } from './foundation/session/useCurrentLines';
export type { LoginCredentials } from './foundation/session/useLogin';
export * from './foundation/session/useRefreshToken';
export * from './foundation/session/useRememberSession';
export * from './foundation/session/useRetryMechanism';
export * from './foundation/session/useSessionOperations';
export * from './foundation/session/useSessionOperationsV2';
export * from './foundation/session/userSession';
export * from './foundation/timers/useDelayedAction';
export * from './foundation/timers/useTimer';
export type { LoadState } from './foundation/useRequest';
export * from './foundation/useSelectionLoad';
export * from './foundation/values/accounts';
export * from './foundation/values/activation';
export * from './foundation/values/allowances';
export * from './foundation/values/basket';
export * from './foundation/values/buttons';
export * from './foundation/values/cart';
export * from './foundation/values/catalogue';
export * from './foundation/values/checkout';
export * from './foundation/values/complaints';
export * from './foundation/values/countryCodes';
export * from './foundation/values/currency';
export * from './foundation/values/customers';
export * from './foundation/values/history';
export * from './foundation/values/inbox';
export { CustomerValidationErrorCodeEnum } from './foundation/values/internal/identity';
export * from './foundation/values/lineServices';
export * from './foundation/values/nafath';
export * from './foundation/values/nationalities';
export * from './foundation/values/oneTimeCodes';
export * from './foundation/values/orders';
export * from './foundation/values/paymentFlows';
export * from './foundation/values/payments';
export * from './foundation/values/plans';
export * from './foundation/values/platforms';
export * from './foundation/values/profile';
export * from './foundation/values/purchaseLabels';
export * from './foundation/values/rewards';
export * from './foundation/values/shopDisplay';
export * from './foundation/values/tickets';
export * from './foundation/values/troubleshooting';
export * from './foundation/values/weekDays';
export * from './foundation/versionCheck/useVersionCheck';
export * from './foundation/versionCheck/versions';
export * from './foundation/writeQueue';
export * from './identity/activation/activationForm';
export * from './identity/activation/activationOrder';
export * from './identity/activation/biometricValidation';
export * from './identity/activation/cartEsim';
export * from './identity/activation/useCheckoutEsimValidation';
export * from './identity/activation/useSelfActivationLogic';
export * from './identity/activation/useSimSelectionStep';
export * from './identity/activation/useSimSelfActivation';
export * from './identity/activation/useSimSelfActivationLogic';
export * from './identity/activation/useSimSelfActivationPromoCode';
export * from './identity/approval/buildGovernmentAuthLink';
export * from './identity/approval/nafathServiceNames';
export * from './identity/approval/nafathStatusTexts';
export * from './identity/approval/useNafathAuth';
export * from './identity/approval/useNafathAuthOnCheckout';
export type { NafathAuthData, NafathPollingOptions } from './identity/approval/useNafathPolling';
export * from './identity/buildOtpGenerateRequest';
export * from './identity/customerValidation';
export * from './checkout/getIdentityPhoneNumber';
export type { CheckoutPaymentParams } from './checkout/payments/usePaymentParams';
export * from './identity/getPurchasingMsisdn';
export * from './identity/getIndicativeAndNumberFromDefault';
export * from './identity/identityForms';
export * from './identity/nationalities';
export type { DonorOperator } from './identity/numbers/donorOperators';
export type * from './identity/numbers/msisdnSelection';
export type { RefusedNumberNotice } from './identity/numbers/refusedNumbers';
export * from './identity/numbers/stringHighlight';
export * from './identity/numbers/useCheckoutSelectNumberStep';
export * from './identity/numbers/useCheckoutSelectNumberStepV2';
export * from './identity/numbers/useExistingNumberLogic';
export * from './identity/numbers/useExistingNumberV2';
export * from './identity/numbers/useNewNumber';
export * from './identity/numbers/useNewNumberV2';
export * from './identity/otpRestrictions';
export * from './identity/personalData/personalDataForm';
export * from './identity/personalData/useCheckoutEsimRegistration';
export * from './identity/personalData/useCheckoutPersonalData';
export * from './identity/useCheckoutContactOtp';
export * from './identity/useCheckoutDefaultOtp';
export * from './identity/useCheckoutGovernmentVerification';
export * from './identity/useCheckoutIdentityValidation';
export * from './identity/useCheckoutIdentityValidationV2';
export * from './identity/useCheckoutIdentityValidationV3';
export * from './identity/useCheckoutRegisteredNumberValidation';
export * from './identity/useCheckoutServiceVerification';
export type { CodeStepCallbacks } from './identity/useCodeStep';
export * from './identity/useIdTypesLogic';
export * from './identity/useNationalAddressLookup';
export type { ActionFeedback } from './lines/actionFeedback';
export type { CustomerContact as ReachableContact } from './lines/manageNumberOtp';
export type { CorvelAction } from './lines/corvelActions';
export type { ControlLiteProduct } from './lines/lineCarts';
export type { LineRequest } from './lines/lineRequests';
export type { ManageAccountConfirmation, ManageAccountSuccess } from './lines/manageAccountTexts';
export * from './lines/manageBalanceOptions';
export {
  getActionsWarningMessage,
  type MoreOption,
  type MoreOptionsSelectedAction,
} from './lines/moreOptions';
export type { NumberAction } from './lines/numberActions';
export * from './lines/ownershipTransferForm';
export type { OwnershipTransferRequest } from './lines/ownershipTransferRequests';
export { buildRegisterTypeOptions, type RegisterAction } from './lines/registerActions';
export {
  buildRegistryAccountsPayload,
  type RegisterOrderInformation,
  type Registration,
} from './lines/registerLine';
export {
  CANCEL_CONFIRMATION,
  SERVICE_LIST_LIMIT,
  type ServiceCountry,
  type ServiceListItem,
  type ServiceManagementData,
  type ServiceManagementMainAction,
  toCountryItem,
  type ServiceConfirmationStep,
} from './lines/serviceLists';
export type { LinePlanSelectionOptions } from './lines/useLinePlanSelection';
export type { OnLineServiceBasket } from './lines/useLineServiceBasket';
export * from './lines/useManageAccountLogic';
export type { AccountLineView } from './lines/useManageAccountNumbers';
export * from './lines/useManageAccountMoreOptions';
export * from './lines/useManageBalanceLogic';
export * from './lines/useRegistry';
export * from './lines/useSdfProductsLogic';
export * from './lines/useServiceManagement';
export * from './lines/useSharePlanLogic';
export * from './lines/useTerminateSim';
export * from './lines/useTransferOfOwnership';
export * from './lines/useTransferOwnershipActivation';
export * from './lines/useTransferOwnershipPlanSelection';
export * from './plans/accountPlans';
export type * from './plans/historyDates';
export * from './plans/historyFilters';
export type { PlanHistoryGroup, PlanHistoryItem } from './plans/plansHistory';
export { preloadAccountPlans, preloadAccountProducts } from './plans/preloadAccountPlans';
export * from './plans/productInfo';
export type { SharedProductOffer } from './plans/shareCalls';
export type * from './plans/sharedAllowances';
export type { TransactionDetailRow, TransactionDetailLine } from './plans/transactionDetails';
export type {
  TransactionDay,
  TransactionElement,
  TransactionPaymentLine,
} from './plans/transactions';
export type { UsageChart } from './plans/usageChart';
export { getHistoryModalProps, mapHistoryListItems } from './plans/usageItemDetails';
export * from './plans/usageLabels';
export * from './plans/usageRecords';
export * from './plans/usageTotals';
export * from './plans/useHistoryLogic';
export * from './plans/usePlansHistoryLogic';
export * from './plans/usePillsLogic';
export * from './plans/useReVidadActions';
export * from './plans/useReVidadLogic';
export * from './plans/useSimHistoryLogic';
export * from './plans/useTransactionHistoryLogic';
export * from './plans/useUsageHistoryLogic';
export * from './plans/useUsageHistoryTotalQuery';
export * from './portals/AgentSessionProvider';
export * from './portals/accountLifecycle';
export {
  AgentSessionContext,
  type AgentSession,
  AgentSessionProviderRoleEnum,
  agentSessionReducer,
  type AgentRequestTokens,
} from './foundation/session/agentSession';
export {
  AgentGroupEnum,
  createAgentSessionFromToken,
  isAgentToken,
  setAgentRequestTokens,
} from './portals/agentTokens';
export type { CareUsageHistoryRow } from './portals/careUsageHistory';
export type { ComplaintVariableField, ComplaintAllowedValue } from './portals/complaintFields';
export {
  type ComplaintFormField,
  type ComplaintFormSection,
  type ComplaintFormValues,
  type ComplaintSubTypeOption,
  type ComplaintTypeOption,
  CREATE_COMPLAINT_INITIAL_VALUES,
  createComplaintFormHelper,
  createComplaintValidationSchema,
  getInitialValuesFromVariableFields,
  handleTouchOnFieldsOnSubTypeChange,
  untouchableFieldsOnSubTypeChange,
} from './portals/complaintForm';
export type { ReactivationRequest } from './portals/reactivation';
export type { ReactivationFormValues } from './portals/reactivationSteps';
export type { ComplaintStatusView } from './portals/complaintStatus';
export type { EditedTicket } from './portals/careTicketRequests';
export {
  buildWalletAdjustmentCart,
  type CreditAdjustmentOption,
  CreditTypeAction,
  creditTypeActionLabels,
  getCreditTypeAction,
  mapCreditAdjustmentOptions,
  type WalletAdjustment,
} from './portals/creditAdjustments';
export * from './portals/orderDetails';
export * from './portals/orderSearch';
export * from './portals/useAgentSessionOperations';
export * from './portals/useBiometricCustomerValidation';
export {
  buildCareCompensationBasket,
  type CompensationProductOption,
  useCareCompensationLogic,
} from './portals/useCareCompensationLogic';
export * from './portals/useCheckoutDiscountSelection';
export * from './portals/useCheckoutRefund';
export * from './portals/useCreateComplaint';
export * from './portals/useCreditAccount';
export * from './portals/useCustomerManageAccountsLogic';
export * from './portals/useCustomerThreeSixtyLogic';
export * from './portals/useDeletePlanBasket';
export * from './portals/useDeletePlanCheckout';
export * from './portals/useMyActivationLogic';
export * from './portals/useNotificationManagementLogic';
export * from './portals/useOrderDetailsLogic';
export * from './portals/useOrderManagementLogic';
export type { CareHistoryDates } from './portals/usePagedHistory';
export * from './portals/useReactivateMsisdnLogic';
export * from './portals/useReactivationPlanSelection';
export * from './portals/useReactivationSubscriptions';
export * from './portals/useRememberAgentSession';
export * from './portals/useSmsHistoryCCPLogic';
export * from './portals/useTagManagementLogic';
export * from './portals/useTicketList';
export * from './portals/useTicketManagementLogic';
export * from './portals/useUsageHistoryCCPLogic';
export * from './portals/useViewComplaintStatus';
export type * from './profile/cardOptions';
export type { CommunicationChannelCard } from './profile/channelCards';
export type {
  CommunicationPreferencesRecord,
  ContactMediumPreference,
} from './profile/channelPreferences';
export type {
  HelpCommunityEntry,
  HelpSupportOption,
  HelpPageContent,
} from './profile/helpPageContent';
export type { InAppNotification, NotificationNavigation } from './profile/inAppNotification';
export type {
  InboxNotificationItem,
  InboxNotificationSection,
  MessageAvailability,
} from './profile/inboxSections';
export type { MirelAccountDetails, MirelMembership } from './foundation/calls/mirelAccount';
export type { ServerOrder } from './foundation/calls/orderLookups';
export type { NamedValue } from './foundation/helpers/entries';
export type { OrderRelatedEntity } from './foundation/helpers/orders';
export type { LoadingCallbacks } from './foundation/holders/useLoadingCallbacks';
export type { InboxNotificationTarget } from './profile/messageContent';
export {
  mapAemMirelPartnerDetails,
  type MirelPartner,
  type MirelPartnerCategory,
  RewardTypeEnum,
} from './profile/mirelPartners';
export {
  mirelHistoryDefaulFilter,
  MirelHistoryFilterPeriod,
  type MirelHistoryFilters,
  MirelHistoryFilterType,
  MirelHistoryFilterVariant,
  type MirelTransactionDay,
  type MirelTransactionItem,
} from './profile/mirelTransactions';
export type { CancellationFailure, OrderCancellationReason } from './profile/orderCancellation';
export * from './profile/profileRecords';
export {
  getTroubleshootingInitialValues,
  type TroubleshootingFieldOption,
  type TroubleshootingFormField,
  type TroubleshootingFormValues,
  troubleshootingFormValidationSchema,
} from './profile/ticketForm';
export * from './profile/ticketNumbers';
export * from './profile/ticketRecords';
export * from './profile/useCreatePaymentLogic';
export * from './profile/useGamificationLogic';
export * from './profile/useHelpContentLogic';
export * from './profile/useInboxBadge';
export * from './profile/useInboxLogic';
export * from './profile/useKhorosIntegration';
export * from './profile/useManagePaymentLogic';
export * from './profile/useMirelHistoryLogic';
export * from './foundation/holders/useMirelInfo';
export * from './profile/useMirelLogic';
export * from './profile/useMirelPartnerDetailsLogic';
export * from './profile/useMirelPartnersLogic';
export * from './profile/useNotificationLogic';
export type { useProfileAddresses } from './profile/useProfileAddresses';
export * from './profile/useProfileDocuments';
export * from './profile/useProfileCommunicationPreferences';
export * from './profile/useProfileInformation';
export * from './profile/useRewardsLogic';
export * from './profile/useTicketDropdownValues';
export * from './profile/useTicketTripletDetails';
export * from './profile/useTroubleshootingLogic';
export * from './profile/useUserOrders';
export type {
  OrderTrackingState,
  UserOrder,
  UserOrderItem,
  OrderPrice,
} from './profile/userOrders';
