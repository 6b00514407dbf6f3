/*
 * Pins a panel to the bottom of its parent with a total price above two buttons, one for the
 * basket and one for buying at once. Both buttons call the same handler and differ only in the
 * flag they pass. While the price loads they are disabled, and the total shows either a
 * placeholder or the previous price with an indicator beside it. Since the panel covers what lies
 * under it, pages reserve the exported height at their end.
 */
import { type ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { ButtonStyleEnum, CurrencyHelper, useFeatureTogglesContext } from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../../../../components/UI-V2/Price/Price';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface PurchasePanelProps {
  /** With tax. */
  price: { unitType: string; value: number | string };
  /** The price is on its way, so that nothing can be bought yet. */
  isLoading: boolean;
  isDisabled?: boolean;
  /** The price holds what the delivery costs. */
  isDelivered?: boolean;
  /**
   * True comes from the button that buys at once, false from the one that adds to the basket.
   */
  onPress: (isBuyNow: boolean) => void;
  /**
   * Drawn after the buttons, inside the panel, so that a child with an absolute position is placed
   * against the panel's edges.
   */
  children?: ReactNode;
}

/** The room that it takes over the end of the page. */
export const PANEL_HEIGHT = scale(148);

/** At the foot of a plan: what it costs, and the two ways to buy it. */
export function PurchasePanel({
  price,
  isLoading,
  isDisabled = false,
  isDelivered = false,
  onPress,
  children,
}: PurchasePanelProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  return (
    <View style={drawn.panel}>
      <Total price={price} isLoading={isLoading} isDelivered={isDelivered} />
      <View style={drawn.buttons}>
        <Button
          title={t('shop.product.addToBasket')}
          variant={ButtonStyleEnum.Tertiary}
          disabled={isLoading || isDisabled}
          onPress={() => onPress(false)}
          style={drawn.button}
        />
        <Button
          title={t('shop.product.buyConfirm')}
          disabled={isLoading || isDisabled}
          onPress={() => onPress(true)}
          style={drawn.button}
        />
      </View>
      {children}
    </View>
  );
}

/**
 * The placeholder appears only when loading starts from nothing. With a value of 0 or '0' it
 * shimmers; with 25 the old price stays readable until the new one replaces it, and only the
 * indicator tells of the change.
 */
function Total({
  price: { unitType, value },
  isLoading,
  isDelivered,
}: Pick<PurchasePanelProps, 'price' | 'isLoading' | 'isDelivered'>) {
  const { t } = useTranslation();
  // The toggle decides who formats the price: Price gets the raw value and unit, whereas the other
  // branch translates and formats them here.
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { shop, timeProgressBar } = useTheme().theme;
  const drawn = useStyles(styles);
  const color = shop.plans.totalPrice;
  // A polite live region has a screen reader announce the new total when it changes, without
  // cutting off what it is saying.
  return (
    <View aria-live="polite" style={drawn.total}>
      <View>
        <Shimmer isLoading={isLoading && Number(value) === 0} style={drawn.comingPrice}>
          {isTvr9668Enabled ? (
            <Price price={value} currency={unitType} typographyType={PriceTypographyTypeEnum.H2} />
          ) : (
            <Typography type={TypographyType.P2} weight="Regular" color={color}>
              {CurrencyHelper.getTranslatedUnit(unitType, t)}{' '}
              <Typography type={TypographyType.H3Money} bold color={color}>
                {CurrencyHelper.formatAmountValue(value)}
              </Typography>
            </Typography>
          )}
        </Shimmer>
        {isLoading && (
          <ActivityIndicator
            size="small"
            color={timeProgressBar.progress}
            style={drawn.indicator}
          />
        )}
      </View>
      <Typography type={TypographyType.P3} letterSpacing={scale(1)} color={color}>
        {t(isDelivered ? 'shop.simPlans.includingDelivery' : 'shopPage.plans.includingVAT')}
      </Typography>
    </View>
  );
}

/**
 * Of the 148 units the padding takes 28, which leaves 120 for the total and the buttons, pushed
 * apart to both ends. The height doesn't grow, so anything taller would spill out. The indicator
 * is placed absolutely beside the price, so that its coming and going doesn't move the digits.
 * Both buttons share the row evenly through flex.
 */
const styles = createStyles(({ modal }) => ({
  panel: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    justifyContent: 'space-between',
    height: PANEL_HEIGHT,
    paddingVertical: scale(14),
    paddingHorizontal: scale(20),
    borderTopStartRadius: scale(10),
    borderTopEndRadius: scale(10),
    backgroundColor: modal.modalBackground,
    boxShadow: `0 0 ${scale(10)}px rgba(0, 0, 0, 0.1)`,
  },
  total: { alignItems: 'center' },
  /** As high as the price that takes its place. */
  comingPrice: {
    width: scale(90),
    height: scale(24),
    marginVertical: scale(3),
    borderRadius: scale(6),
  },
  indicator: { position: 'absolute', top: 0, end: -scale(30) },
  buttons: { flexDirection: 'row', gap: scale(10) },
  button: {
    flex: 1,
    width: 'auto',
    marginTop: 0,
    marginEnd: 0,
    marginBottom: 0,
    marginStart: 0,
  },
}));
