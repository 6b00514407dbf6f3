/*
 * Checks that a link opens the address for the current language and that a link without an address
 * opens nothing. It runs the real component on its own i18next instance and watches Linking.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createInstance } from 'i18next';
import { Linking } from 'react-native';
import { initReactI18next } from 'react-i18next';
import { updateConfigs } from 'tavro_library';
import { TermsOfServiceText } from './TermsOfServiceText';

// Makes the component's useTranslation the one of react-i18next, which reads the instance
// initialised in the test.
jest.mock('../../../texts', () => jest.requireActual('react-i18next'));

const disclaimer = 'You accept the <0>terms</0> and the <1>privacy policy</1>.';

test('opens the page of the current language, when there is one', async () => {
  await createInstance()
    .use(initReactI18next)
    .init({ lng: 'ar', keySeparator: false, resources: { ar: { translation: { disclaimer } } } });
  updateConfigs({
    termsAndConditionsLink: { en: 'https://tavro.example/en', ar: 'https://tavro.example/ar' },
    privacyPolicyLink: { en: 'https://tavro.example/en', ar: '' },
  });
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

  render(<TermsOfServiceText i18nKey="disclaimer" />);
  // The link with the empty Arabic address is pressed first, yet the terms must be the only call
  // recorded.
  fireEvent.press(screen.getByRole('link', { name: 'privacy policy' }));
  fireEvent.press(screen.getByRole('link', { name: 'terms' }));
  await waitFor(() => expect(open.mock.calls).toEqual([['https://tavro.example/ar']]));
});
