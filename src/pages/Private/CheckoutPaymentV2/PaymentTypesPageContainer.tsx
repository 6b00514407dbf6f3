/*
 * Gives the payment pages their common frame: the chosen method, the page's own content, the order
 * summary and the pay button. Basket and summary are read from the checkout contexts, so a page
 * passes only what is its own and a submit handler. The content scrolls, while the button stays in
 * place below it. The promo code dialog is opened and closed here, without the page knowing of it.
 */
import { useState, type ReactElement, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import {
  BasketTypeEnum,
  ButtonSize,
  ButtonType,
  getTargetMsisdn,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
  useFeatureTogglesContext,
  type PaymentMethodOption,
} from 'tavro_library';
import { TagIcon } from '../../../assets';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { ButtonDock } from '../../../components/UI-V2/ButtonDock/ButtonDock';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { TermsOfServiceText } from '../../../components/UI-V2/TermsOfServiceText/TermsOfServiceText';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { AddPromoCodeModal } from './AddPromoCodeModal';
import { OrderSummaryCard } from './OrderSummaryCard';
import { getPaymentListItemFromContentItem } from './paymentListItem';
import { RechargePaymentHeader } from './RechargePaymentHeader';
import { usePayLabel } from './usePayLabel';

interface PaymentTypesPageContainerProps {
  /**
   * Drawn as a list item whose right element is replaced by an empty one, since nothing is left to
   * be chosen here.
   */
  paymentMethodContent: PaymentMethodOption;
  /** Stands under the method's name in place of what the shop says of it. */
  methodDescription?: ReactElement | undefined;
  /**
   * Comes between the method and the divider above the order summary.
   */
  children?: ReactNode;
  /** "Pay" and how much, when not given. */
  buttonLabel?: string;
  /**
   * Used by the standard button only. With a customButton this, the label and the disabled state
   * have no effect, and the custom one must submit by itself.
   */
  handleSubmitForm?: () => void;
  /**
   * Left out, the button can be pressed, so a page with fields must pass its own check.
   */
  isSubmitDisabled?: boolean;
  /** Takes the place of the button and the terms above it. */
  customButton?: ReactNode;
  /**
   * For a page that shows the method in its own way; the "pay with" heading stays.
   */
  hidePaymentMethodInfo?: boolean;
}

/** The page of every way to pay: what is its own, then the order and the button that pays for it. */
export function PaymentTypesPageContainer({
  paymentMethodContent,
  methodDescription,
  children,
  buttonLabel,
  handleSubmitForm,
  isSubmitDisabled = false,
  customButton,
  hidePaymentMethodInfo = false,
}: PaymentTypesPageContainerProps) {
  const { t } = useTranslation();
  const { summary } = useCheckoutManagerContext();
  const { basket } = useCheckoutBasketContext();
  const { isTvr8684Enabled } = useFeatureTogglesContext();
  // The dialog is mounted only while this is true, so it starts afresh each time it is opened.
  const [isAddingCode, setAddingCode] = useState(false);
  // Computed even when a buttonLabel is given, because a hook can't be called conditionally.
  const payLabel = usePayLabel();
  const { page, blocks, titleRow, title } = useStyles(styles);
  // A recharge gets a header of its own and another summary title, and leaves the line out of the
  // summary. For other baskets the line is looked up only once the summary is there, as
  // getTargetMsisdn needs both.
  const isRecharge = basket.type === BasketTypeEnum.RECHARGE;
  // Taps are let through to buttons while the keyboard is open; otherwise the first tap would only
  // close it. The method's own description is overwritten only if methodDescription is given, so
  // the shop's text survives without it. A customButton of null or undefined brings the standard
  // button back.
  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={page}
      >
        <View style={blocks}>
          {isRecharge && <RechargePaymentHeader basket={basket} />}
          <View style={titleRow}>
            <TypographyV2 type={TypographyTypeV2.H4} role="heading" style={title}>
              {t('checkout.v2.steps.payment.selected.payWith')}
            </TypographyV2>
            {isTvr8684Enabled && (
              <ButtonV2
                size={ButtonSize.Small}
                buttonType={ButtonType.Ghost}
                leftIcon={TagIcon}
                title={t('checkout.v2.steps.payment.selected.addPromo')}
                onPress={() => setAddingCode(true)}
              />
            )}
          </View>
          {!hidePaymentMethodInfo && (
            <ListItem
              item={{
                ...getPaymentListItemFromContentItem(paymentMethodContent),
                ...(methodDescription && { description: methodDescription }),
                rightElement: <></>,
              }}
              titleComponentProps={{ type: TypographyTypeV2.ButtonL }}
            />
          )}
          {children}
          <Divider />
        </View>
        <OrderSummaryCard
          summary={summary}
          // A recharge names it at the top.
          msisdn={isRecharge || !summary ? undefined : getTargetMsisdn({ basket, summary })}
          title={isRecharge ? t('checkout.v2.purchase.recharge.summary.title') : undefined}
        />
      </ScrollView>
      {customButton ?? (
        <ButtonDock
          orientation="horizontal"
          buttonsList={[
            {
              title: buttonLabel ?? payLabel,
              size: ButtonSize.Large,
              fullWidth: true,
              disabled: isSubmitDisabled,
              onPress: handleSubmitForm,
            },
          ]}
        >
          <TermsOfServiceText i18nKey="order.summary.terms.policy.description" />
        </ButtonDock>
      )}
      {isAddingCode && <AddPromoCodeModal onClose={() => setAddingCode(false)} />}
    </>
  );
}

/** The line between the blocks of such a page. */
export const Divider = () => <View style={useStyles(styles).divider} />;

/**
 * The title may shrink, so a long translation makes room for the promo button instead of pushing
 * it out. Divider reads the same styles, which keeps the pages' own lines equal to the one drawn
 * here.
 */
const styles = createStyles(({ V2: { listItem } }) => ({
  page: { gap: scale(16), paddingHorizontal: scale(16), paddingBottom: scale(16) },
  blocks: { gap: scale(16) },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(16),
  },
  title: { flexShrink: 1 },
  divider: { height: 1, backgroundColor: listItem.divider },
}));
