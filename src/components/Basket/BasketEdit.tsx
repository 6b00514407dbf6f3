import { use } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import {
  type BasketItem,
  BasketMessagesErrorCodeEnum,
  ButtonStyleEnum,
  type ClientBasket,
  RequestStatusEnum,
  ShopBasketContext,
  useBasketPromoCode,
  useFeatureTogglesContext,
  useShopBasket,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../theme';
import { getPricingVatName } from '../InvoiceSummary/itemLabels';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { ErrorWarning, ErrorWarningVariant } from '../UI/Controls/Input/ErrorWarning';
import { Spinner } from '../UI/Spinner/Spinner';
import { useToast } from '../UI-V2/Toast/useToast';
import { BasketActions, type BasketAction } from './BasketActions';
import { BasketAmountRow } from './BasketAmountRow';
import { BasketLine } from './BasketLine';
import { BasketPromotionalCode } from './BasketPromotionalCode';
import { BasketRewardsMessage } from './BasketRewardsMessage';
import { BasketSummary } from './BasketSummary';
import { EmptyBasket } from './EmptyBasket';
import { FADED, FadedEdge } from './FadedEdge';
import { getBasketErrorColor } from './errorColors';

interface BasketEditProps {
  /** The shop's basket. */
  basketData: ClientBasket;
  handleProceed?: BasketAction;
  handleCancel: BasketAction;
}

/** The shop's basket, to be changed: lines and their quantities, codes, and the way to the checkout. */
export function BasketEdit({ basketData, handleProceed, handleCancel }: BasketEditProps) {
  const { i18n, t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  const { showToastError } = useToast();
  const { enableCMSGamificationIntegrationTelcoOffers } = useFeatureTogglesContext();
  const { isChanging = false } = use(ShopBasketContext);
  const { handleChangeQuantity, clearBasket, updateBasketWithPromoCode } = useShopBasket(
    i18n.language,
  );
  const promoCode = useBasketPromoCode({ basket: basketData, updateBasketWithPromoCode });
  const { basketItems, coupon, pricing, pricingVAT, reward, validationResult } = basketData;

  if (basketItems.length === 0) return <EmptyBasket handleCancel={handleCancel} />;

  const sayWhy = (reason?: unknown) => {
    const code = Object.values(BasketMessagesErrorCodeEnum).find(
      (known) => reason instanceof Error && reason.message === known,
    );
    showToastError({
      type: 'error',
      description: t(code ? `basket.validation.msg.${code}` : 'basketContainer.text.notChanged'),
    });
  };
  const changeQuantity = ({ product, cartIds }: BasketItem, quantity: number) =>
    void handleChangeQuantity(product.id, quantity, undefined, cartIds[0]).catch(sayWhy);
  const clear = () => {
    promoCode.handleChangeCouponCode('');
    void clearBasket(undefined, sayWhy);
  };

  const saving = promoCode.basketCouponPromo?.pricing?.dutyFreeAmount;
  const hasReward = enableCMSGamificationIntegrationTelcoOffers && Boolean(reward?.length);
  // Phones leave the code in its field when another button is pressed.
  const isCodeTyped =
    Boolean(promoCode.couponCode) && promoCode.status === RequestStatusEnum.Waiting;

  return (
    <View style={drawn.editor}>
      <View style={drawn.scrolled}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={drawn.list}
        >
          {validationResult ? (
            <ErrorWarning
              showIcon
              variant={ErrorWarningVariant.BOLD}
              errorMessage={t(`basket.validation.msg.${validationResult.code}`)}
              color={getBasketErrorColor(validationResult.type, theme)}
            />
          ) : (
            hasReward && <BasketRewardsMessage />
          )}
          {basketItems.map((line, at) => (
            <BasketLine
              // Units come and go, and two lines can hold the same product.
              key={`${line.product.id} ${basketItems.slice(0, at).filter(({ product }) => product.id === line.product.id).length}`}
              line={line}
              onChangeQuantity={(quantity) => changeQuantity(line, quantity)}
            />
          ))}
          {pricingVAT && (
            <BasketAmountRow
              label={getPricingVatName(pricingVAT.name, t('common.vatLabel')).trim()}
              amount={pricingVAT.pricing.dutyFreeAmount}
            />
          )}
          {saving && !Number.isNaN(Number(saving.value)) && (
            <BasketAmountRow isSaving label={t('basketContainer.text.youSaved')} amount={saving} />
          )}
          <Button
            title={t('basketContainer.buttons.clearBasket')}
            variant={ButtonStyleEnum.Link}
            onPress={clear}
          />
          <BasketPromotionalCode {...promoCode} couponsData={coupon} />
        </ScrollView>
        <FadedEdge />
      </View>
      <View style={drawn.footer}>
        <BasketSummary
          totalItems={basketData.totalQuantity}
          totalPrice={pricing.taxIncludedAmount.value}
          unitType={pricing.taxIncludedAmount.unit}
          isInvalid={Boolean(validationResult)}
          isLoading={isChanging}
        />
        <BasketActions
          handleProceed={
            handleProceed && {
              ...handleProceed,
              action: isCodeTyped ? Keyboard.dismiss : handleProceed.action,
            }
          }
          handleCancel={handleCancel}
          isInvalid={Boolean(validationResult || coupon?.errorCode) || isChanging}
        />
      </View>
      {promoCode.status === RequestStatusEnum.InProgress && <Spinner />}
    </View>
  );
}

const styles = createStyles(() => ({
  editor: { flexShrink: 1 },
  scrolled: { flexShrink: 1, maxHeight: Metrics.screen.height * 0.5 },
  list: { gap: scale(12), paddingHorizontal: scale(20), paddingBottom: FADED },
  footer: { minHeight: scale(80), paddingTop: scale(8) },
}));
