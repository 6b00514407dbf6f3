/*
 * Tests that the greeting can be closed for good and that the feature toggle governs history,
 * partners and banners together. `draw` builds the page with the toggle set either way, and
 * `navigate` is mocked so its calls can be compared.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from 'tavro_library';
import { navigate } from '../../../../navigation';
import { MirelDetails } from './MirelDetails';

// Only `navigate` is replaced; the screen enums stay real, so the page still passes its true route
// names.
jest.mock('../../../../navigation', () => ({
  ...jest.requireActual('../../../../navigation'),
  navigate: jest.fn(),
}));

const draw = (isPelmar1855LoyaltyIt2Enabled: boolean) => (
  <FeatureTogglesContext
    value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isPelmar1855LoyaltyIt2Enabled }}
  >
    <MirelDetails
      isMirelNewComer
      mirelPointsData={undefined}
      mirelCarouselData={{ bannerCarouselItems: [{ url: 'https://example.com' }] }}
      onRefreshData={() => {}}
    />
  </FeatureTogglesContext>
);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// The second render passes `isMirelNewComer` again, which shows that closing outlasts the prop.
test('greets a new member until the greeting is closed', () => {
  render(draw(true));
  press('accessibility.close');
  screen.rerender(draw(true));
  expect(screen.queryByText('mirel.page.details.newcomer.title')).toBeNull();
});

test.each([
  [true, [['History']]],
  [false, []],
])('leads on when the second iteration is on: %s', (isOn, opened) => {
  // Both rows share one mock, so calls from the first must not count in the second.
  jest.mocked(navigate).mockClear();
  render(draw(isOn));
  press('mirel.page.details.summary.viewHistory');
  expect(jest.mocked(navigate).mock.calls).toEqual(opened);
  expect(screen.queryByText('mirel.page.partners.title') !== null).toBe(isOn);
  expect(screen.queryByRole('link') !== null).toBe(isOn);
});
