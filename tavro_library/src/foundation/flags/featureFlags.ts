/**
 * The features that can be switched while the app runs, with the key of each at the flag service. The
 * line above each says what it does when it is on.
 */
export const FEATURE_FLAG_KEYS = {
  /** Offers the search in the More menu. */
  isAlgoliaSearchActive: 'enable-algolia-search',
  /** Nothing reads it. */
  isTerminateAccountAvailable: 'enable-terminate-account',
  /** Uses one access code at the card gateway, in place of one for each purpose. */
  enableAllServicePayfortAccessCodesEqual: 'enable-all-service-payfort-access-codes-equal',
  /** Lets an active line be moved into somebody else's account. */
  enableTransferToOtherAccount: 'enable-transfer-to-other-account',
  /** Lets an active line be given an account of its own. */
  enableTransferToNewAccount: 'enable-transfer-to-new-account',
  /** Lets a line be removed from its account. */
  enableTerminateSubscription: 'enable-terminate-subscription',
  /** Offers in the first checkout to bring a number along from another operator. */
  enableMnpPortIn: 'enable-mnp-port-in',
  /** Gives the profile a part with the customer's documents, in place of the contract alone. */
  enableProfileDocuments: 'enable-profile-documents',
  /** Takes only Saudi mobile numbers, at the login and in forms. */
  enableSaudiNumbersRestriction: 'enable-qen382-saudi-numbers',
  /** Names the line's own offer in the order that removes it. */
  enableOfferInstanceIdForDeleteSubscription: 'enable-offerinstanceid-for-delete-subscription',
  /** Asks under the form of a new card whether to save it. */
  enableSaveCards: 'enable-save-cards',
  /** Shows on the home page what was used of a plan, beside what is left. */
  enableUsageData: 'enable-usage-data',
  /** Shows the special offers on the home page. */
  enableSpecialOffer: 'enable-special-offer',
  /** Lets admins choose the whole account, not just one of its lines. */
  enableUserAccountOption: 'enable-user-account-option',
  /** Offers the calling codes of all countries wherever a phone number is typed. */
  enableNonSaudiCountryCodes: 'enable-non-saudi-country-codes',
  /** Asks in reports of a problem for another number to call, and shows it. */
  enableAlternativeContactCaseCreation: 'enable-ad-mox-5586-alternate-number-case-creation',
  /** Nothing reads it. */
  enableRaiseComplaintUrl: 'qen-349-enable-raise-complaint-url',
  /** Nothing reads it. */
  disableCaseEditing: 'enable-ad-mxo-5586-disable-case-editing',
  /** Adds the roles of the lines to the page that manages the account. */
  enableManageRole: 'enable-manage-role',
  /** Makes a line an admin by its user's id, not by its number. */
  enableSSOIDIntegrations: 'enable-ssoid-integrations',
  /** Looks up the stock: marks what is sold out, and delivers only to cities that have it. */
  enableStockManagement: 'enable-cap024-stock-management',
  /** Asks in the first checkout for the region of an eSIM's owner. */
  enableEsimFormRegionField: 'enable-region-field-for-esim-qen-1880',
  /** Asks, before a line is removed, for a number where its user can still be reached. */
  enableSimTerminationAlternateContact: 'enable-qen-226-sim-termination-alternate-contact',
  /** Asks for a ticket together with the number it is about. */
  enablePhoneNumberOnTicketDetails: 'enable-ad-qen-1805-dev-esb-apim-channels',
  /** Saves a new card through our back end, not through a hidden page of the card gateway. */
  enableSaveNewCreditCardThroughApim: 'enable-save-new-credit-card-through-apim',
  /** Hides the invitations of friends, and refuses their codes in the basket. */
  enableHideMgmFunctions: 'enable-ad-qen-1335-co-existence-handling-mgm',
  /** Reads the lines' users from the login's token, in place of asking the back end for them. */
  enableAcountContextUsersJWTExtension: 'enable-account-context.users-jwt-extension',
  /** Writes the names of products into messages that leave room for them. */
  enabledNotificationsProductTranslations: 'enable-ad-qen-2292-notifications-product-translations',
  /** Nothing reads it. */
  enableCCPRecoverSessionOnRefresh: 'enable-ccp-session-recover-on-refresh',
  /** Tells, once an eSIM's code is saved as a picture, how to go on with it. */
  enableProfileInstructionsDownload: 'enable-ad-qen-168-download-profile-instructions',
  /** Offers "More options" for a line: control of its calls and a new owner. */
  enableManageAccountMoreOptions: 'enable-ad-qen-1958-manage-account-more-options',
  /** Takes reports of unwanted calls and messages: on phones only these, in portals also others. */
  enableSpammerCaseSupport: 'enable-ad-qen-735-spammer-case-help-and-support',
  /** Lets care agents move a line without a code from the customer. */
  enableCCPTransferOtpSupression: 'enable-ad-qen-1883-customer-care-transfer-otp-supression',
  /** Takes "Renew now" off the plans. The only flag that is on until the flags are there. */
  isOutOfScope: 'hide-outofscope-mytavro-options',
  /** Fills in a one-time code by itself once its message arrives. */
  enableRetrieveOTPFromSMS: 'enable-retrieve-otp-from-sms',
  /** Lets the phone offer the one-time code of a message to the field. */
  enableUseSMSConsent: 'enable-use-sms-consent',
  /** Words the code for a number that comes from Vek differently, in the first checkout. */
  enableMigrationVekSmsTemplateId: 'tvr-1104-vek-to-tavro-migration-sms-template-online',
  /** Asks in deliveries and for an eSIM for the e-mail address that gets a copy of the contract. */
  enableSendContractCopyToEmail: 'tvr-103-send-contract-copy-to-the-email',
  /** Offers all of "More options", not just the blocking of calls and messages abroad. */
  enableCorvelControl: 'tvr-960-barring-incoming-international-calls',
  /** Asks in reports of unwanted calls and messages for their kind too. */
  enableTroubleshootingSubType: 'tvr-1072-troubleshooting',
  /** Puts the games on the home page, and "Earn rewards" in the menu in place of "Rewards". */
  enableCMSGamificationOnReVidad: 'enable-cms-gamification-on-mytavro',
  /** Lets messages lead to the page of a product. */
  enableCampaignOfffersProductDetailsPage: 'qen-3213-campaign-offers-redirect-to-product',
  /** Shuts out versions of the app that are too old, until it is updated. */
  enableVersionChecking: 'tvr-2455-app-force-update',
  /** Signs guests out once they have called off their order. */
  enableGuestBAUCancelOrder: 'tvr-2333-guestbau-cancelorder',
  /** Shows agents the transaction behind an order. */
  enableTransactionOrderDetails: 'tvr-1153_order_details',
  /** Takes a made-up place for whatever the map would find. Only in portals under test. */
  enableGoogleMapsMock: 'tvr-3184-googlemaps-mock',
  /** Nothing reads it. */
  enableCCPHeaderCustomerSearchExtension: 'tvr-968-group1',
  /** Refuses, for an eSIM in the first checkout, the bought number as the contact number. */
  enableMnpInContactValidation: 'tvr-3244-mnp-in-same-number-validation',
  /** Counts lines that customers have barred themselves towards what an account may hold. */
  enableNumberSuspensionADM: 'tvr-1530-enable-number-suspension-adm',
  /** Lets customers choose in their profile how we may reach them. */
  enableManageCommunicationPreferences: 'pelmar-12-enable-manage-communication-preferences',
  /** Gives the price that was won in a game. */
  enableCMSGamificationIntegrationTelcoOffers:
    'enable_cms_uc10_jou01_gamification_integration_for_telco_offers',
  /** Takes reports of fraud, and in portals sorts them into complaints and requests. */
  enableNewScamTypes: 'tvr-1534-enable-new-scam-types',
  /** Offers to hand a line over to a new owner, with the steps that this adds to a checkout. */
  enableTransferOfOwnership: 'enable-tvr-66-citc-improvement-transfer-of-ownership-online',
  /** Gives the first checkout the delivery pages of the second. */
  enableCheckoutDeliveryRefactor: 'enable-tvr-3037-checkout-delivery-refactor',
  /** Shows the quest on the home page. */
  enableQuestgameOnReVidad: 'enable-pelmar-885-questgame-on-mytavro',
  /** Divides of a shared plan what the account holds of it, not what it was sold with. */
  isTvr3775Enabled: 'enable-tvr-3775-unallocated-data',
  /** Looks whether a customer is registered before a line is; older than `isTvr2551Enabled`. */
  isTvr2775Enabled: 'enable-tvr-2775-transfer-account-second-time',
  /** Shows a shared plan as waiting while its last division is still being carried out. */
  isTvr3685Enabled: 'enable-tvr-3685-share-plan-multiple-times-limit',
  /** Shows an eSIM's code in the first checkout only for new numbers and changed SIMs. */
  isTvr3744Enabled: 'enable-tvr-3744-esim-activation-hide-qr-code',
  /** Gives guests who have yet to buy a role of their own, which finds less in the app. */
  isTvr3690Enabled: 'enable-ad-tvr-3690-guest_purchase_only_one_activation',
  /** Lets the date of birth be typed in the first checkout, not chosen on wheels. */
  isTvr4729Enabled: 'enabled-tvr-4729-datepicker_only_inputs',
  /** Asks in the first checkout only for month and year of birth. */
  isTvr2637Enabled: 'enabled-tvr-2637-birthdate_removing_day_input',
  /** For a new SIM abroad, asks for an e-mail address, and agents for no place to deliver to. */
  isTvr69Enabled: 'enable-tvr-69-sim-swap-while-roaming',
  /** Lets the list of barred or allowed callers be saved empty. */
  isTvr5008Enabled: 'enable-tvr-5008-corvel-list-submit',
  /** Counts what of a shared plan was given to no line, and offers to take it back. */
  isTvr3824Enabled: 'enable-tvr-3824-unallocated-data-remaining',
  /** Finds customers by number when a line is registered, and tells agents more of orders. */
  isTvr2551Enabled: 'enable-tvr-2551-order-management-enhancement',
  /** Looks at more open orders before a SIM is changed; older than `isTvr7071Enabled`. */
  isTvr4993Enabled: 'enable-tvr-4993-sim-swap-orders-validation',
  /** Nothing reads it. */
  isTvr2207Enabled: 'enable-tvr-2207-biometric-validation',
  /** Sells through the second checkout. */
  isTvr4930Enabled: 'enable-tvr-4930-checkout-redesign',
  /** Takes the sender of an unwanted call or message as it is typed, without a calling code. */
  isTvr5482Enabled: 'enable-tvr-5482-tcc-phase-2-integration',
  /** Lists all that was used in sections, with what was left before and after. */
  isTvr802Enabled: 'enable-tvr-802-history-usage',
  /** Accepts a line from its former owner by a cart, not by a change of the request alone. */
  isTvr6132Enabled: 'enable-ad-tvr-6132-additional-scope-tvr-66',
  /** Lets care agents remove barred lines too. */
  isTvr1632Enabled: 'enable-tvr-1632-cst-tavro-number-termination-improvement',
  /** Nothing reads it. */
  isTvr5935Enabled: 'enable-tvr-5935-self-activation-online-sim-delivery',
  /** Says of a number that is typed only whether it is ours, never whose account it is in. */
  isTvr4557Enabled: 'enable-ad-tvr-4557-security-rux-information-disclosure-msisdn',
  /** Shows no eSIM's code after a purchase. */
  isTvr6622Enabled: 'enable-tvr-6622-hide-esim-qr-code',
  /** Finds ended accounts for care agents, and lets them be brought back. */
  isTvr864Enabled: 'enable-tvr-864-number-reactivation',
  /** Shows the choices and states of tickets in the customer's language. */
  isTvr4942Enabled: 'enable-ad-tvr-4942-allow-business-values-of-topics',
  /** Gives the loyalty programme a tab of its own; help moves into the More menu. */
  isPelmar1732LoyaltyIt1Enabled: 'enable_cms_uc07_loyalty_drop1',
  /** Corrects a saved address that we couldn't deliver to, once its place was found on the map. */
  isTvr6728Enabled: 'enable-tvr-6728-offline-saved-address-workaround',
  /** Sells for points, and shows the history and the banners of the loyalty programme. */
  isPelmar1855LoyaltyIt2Enabled: 'enable_cms_uc07_loyalty_drop2',
  /** Offers only the addresses that the customer prefers. */
  isTvr6179Enabled: 'enable-tvr-6179-customer-preferred-addresses',
  /** Renews the login after an order was refused, as it may hold what the refusal was for. */
  isTvr6611Enabled: 'enable-tvr-6611-account-creation-crm-issue-fix',
  /** Finds orders by every ID that they name, not just by the recipient's. */
  isTvr7364Enabled: 'enable-tvr-7364-customer-id-order-search-fix',
  /** Makes who asks for one login code after another wait. */
  isTvr7658Enabled: 'enable-tvr-7658-login-enhancement',
  /** Leaves it to the back end to reserve a number that is brought back. */
  isTvr7580ExtraScopeTvr864Enabled: 'enable-tvr-7580-additional-scope-tvr-864',
  /** Leaves it to the back end to judge whether a new owner may have one more line. */
  isTvr7581ExtraScopeTvr66Enabled: 'enable-tvr-7581-extra-scope-tvr-66',
  /** Asks the back end, before a line is registered, whether the own account has room for it. */
  isTvr8076Enabled: 'enable-tvr-8076-validate-account-with-max-msisdn-activated',
  /** Opens links that install an eSIM. */
  isTvr5505Enabled: 'enable-tvr-5505-esim-profile-download',
  /** Shows the terms at the login and where a contact number is confirmed. */
  isTvr7488Enabled: 'enable-tvr-7488-cst-privacy-notice-statement',
  /** Looks for all orders that stand against a new SIM or a new owner, in one call. */
  isTvr7071Enabled: 'enable-tvr-7071-create-order-for-multiple-subscribers',
  /** Lets guests change the SIM of a line without signing in. */
  isTvr2532Enabled: 'enable-tvr-2532-sim-swap-non-logged-in-customers',
  /** Offers the regions to choose from where a SIM card from a shop is activated. */
  isTvr7354Enabled: 'enable-tvr-7354-tcc-functional-error-self-activation',
  /** Shows a page of its own, with help, when an eSIM can't be activated. */
  isTvr7654Enabled: 'enable-tvr-7654-esim-activation-error-improvement',
  /** Nothing reads it. */
  isTvr6986Enabled: 'enable-tvr-6986-phase-2-self-activation-for-online-sims-delivery',
  /** Checks a number with its operator before it is brought along, and says what is against it. */
  isTvr2559Enabled: 'enable-tvr-2559-mnp-in-donor-validation',
  /** Nothing reads it. */
  isTvr855Enabled: 'enable-tvr-855-care-portal-compensation-plan',
  /** Writes what was used in minutes, MB and GB. */
  isTvr8962Enabled: 'enable-tvr-8962-usage-units-conversion',
  /** Nothing reads it. */
  isTvr5502Enabled: 'enable-tvr-5502-care-portal-messages-history',
  /** Counts the wrong codes, says how many are left, and locks the entry. */
  isTvr5493Enabled: 'enable-tvr-5493-otp-bruteforce-attack-prevent',
  /** Shows a shop's product on the newer page, which can't sell it yet. */
  isTvr4769Enabled: 'enable-tvr-4769-social-expand-app-bundles',
  /** Pays with Vek by way of its bank, on a page of its own. */
  isTvr7435Enabled: 'enable-tvr-7435-vek-pay-update',
  /** Offers to enter a promo code while paying. */
  isTvr8684Enabled: 'enable-tvr-8684-promo-codes-capability-enhancements',
  /** Asks in deliveries for the code of the agent who sold it, and shows it to care agents. */
  isTvr8727Enabled: 'enable-tvr-8727-cross-selling-by-lmd-agents',
  /** Draws prices with the sign of the riyal. */
  isTvr9668Enabled: 'enable-tvr-9668-saudi-riyal-symbol-phase1',
  /** Pays recharges and transfers of ownership in the second checkout. */
  isCheckoutMigrationPhase2Enabled: 'enable-migration-new-checkout-phase2',
  /** Asks who buys on one page, and has activations by a link begin with it. */
  isTvr8722Enabled: 'enable-tvr-8722-2fa-enhancement-in-sim-online-purchasing',
  /** Lets SIM cards from a shop be activated in the app. */
  isTvr8729Enabled: 'enable-tvr-8729-offline-sim-self-activation',
  /** Opens a page outside the app for the control of calls. */
  isTvr9886Enabled: 'enable-tvr-9886-corvel-control-redirect',
} as const;

export type FeatureFlag = keyof typeof FEATURE_FLAG_KEYS;

/** Mapped from the keys themselves, so that the editor says what a flag does wherever it is read. */
export type FeatureFlags = { -readonly [Flag in keyof typeof FEATURE_FLAG_KEYS]: boolean };

export const FEATURE_FLAGS = Object.keys(FEATURE_FLAG_KEYS) as FeatureFlag[];

export const mapFlags = (isOn: (flag: FeatureFlag) => boolean) =>
  Object.fromEntries(FEATURE_FLAGS.map((flag) => [flag, isOn(flag)])) as FeatureFlags;

/** What holds until flags have ever been fetched. */
export const DEFAULT_FEATURE_TOGGLES = mapFlags((flag) => flag === 'isOutOfScope');
