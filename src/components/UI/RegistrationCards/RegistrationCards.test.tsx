/*
 * Checks what the two registration cards show for given props. Most tests run without translations
 * and look for the bare keys; the one about the redeemed code brings its own text, because there
 * the styling inside the sentence counts.
 */
import { render, screen } from '@testing-library/react-native';
import { createInstance } from 'i18next';
import { I18nextProvider } from 'react-i18next';
import { lightThemeV1 } from '../../../theme/themes';
import { SubscriptionsCard } from './SubscriptionsCard';
import { SuccessCard } from './SuccessCard';

const BENEFITS = 'register.sameAccount.reedemedCode.benefits';
const { redeemedCode, subscriptionLabel, text } = lightThemeV1.theme.register;

// The code comes without its benefits here, and then it must not appear at all.
test.each([
  { place: 2, label: 'register.sameAccount.secondSIM', color: subscriptionLabel.second },
  { place: 3, label: 'register.sameAccount.thirdSIM', color: subscriptionLabel.third },
])('place $place is named in its colour', ({ place, label, color }) => {
  render(<SuccessCard numberOfSIMSAccount={place} redeemdCode="friend" />);
  expect(screen.getByText(label)).toHaveStyle({ color });
  expect(screen.queryByText(/friend/)).toBeNull();
});

test('a redeemed code stands out beside what it gives', async () => {
  const translations = createInstance();
  // The key itself contains dots. Without `keySeparator: false` i18next would look for nested
  // objects and not find the text.
  await translations.init({
    lng: 'en',
    keySeparator: false,
    resources: { en: { translation: { [BENEFITS]: '<0>{{code}}</0> gives <1>{{benefit}}</1>' } } },
  });
  render(
    <I18nextProvider i18n={translations}>
      <SuccessCard numberOfSIMSAccount={1} redeemdCode="friend" reedemdBenefits="10 GB" />
    </I18nextProvider>,
  );
  // The sentence has the normal text colour, and only the code within it is bold and in its own
  // colour.
  expect(screen.getByText('friend gives 10 GB')).toHaveStyle({ color: text });
  expect(screen.getByText('friend')).toHaveStyle({ color: redeemedCode, fontFamily: 'Tavro-Bold' });
});

const LIMIT = 'register.maxSubscriptionsReached';
const INVITATION = 'register.firstSubscription';

// The second line has neither name nor number, so just one formatted number is expected. Without
// lines the invitation wins, even though the limit is said to be reached.
test.each([
  ['lines at the limit', [{ alias: 'Noura', msisdn: '512345678' }, {}], true, LIMIT, INVITATION],
  ['no lines', [], true, INVITATION, LIMIT],
])('with %s', (_, subscriptions, limitReached, shown, hidden) => {
  render(
    <SubscriptionsCard subscriptions={subscriptions} subscriptionsLimitReached={limitReached} />,
  );
  expect(screen.getByText(shown)).toBeOnTheScreen();
  expect(screen.queryByText(hidden)).toBeNull();
  expect(screen.queryAllByText('512 345 678')).toHaveLength(subscriptions.length > 0 ? 1 : 0);
});
