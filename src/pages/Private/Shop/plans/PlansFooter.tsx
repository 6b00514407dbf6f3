import { useState } from 'react';
import { ActivityIndicator, Image, View } from 'react-native';
import {
  ButtonStyleEnum,
  CurrencyHelper,
  useFeatureTogglesContext,
  useLineChoice,
  type ShopPlanCard,
} from 'tavro_library';
import { GiftPlusIcon } from '../../../../assets';
import { AnimatedLabel } from '../../../../components/AnimatedLabel/AnimatedLabel';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../../../../components/UI-V2/Price/Price';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { PlanConfirmationModal } from './PlanConfirmationModal';

interface PlansFooterProps {
  /** With tax. */
  price: { unitType: string; value: number | string };
  plan: Pick<ShopPlanCard, 'isSubscriptionLevel'>;
  /** The price is on its way, so that nothing can be bought yet. */
  isLoading: boolean;
  onConfirmAction: (isBuyNow: boolean, msisdn?: string) => void;
  /** Only for a plan that can be given. */
  navigateToGift?: (() => void) | undefined;
}

/** The room that it takes over the end of the page. */
export const FOOTER_HEIGHT = scale(148);

/** What a plan costs, and the ways to buy it. */
export function PlansFooter({
  price,
  plan: { isSubscriptionLevel },
  isLoading,
  onConfirmAction,
  navigateToGift,
}: PlansFooterProps) {
  const { t } = useTranslation();
  const { icons } = useTheme().theme;
  const drawn = useStyles(styles);
  const line = useLineChoice(isSubscriptionLevel);
  /** Which button waits for the choice of a line. */
  const [asking, setAsking] = useState<'buyNow' | 'add'>();

  const needsAnswer = line.isLineMissing || line.linesToChoose.length > 0;
  const press = (isBuyNow: boolean) => {
    if (needsAnswer) setAsking(isBuyNow ? 'buyNow' : 'add');
    else onConfirmAction(isBuyNow, line.msisdn);
  };
  const isDisabled = isLoading || price.value === '0';
  const give =
    navigateToGift &&
    (() => {
      setAsking(undefined);
      navigateToGift();
    });

  return (
    <View style={drawn.panel}>
      <Total price={price} isLoading={isLoading} />
      <View style={drawn.buttons}>
        <Button
          title={t('shop.product.addToBasket')}
          variant={ButtonStyleEnum.Tertiary}
          disabled={isDisabled}
          onPress={() => press(false)}
          style={drawn.button}
        />
        <Button
          title={t('shop.product.buyConfirm')}
          disabled={isDisabled}
          onPress={() => press(true)}
          style={drawn.button}
        />
      </View>
      <PlanConfirmationModal
        isVisible={asking !== undefined}
        line={line}
        onClose={() => setAsking(undefined)}
        onConfirmAction={() => onConfirmAction(asking === 'buyNow', line.msisdn)}
        navigateToGift={give}
      />
      {navigateToGift && (
        <View style={drawn.gift}>
          <AnimatedLabel
            text={t('shopPage.plans.sendAsGift')}
            icon={
              <Image
                source={GiftPlusIcon}
                resizeMode="contain"
                style={[drawn.giftIcon, { tintColor: icons.primary }]}
              />
            }
            width={85}
            action={isLoading ? undefined : navigateToGift}
          />
        </View>
      )}
    </View>
  );
}

function Total({
  price: { unitType, value },
  isLoading,
}: Pick<PlansFooterProps, 'price' | 'isLoading'>) {
  const { t } = useTranslation();
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { shop, timeProgressBar } = useTheme().theme;
  const drawn = useStyles(styles);
  const color = shop.plans.totalPrice;
  return (
    <View aria-live="polite" style={drawn.total}>
      <View>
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
        {isLoading && (
          <ActivityIndicator
            size="small"
            color={timeProgressBar.progress}
            style={drawn.indicator}
          />
        )}
      </View>
      <Typography type={TypographyType.P3} letterSpacing={scale(1)} color={color}>
        {t('shopPage.plans.includingVAT')}
      </Typography>
    </View>
  );
}

const styles = createStyles(({ modal }) => ({
  panel: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    justifyContent: 'space-between',
    height: FOOTER_HEIGHT,
    paddingVertical: scale(14),
    paddingHorizontal: scale(20),
    borderTopStartRadius: scale(10),
    borderTopEndRadius: scale(10),
    backgroundColor: modal.modalBackground,
    boxShadow: `0 0 ${scale(10)}px rgba(0, 0, 0, 0.1)`,
  },
  total: { alignItems: 'center' },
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
  gift: { position: 'absolute', top: -scale(18), start: scale(25), height: scale(36) },
  giftIcon: { width: scale(25), height: scale(25) },
}));
