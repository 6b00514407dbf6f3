/*
 * Hands links to handleDynamicLink together with a mocked navigate and compares the arguments of
 * its first call with the expected target. The screen names are spelled out instead of taken from
 * the enums, so a changed enum value fails here too. The session is a customer's unless a row
 * brings its own.
 */
import { Linking } from 'react-native';
import { SessionProviderRoleEnum, SSOStatusEnum, UserAccountType } from 'tavro_library';
import { handleDynamicLink, type DynamicLink } from './openLink';

const visitor: DynamicLink['session'] = {
  isUserAuthenticated: false,
  SSOStatus: SSOStatusEnum.CREATED,
  role: SessionProviderRoleEnum.NONE,
};
const customer: DynamicLink['session'] = {
  isUserAuthenticated: true,
  userType: UserAccountType.CUSTOMER,
  SSOStatus: SSOStatusEnum.ACTIVE,
  role: SessionProviderRoleEnum.ADMIN,
};

/**
 * Gives undefined when nothing was navigated to, and looks at the first call alone. The options
 * are spread last so that they can replace the session.
 */
function targetOf(url: unknown, options: Partial<DynamicLink> = {}) {
  const navigate = jest.fn();
  handleDynamicLink({ link: { url }, session: customer, navigate, ...options });
  return navigate.mock.calls[0];
}

const details = (params: object) => [
  'App',
  { screen: 'ShopStack', params: { screen: 'ShopProductDetails', params } },
];
/**
 * Unlike the details, whose parameters lie one level deeper, the category stands beside the
 * screen's name.
 */
const shop = (params: object) => [
  'App',
  { screen: 'ShopStack', params: { screen: 'Shop', ...params } },
];
const home = ['App', { screen: 'ReVidadStack', params: { screen: 'Home' } }];

// Rows hold the link, the options and the target. The two for "/shop/sims" differ in the caller's
// product: with P1 the link counts as one to the shop and opens that product; without it "sims" is
// looked up as a page, isn't found, and the customer lands at home.
test.each<[string, Partial<DynamicLink>, unknown]>([
  [
    'tavro://x/shop.html?dl_itemid=P1',
    {},
    details({ id: 'P1', fromReVidad: false, fromDynaLink: true }),
  ],
  ['https://x/shop.html?dl_itemid=&dl_shopcat=Plans', {}, shop({ selectedCategory: 'Plans' })],
  ['https://x/en/shop .html\n', {}, shop({})],
  [
    'https://x/shop/sims',
    { productId: 'P1', productParams: { campaignId: 'C1' } },
    details({ id: 'P1', fromReVidad: false, fromDynaLink: true, campaignId: 'C1' }),
  ],
  ['https://x/shop/sims', {}, home],
  [
    'https://x/product-detail.html?productId=P1&campaignId=C1&campaignSegment=S1',
    { session: visitor },
    details({ id: 'P1', campaignId: 'C1', campaignSegment: 'S1', fromDynaLink: true }),
  ],
  ['https://x/product-detail.html', {}, home],
  ['https://x/constructor', {}, home],
  [
    'https://x/recharge.html?dl_payment=dovi_card',
    {},
    ['App', { screen: 'RechargeStack', params: { rechargeType: 'dovi_card' } }],
  ],
  [
    'https://x/recharge.html?dl_payment=',
    { session: visitor },
    [
      'Login',
      {
        nextStack: 'RechargeStack',
        nextScreen: 'RechargeStack',
        nextParams: { rechargeType: 'default' },
      },
    ],
  ],
  [
    'https://x/profile.html?inv=true',
    {},
    ['ReVidadStack', { screen: 'Profile', params: { isInvoice: true } }],
  ],
  ['https://x/inbox.html', { session: visitor }, ['Auth', { screen: 'OnboardingStack' }]],
  ['https://x/esim-install.html?activationCode=A1', {}, home],
  [
    'https://x/esim-install.html?activationCode=A1',
    { isTvr5505Enabled: true },
    ['ESimInstallation', { screen: 'ESimInstallation', activationCode: 'A1' }],
  ],
  [
    'https://x/help.html',
    { isPelmar1732LoyaltyIt1Enabled: true },
    ['App', { screen: 'More', params: { screen: 'HelpStack', params: { screen: 'Help' } } }],
  ],
  [
    'https://x/help.html',
    { isPelmar1732LoyaltyIt1Enabled: true, session: visitor },
    ['App', { screen: 'HelpStack', params: { screen: 'Help' } }],
  ],
])('%s with %j', (url, options, target) => {
  expect(targetOf(url, options)).toEqual(target);
});

test('ignores what is no link', () => {
  for (const url of [undefined, '', 7]) expect(targetOf(url)).toBeUndefined();
});

// openURL is mocked, so no browser opens. Nothing is awaited before the expectations, so the test
// relies on the call being made synchronously.
test('opens an unknown link in the browser when asked to', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  expect(targetOf('https://x/news.html', { defaultToBrowser: true })).toBeUndefined();
  expect(openURL).toHaveBeenCalledWith('https://x/news.html');
});
