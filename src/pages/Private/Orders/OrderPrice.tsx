/*
 * Shows an amount with its currency in front, formatting the raw string before it reaches
 * CurrencyValue.
 */
import { CurrencyEnum, CurrencyHelper } from 'tavro_library';
import { CurrencyValue } from '../../../components/UI/CurrencyValue/CurrencyValue';
import { TypographyType } from '../../../components/UI/Typography/Typography';
import { scale } from '../../../theme';

/** What an order, or a product of it, has cost. */
export const OrderPrice = ({
  unit = CurrencyEnum.SAR,
  value,
}: {
  /**
   * Falls back to SAR only when left out or undefined; an empty string would be passed on as it
   * is.
   */
  unit?: string | undefined;
  value: string;
}) => (
  <CurrencyValue
    isProductCard
    value={CurrencyHelper.formatAmountValue(value)}
    currency={unit}
    currencySymbolDirection="start"
    currencySize={scale(10)}
    textTypes={{ currency: TypographyType.L2, value: TypographyType.H3Money }}
    color="primary"
    lineDistance={[]}
  />
);
