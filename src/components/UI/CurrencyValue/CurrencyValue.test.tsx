/*
 * Checks the text and the colours of a price in both of its drawings, chosen by the feature
 * toggle. Each test goes through `draw`, which supplies the toggle and a plain price of 25 SAR.
 * Units appear as translation keys such as "currency.SAR", so the expectations don't depend on a
 * language.
 */
import { render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from 'tavro_library';
import { lightThemeV1 } from '../../../theme/themes';
import { TypographyType } from '../Typography/Typography';
import { CurrencyValue } from './CurrencyValue';

const { currency, optionList } = lightThemeV1.theme;

type Props = ComponentProps<typeof CurrencyValue>;

/**
 * With the toggle off and no direction given, the unit follows the amount.
 */
const draw = (props: Partial<Props>, isTvr9668Enabled = false) =>
  render(
    <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr9668Enabled }}>
      <CurrencyValue
        value={25}
        currency="SAR"
        textTypes={{ currency: TypographyType.L2, value: TypographyType.H3Money }}
        {...props}
      />
    </FeatureTogglesContext>,
  );

/**
 * The old price is drawn only when both are set; the fourth case below gives the price alone and
 * expects no 30.
 */
const PROMOTION = { isProductCard: true, priorPromoValue: '30' };

// Texts are joined without a gap: "currency.SAR 30" is the old price, "25 currency.SAR" the new
// one, and the label follows directly.
test.each<[Partial<Props>, string]>([
  [{ currencySymbolDirection: 'start' }, 'currency.SAR 25'],
  [{ value: '25.5' }, '25.5 currency.SAR'],
  [{ value: '', currency: undefined }, '0 currency.SAR'],
  [{ priorPromoValue: '30' }, '25 currency.SAR'],
  [{ ...PROMOTION, bottomLabel: 'VAT included' }, 'currency.SAR 3025 currency.SARVAT included'],
])('%j reads %s', (props, text) => {
  draw(props);
  expect(screen.root).toHaveTextContent(text);
});

// The second case is reduced and selected at once, which proves that the selected colour wins over
// the discount.
test.each<[string, Partial<Props>, string]>([
  ['a reduced price', PROMOTION, currency.title.discount],
  ['a chosen option', { ...PROMOTION, selected: true }, optionList.label.selected],
  ['its own colour', { color: 'primary' }, currency.title.primary],
])('%s sets the colour of the amount', (_, props, color) => {
  draw(props);
  expect(screen.getByText('25')).toHaveStyle({ color });
});

// The pattern is tied to the end only, which leaves open what stands before the amount.
test('with the riyal sign it is one price that holds the old one', () => {
  draw({ ...PROMOTION, bottomLabel: 'VAT included' }, true);
  expect(screen.root).toHaveTextContent(/25\.00 30\.00VAT included$/);
  expect(screen.queryByText(/currency\./)).toBeNull();
});
