/*
 * Shows the price of what is chosen with a line about tax below it, or nothing when there is no
 * price. A points product gets just its amount and unit; for the others a feature toggle decides
 * between the Price component and a layout put together here.
 */
import { View } from 'react-native';
import {
  CurrencyHelper,
  isPointsProduct,
  useFeatureTogglesContext,
  type ProductData,
  type ProductPriceInfo,
} from 'tavro_library';
import { ScratchedValue } from '../../../components/UI/CurrencyValue/ScratchedValue';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../../../components/UI-V2/Price/Price';
import { useTranslation } from '../../../texts';
import { ColorsV2 } from '../../../theme';

interface ProductRatingAndPriceProps {
  /**
   * Only tells points from money; the amounts come from priceInfo.
   */
  product: Pick<ProductData, 'pricingModel'>;
  /** Of what is chosen. */
  priceInfo: ProductPriceInfo | undefined;
}

/** What a product costs, and what it does with tax. */
export function ProductRatingAndPrice({ product, priceInfo }: ProductRatingAndPriceProps) {
  const { t } = useTranslation();
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { currentValue, currentTaxIncludedValue, currency, oldValue } = priceInfo ?? {};
  // Covers a missing priceInfo, whose fields are all undefined through the empty object, and a
  // value of 0 too. The hooks have to stay above this return, since they must run in the same
  // order in each render.
  if (!currentValue) return null;
  const unit = CurrencyHelper.getTranslatedUnit(currency, t, currentValue);
  // Points leave here, before the old price and the line about tax, so neither is drawn for them.
  if (isPointsProduct(product))
    return (
      <Typography type={TypographyType.P2} bold align="left" color={ColorsV2.orange[500]}>
        {currentValue} {unit}
      </Typography>
    );
  // The line about tax is the same for both settings of the toggle: the amount with tax when there
  // is one, otherwise a general text.
  return (
    <View style={{ alignItems: 'flex-start' }}>
      {isTvr9668Enabled ? (
        <Price
          typographyType={PriceTypographyTypeEnum.H2}
          price={currentValue}
          currency={currency}
          oldPrice={oldValue}
        />
      ) : (
        <>
          {oldValue ? <ScratchedValue value={oldValue} /> : null}
          <Typography type={TypographyType.L4} bold>
            {unit}{' '}
            <Typography type={TypographyType.H3Money} bold>
              {CurrencyHelper.formatAmountValue(currentValue)}
            </Typography>
          </Typography>
        </>
      )}
      <Typography type={TypographyType.P3} numberOfLines={1}>
        {currentTaxIncludedValue
          ? `${t('basketContainer.text.withVat')} ${CurrencyHelper.formatAmountValue(currentTaxIncludedValue)}`
          : t('shopPage.plans.includingVAT')}
      </Typography>
    </View>
  );
}
