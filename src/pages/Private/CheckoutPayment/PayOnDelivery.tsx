/*
 * Shows what paying at the door means, the address and the invoice, and places the order with one
 * button. The payment object is made once per render and shared: the button submits through it,
 * and OneStepFailure gets the same one, so both deal with the same attempt. Choosing another way
 * to pay goes back one screen.
 */
import { StyleSheet, View } from 'react-native';
import {
  PaymentMethodEnum,
  useCheckoutBasketContext,
  useCheckoutCommonPayment,
} from 'tavro_library';
import { InvoiceSummary } from '../../../components/InvoiceSummary/InvoiceSummary';
import { OneStepFailure } from '../../../components/Payments/OneStepFailure';
import { useBasketPayment, usePaymentParams } from '../../../components/Payments/usePaymentParams';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import type { PaymentPageProps } from './paymentPageProps';
import { PaymentScreen } from './PaymentScreen';

type PayOnDeliveryProps = Pick<PaymentPageProps, 'navigation' | 'summary' | 'submitPaymentStep'>;

/** Orders now; the courier takes the money. */
export function PayOnDelivery({ navigation, summary, submitPaymentStep }: PayOnDeliveryProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { basket } = useCheckoutBasketContext();
  const paymentMethod = PaymentMethodEnum.PayOnDelivery;
  // The same constant goes in twice: through the function given to usePaymentParams and directly
  // to the hook. Written after the spread, the direct one wins should the params carry a
  // paymentMethod as well. The inner hooks run while the argument is built, on each render and in
  // the same order, so they mustn't be made conditional.
  const payment = useCheckoutCommonPayment({
    ...usePaymentParams(useBasketPayment(submitPaymentStep), () => ({ paymentMethod })),
    paymentMethod,
  });

  // Looks at the first contact medium alone, so a street kept in a second one isn't shown. A
  // missing list, medium or characteristic gives undefined, and like an empty street that leaves
  // out the whole address block, label included.
  const street = basket.contactMedium?.[0]?.mediumCharacteristic?.street1;
  return (
    <PaymentScreen title={t('checkout.delivery.delivery')} subtitle={t('payOnDelivery.subtitle')}>
      <View style={styles.page}>
        <Typography
          type={TypographyType.P2}
          weight="Medium"
          align="left"
          color={theme.text.yellow}
          style={{ width: '100%' }}
        >
          {t('payOnDelivery.info')}
        </Typography>
        {street ? (
          <View style={{ width: '100%', gap: scale(4) }}>
            <Typography
              type={TypographyType.L2}
              bold
              uppercase
              align="left"
              letterSpacing={1.5}
              color={theme.text.midGrey}
            >
              {t('payOnDelivery.addressLabel')}
            </Typography>
            <Typography type={TypographyType.P2} bold align="left">
              {street}
            </Typography>
          </View>
        ) : null}
        {summary?.invoiceDetails && <InvoiceSummary {...summary.invoiceDetails} />}
        <Button
          title={t('payOnDelivery.buttonLabel')}
          onPress={() => void payment.submitPayment()}
        />
      </View>
      <OneStepFailure
        payment={payment}
        section={SectionName.PayOnDelivery}
        onChooseAnother={navigation.goBack}
      />
    </PaymentScreen>
  );
}

const styles = StyleSheet.create({
  page: {
    width: '90%',
    alignSelf: 'center',
    alignItems: 'center',
    gap: scale(24),
    paddingTop: scale(16),
  },
});
