/*
 * Puts a product's price with a VAT note above its HTML description. The values come in as props
 * and go straight to the components that draw them, and a missing description is passed on as
 * undefined.
 */
import { View } from 'react-native';
import { useTranslation } from '../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../theme';
import { HTMLParser } from '../UI-V2/HTMLParser/HTMLParser';
import { Price, PriceTypographyTypeEnum } from '../UI-V2/Price/Price';
import { TypographyTypeV2, TypographyV2 } from '../UI-V2/Typography/Typography';

interface ProductDetailsHeadingProps {
  currency: string;
  /** With tax. */
  price: number;
  /** HTML. */
  content?: string | undefined;
}

export function ProductDetailsHeading({ currency, price, content }: ProductDetailsHeadingProps) {
  const { t } = useTranslation();
  const { heading, amount, vat } = useStyles(styles);
  return (
    <View style={heading}>
      <View>
        <Price
          typographyType={PriceTypographyTypeEnum.H4}
          price={price}
          currency={currency}
          style={amount}
        />
        <TypographyV2 type={TypographyTypeV2.BodyS} style={vat}>
          {t('simSelfActivation.packageConfirmation.vat')}
        </TypographyV2>
      </View>
      <HTMLParser html={content} baseTypographyType={TypographyTypeV2.BodyM} />
    </View>
  );
}

/**
 * The gap falls between the price block and the description. Price and VAT note share an inner
 * View, which keeps the gap from coming between those two.
 */
const styles = createStyles(({ V2 }) => ({
  heading: { gap: scale(12) },
  amount: { color: ColorsV2.orange[500] },
  vat: { color: V2.text.secondary },
}));
