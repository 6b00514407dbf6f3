/*
 * Lets the user change the shop's basket and go on to the checkout. The basket comes in as
 * basketData and isn't copied into state here; presses go to useBasketEditLogic, which returns
 * what may be done, what is under way and the promo code's state. Lines, extra amounts, the clear
 * button and the code field scroll, while the total and the two ways out stay below them. A basket
 * without lines is replaced by EmptyBasket. A spinner shows while a code is being sent or the user
 * is proceeding.
 */
import { Keyboard, ScrollView, View } from 'react-native';
import {
  ButtonStyleEnum,
  formatPhoneNumber,
  RequestStatusEnum,
  useBasketEditLogic,
  type BasketItem,
  type ClientBasket,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../theme';
import { getPricingVatName, resolveItemLabel } from '../InvoiceSummary/itemLabels';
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
import { getBasketErrorColor } from './errorColors';
import { FADED, FadedEdge } from './FadedEdge';
import { useRefusalInSight } from './useRefusalInSight';

interface BasketEditProps {
  /** The shop's basket. */
  basketData: ClientBasket;
  /** Leads to the checkout. */
  handleProceed: BasketAction;
  handleCancel: BasketAction;
}

/** Units come and go, and a coupon can part what is the same: the first of it, the second … */
const getLineKeys = (lines: readonly BasketItem[]) =>
  lines.map(({ contents }, at) => {
    // Counts the equal lines above this one. For contents A, B, A the keys are "A 0", "B 0" and "A
    // 1", so equal lines get different keys. Taking out B leaves both A keys as they were, which a
    // key made of the position would not.
    const before = lines.slice(0, at).filter((line) => line.contents === contents);
    return `${contents} ${before.length}`;
  });

/** The shop's basket, to be changed: lines and their quantities, codes, and the way to the checkout. */
export function BasketEdit({ basketData, handleProceed, handleCancel }: BasketEditProps) {
  const { i18n, t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  const { showToastError } = useToast();
  // What isn't named here stays in basket: getMaxQuantity, changeQuantity, clear and proceed.
  // handleProceed.action is handed over as onProceed, not called by the button itself.
  const { promoCode, saving, hasReward, canProceed, isChanging, isProceeding, ...basket } =
    useBasketEditLogic({
      basket: basketData,
      language: i18n.language,
      onProceed: handleProceed.action,
      // A code picks the text made for it; without one a general text is shown.
      onRefused: (code) =>
        showToastError({
          type: 'error',
          description: t(
            code ? `basket.validation.msg.${code}` : 'basketContainer.text.notChanged',
          ),
        }),
    });
  const {
    basketItems,
    hiddenItems = [],
    coupon,
    pricing,
    pricingShipping,
    pricingVAT,
    validationResult,
  } = basketData;
  // Must stay above the return for an empty basket: React needs the same hooks in the same order
  // at each render, and the basket can become empty while this is shown.
  const list = useRefusalInSight(coupon, promoCode);
  if (basketItems.length === 0) return <EmptyBasket handleCancel={handleCancel} />;

  const keys = getLineKeys(basketItems);
  const isCodeBeingSent = promoCode.status === RequestStatusEnum.InProgress;

  // validationResult takes the place of the reward message. Hidden items and shipping get a row
  // only when they cost more than 0, so a value of 0.00 is left out; the tax has no such check.
  // The summary is marked invalid by validationResult, while the proceed button goes by
  // canProceed.
  return (
    <View style={drawn.editor}>
      <View style={drawn.scrolled}>
        <ScrollView
          ref={list}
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
              key={keys[at]}
              line={line}
              lines={basketItems}
              maxQuantity={basket.getMaxQuantity(line)}
              onChangeQuantity={(quantity) => basket.changeQuantity(line, quantity)}
            />
          ))}
          {hiddenItems.map(
            ({ name, pricing: { dutyFreeAmount } }) =>
              Number(dutyFreeAmount.value) > 0 && (
                <BasketAmountRow
                  key={name}
                  label={formatPhoneNumber(name, false)}
                  amount={dutyFreeAmount}
                />
              ),
          )}
          {pricingShipping && Number(pricingShipping.pricing.dutyFreeAmount.value) > 0 && (
            <BasketAmountRow
              label={resolveItemLabel(pricingShipping.label || pricingShipping.name, t)}
              amount={pricingShipping.pricing.dutyFreeAmount}
            />
          )}
          {pricingVAT && (
            <BasketAmountRow
              label={getPricingVatName(pricingVAT.name, t('common.vatLabel')).trim()}
              amount={pricingVAT.pricing.dutyFreeAmount}
            />
          )}
          {saving && (
            <BasketAmountRow isSaving label={t('basketContainer.text.youSaved')} amount={saving} />
          )}
          <Button
            title={t('basketContainer.buttons.clearBasket')}
            variant={ButtonStyleEnum.Link}
            onPress={basket.clear}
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
          handleProceed={{
            ...handleProceed,
            // Overrides the action spread in above it, so it has to come after the spread;
            // otherwise a press would go straight to the checkout, past the logic.
            action: () => {
              // Not waited for: the keyboard is dismissed at once, while proceed may still be
              // running.
              void basket.proceed();
              // Phones don't leave a field for a press on a button.
              Keyboard.dismiss();
            },
          }}
          handleCancel={handleCancel}
          isInvalid={!canProceed}
        />
      </View>
      {(isCodeBeingSent || isProceeding) && <Spinner />}
    </View>
  );
}

/**
 * The scrolled part takes at most half the screen's height, which leaves room for the footer; the
 * padding of FADED lets the last item scroll clear of the faded edge.
 */
const styles = createStyles(() => ({
  editor: { flexShrink: 1 },
  scrolled: { flexShrink: 1, maxHeight: Metrics.screen.height * 0.5 },
  list: { gap: scale(12), paddingHorizontal: scale(20), paddingBottom: FADED },
  footer: { minHeight: scale(80), paddingTop: scale(8) },
}));
