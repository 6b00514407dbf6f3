/*
 * Draws a product card with picture and price on one side, title and short HTML description on the
 * other, and one control to buy it. The compact flag picks that control: a Button below the texts,
 * or a narrow one with an icon at the end of the card. Both use the same label and the same press
 * handler, so they act and are read alike.
 */
import { Image, View } from 'react-native';
import { CurrencyHelper, type InAppProduct } from 'tavro_library';
import { BuyAgainIcon } from '../../assets';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { HTMLParser } from '../UI/HTMLParser/HTMLParser';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../UI-V2/Price/Price';

interface RecomendedProductProps {
  /**
   * Title, pictures and price may be missing, and the card is still drawn. Of several pictures it
   * shows the first.
   */
  product: InAppProduct;
  /** The low card, for several below one another. */
  compact?: boolean;
  /** The buy control was pressed, and has done its work. */
  onInteractWithNotification?: () => void;
}

/** A product among recommendations and in notifications. */
export function RecomendedProduct({
  product: { title = '', smallDescription, assets, priceInfo, buyAction },
  compact = false,
  onInteractWithNotification,
}: RecomendedProductProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const buy = t('shop.product.buy');
  // The control itself shows just the word for buying, so the title is added for screen readers to
  // tell several cards apart: "Buy" and "Coffee" would give "Buy: Coffee".
  const label = `${buy}: ${title}`;
  // The order matters: the callback tells the owner that the purchase step has run, so it follows
  // buyAction and is not called if that throws. Nothing is awaited between the two.
  const press = () => {
    buyAction();
    onInteractWithNotification?.();
  };
  // Without priceInfo all three are undefined: Price is drawn without an amount and the tax line
  // is left out. That line is tested against undefined, so an amount of 0 still shows.
  const { currentValue, currentTaxIncludedValue, currency } = priceInfo ?? {};

  return (
    <View style={[drawn.card, compact ? drawn.compactCard : drawn.fullCard]}>
      <View style={[drawn.priceSide, compact && drawn.divided]}>
        {assets?.[0] && (
          <View style={drawn.picture}>
            <ImageParser renditions={assets[0].renditions} aspectRatio={1} />
          </View>
        )}
        <Price
          typographyType={PriceTypographyTypeEnum.H6}
          price={currentValue}
          currency={currency}
        />
        {currentTaxIncludedValue === undefined ? null : (
          <Typography
            type={TypographyType.L4Menu}
            uppercase
            numberOfLines={2}
            lineHeight={scale(10)}
          >
            {t('basketContainer.text.withVat')}{' '}
            {CurrencyHelper.formatAmountValue(currentTaxIncludedValue)}
          </Typography>
        )}
      </View>
      <View style={drawn.information}>
        <Typography
          type={TypographyType.L0}
          bold
          align="left"
          numberOfLines={2}
          lineHeight={scale(18)}
        >
          {title}
        </Typography>
        <HTMLParser
          html={smallDescription}
          customRenderers={{
            // Holds each paragraph to two lines, like the title, so that a long description does
            // not stretch the card without end.
            p: (_, children, __, { key }) => (
              <Typography key={key} type={TypographyType.P3} align="left" numberOfLines={2}>
                {children}
              </Typography>
            ),
          }}
        />
        {!compact && (
          <Button
            small
            title={buy}
            accessibilityLabel={label}
            onPress={press}
            style={drawn.button}
          />
        )}
      </View>
      {compact && (
        <Touchable label={label} onPress={press} style={drawn.narrowButton}>
          <Image source={BuyAgainIcon} resizeMode="contain" style={drawn.icon} />
          <Typography type={TypographyType.L2} bold numberOfLines={1}>
            {buy}
          </Typography>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The price side and the texts share the free width 1 to 2: in a full card with 300 left after
 * padding and gap, they get 100 and 200. The compact card's buy control first takes 15% of the
 * width. The heights are minimums, so a card grows with its texts, while the picture gives or
 * takes space between scale(36) and scale(64) to leave room for the price below it.
 */
const styles = createStyles(({ card, divider, icons }) => ({
  card: {
    flexDirection: 'row',
    gap: scale(10),
    marginBottom: scale(10),
    padding: scale(8),
    borderRadius: scale(12),
    backgroundColor: card.background,
  },
  fullCard: { minHeight: scale(132) },
  compactCard: { minHeight: scale(80) },
  priceSide: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  divided: { paddingEnd: scale(6), borderEndWidth: 1, borderEndColor: divider },
  picture: {
    flexGrow: 1,
    flexShrink: 1,
    width: '100%',
    minHeight: scale(36),
    maxHeight: scale(64),
  },
  information: { flex: 2, justifyContent: 'center', gap: scale(4) },
  button: { width: '100%', marginBottom: 0, marginStart: 0, marginEnd: 0 },
  narrowButton: { alignItems: 'center', justifyContent: 'center', gap: scale(2), width: '15%' },
  icon: { width: scale(20), height: scale(20), tintColor: icons.primary },
}));
