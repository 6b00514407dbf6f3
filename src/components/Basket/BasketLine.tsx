/*
 * Draws one basket line as a card: picture, text with price, and a counter for the quantity. The
 * quantity isn't kept here: the counter is given line.quantity and asks for another through
 * onChangeQuantity, and the new number comes back once the parent passes a changed line. ErrorCard
 * wraps the card with or without a refusal and takes its colour and message from the line's
 * validation.
 */
import { View } from 'react-native';
import { type BasketItem, CurrencyHelper, toLineText, getNamedMsisdn } from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Counter } from '../UI/Controls/Counter/Counter';
import { CurrencyValue } from '../UI/CurrencyValue/CurrencyValue';
import { HTMLParser } from '../UI/HTMLParser/HTMLParser';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { ErrorCard } from './ErrorCard';
import { getProductErrorColor } from './errorColors';

interface BasketLineProps {
  line: BasketItem;
  /** All that is in the basket. */
  lines: readonly BasketItem[];
  /**
   * Passed on to the counter as it is; undefined means that the caller names no limit.
   */
  maxQuantity: number | undefined;
  /** Asked for the next quantity, none at all by the bin. */
  onChangeQuantity: (quantity: number) => void;
}

/** A product in the basket with its quantity, and what the server has against it. */
export function BasketLine({ line, lines, maxQuantity, onChangeQuantity }: BasketLineProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  // coupon and validation can be missing. An active coupon disables the counter. Without
  // validation ErrorCard gets no message, though a colour is still asked for with an undefined
  // type. The bin asks for quantity 0 by the same callback as the counter, so the parent has one
  // way to change a line.
  const { name, image, quantity, coupon, validation } = line;
  return (
    <ErrorCard
      color={getProductErrorColor(validation?.type, theme)}
      message={validation && t(`basket.item.validation.msg.${validation.type}`)}
    >
      <View role="group" aria-label={name} style={drawn.card}>
        <View aria-hidden style={drawn.picture}>
          <ImageParser renditions={image.renditions} aspectRatio={1} />
        </View>
        <LineText line={line} lines={lines} />
        <View style={drawn.counter}>
          <Counter
            value={quantity}
            maxValue={maxQuantity}
            onChange={onChangeQuantity}
            onDelete={() => onChangeQuantity(0)}
            disabled={coupon?.active}
          />
        </View>
      </View>
    </ErrorCard>
  );
}

/**
 * Takes the whole basket besides its own line because getNamedMsisdn is given both the product and
 * all lines to find the number; without a result that row is left out.
 */
function LineText({
  line: { name, description, pricing, product },
  lines,
}: Pick<BasketLineProps, 'line' | 'lines'>) {
  const { theme } = useTheme();
  const { text } = useStyles(styles);
  const { dutyFreeAmount, priorPromoAmount } = pricing;
  const msisdn = getNamedMsisdn(product, lines);
  return (
    <View style={text}>
      <Typography
        type={TypographyType.P1}
        numberOfLines={2}
        align="left"
        color={theme.product.title}
      >
        {name}
      </Typography>
      <HTMLParser
        html={description}
        customRenderers={{
          // Each paragraph of the description is held to one line, so two paragraphs take two
          // lines at most. The key comes with the renderer's arguments and is set because the
          // paragraphs are drawn as siblings.
          p: (_, children, __, { key }) => (
            <Typography
              key={key}
              type={TypographyType.P2}
              numberOfLines={1}
              align="left"
              color={theme.product.description}
            >
              {children}
            </Typography>
          ),
        }}
      />
      {msisdn && (
        <Typography type={TypographyType.P2} align="left" color={theme.product.description}>
          {toLineText(msisdn)}
        </Typography>
      )}
      <CurrencyValue
        isProductCard
        value={CurrencyHelper.formatAmountValue(dutyFreeAmount.value)}
        currency={dutyFreeAmount.unit}
        currencySymbolDirection="start"
        currencySize={scale(14)}
        textTypes={{ currency: TypographyType.L2, value: TypographyType.H3Money }}
        color="primary"
        lineDistance={[]}
        priorPromoValue={
          priorPromoAmount && CurrencyHelper.formatAmountValue(priorPromoAmount.value)
        }
      />
    </View>
  );
}

/**
 * The picture and the counter have fixed widths and the text takes what is left between them;
 * minHeight lets a longer text make the card higher.
 */
const styles = createStyles(({ product }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(130),
    padding: scale(12),
    borderRadius: scale(8),
    backgroundColor: product.background,
  },
  picture: {
    width: scale(88),
    height: scale(88),
    overflow: 'hidden',
    borderRadius: scale(8),
    backgroundColor: product.thumbnail,
  },
  text: { flex: 1, gap: scale(6) },
  counter: { width: scale(30), height: scale(110) },
}));
