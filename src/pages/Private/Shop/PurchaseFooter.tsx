/*
 * Draws the price with the main action beside it, and below them a row for the remaining actions
 * and the gift link. A press hands the action to onPress together with the selection held by the
 * choice. When the choice is sold out, a disabled button takes the main action's place and the
 * second row is dropped.
 */
import { View } from 'react-native';
import {
  ButtonStyleEnum,
  type ProductAction,
  type ProductChoice,
  type ProductData,
  type ProductSelection,
} from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { ProductRatingAndPrice } from './ProductRatingAndPrice';

interface PurchaseFooterProps {
  product: Pick<ProductData, 'pricingModel'> | undefined;
  choice: ProductChoice;
  /**
   * The order counts: the first one gets the place beside the price.
   */
  actions: readonly ProductAction[] | undefined;
  /** Nothing can be bought yet. */
  isDisabled: boolean;
  /**
   * What it returns is dropped, so a promise is not waited for here.
   */
  onPress: (action: ProductAction, selection: ProductSelection) => unknown;
  /** Only for what can be given. */
  navigateToGift?: (() => void) | undefined;
}

/** What the choice costs, beside the button that spends it, and what else can be done with it. */
export function PurchaseFooter({
  product,
  choice: { canBuy, isSoldOut, priceInfo, selection },
  actions = [],
  isDisabled,
  onPress,
  navigateToGift,
}: PurchaseFooterProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Without actions main is undefined and the price stands alone; of three actions, one goes
  // beside it and two below.
  const [main, ...others] = actions;
  // Comes after the hooks, which must run in the same order on every render.
  if (!product) return <Shimmer plain style={drawn.toCome} />;

  // Serves both rows, so that the same conditions disable the main action and the others.
  const draw = (action: ProductAction) => (
    <Button
      key={action.id}
      title={action.label}
      variant={action.style}
      disabled={action.disabled || isDisabled || !canBuy}
      onPress={() => void onPress(action, selection)}
      style={drawn.button}
    />
  );

  return (
    <View style={drawn.rows}>
      <View style={drawn.row}>
        <ProductRatingAndPrice product={product} priceInfo={priceInfo} />
        {isSoldOut ? (
          <Button title={t('shop.product.without.stock')} disabled style={drawn.button} />
        ) : (
          main && draw(main)
        )}
      </View>
      {!isSoldOut && (others.length > 0 || navigateToGift) && (
        <View style={drawn.row}>
          {others.map(draw)}
          {navigateToGift && (
            <Button
              title={t('shop.product.sendAsGift')}
              variant={ButtonStyleEnum.Link}
              onPress={navigateToGift}
              style={drawn.button}
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Growing from a basis of zero gives the buttons of a row equal widths, however long their titles
 * are.
 */
const styles = createStyles(() => ({
  toCome: { height: scale(96), borderRadius: scale(8) },
  rows: { gap: scale(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  button: {
    flexGrow: 1,
    flexBasis: 0,
    width: 'auto',
    marginTop: 0,
    marginEnd: 0,
    marginBottom: 0,
    marginStart: 0,
  },
}));
