/*
 * Offers Apple Pay on a page of the second checkout and ends the payment step once it is paid. A
 * press calls pay from the sheet hook; success runs onPaid, which submits the step, and a failure
 * goes through usePaymentToast, whose result decides whether the failure page takes the place of
 * this one.
 */
import { View } from 'react-native';
import {
  CheckoutStepIdentifierEnum,
  PaymentMethodEnum,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
} from 'tavro_library';
import { useApplePaySheet } from '../../../components/Payments/useApplePaySheet';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../../theme';
import type { MethodPageProps } from './methodPageProps';
import { PaymentFailure } from './PaymentFailure';
import { PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { usePaymentToast } from './usePaymentToast';

/** Pays with Apple's sheet, which opens above the page. */
export function ApplePay({ content }: MethodPageProps) {
  const { t } = useTranslation();
  const { basket, updateBasketPaymentMethod } = useCheckoutBasketContext();
  const { submitStep } = useCheckoutManagerContext();
  const { dock, button, title } = useStyles(styles);
  const { pay, failure } = useApplePaySheet({
    basket,
    updatePaymentMethod: updateBasketPaymentMethod,
    // The step is submitted from here and not after the press, since pressing merely starts the
    // payment. The content goes along with the method in the payload, and the promise is dropped,
    // so nothing here waits for the step to end.
    onPaid: () =>
      void submitStep({
        id: CheckoutStepIdentifierEnum.Payment,
        payload: { paymentMethod: PaymentMethodEnum.ApplePay, content },
      }),
  });
  // The page reacts to what this returns and not to the failure itself, so a failure for which it
  // returns nothing leaves the button in place.
  const unclear = usePaymentToast(failure);
  // Trying again calls the same pay as the button. The return stays below the hooks to keep their
  // order.
  if (unclear) return <PaymentFailure failure={unclear} onTryAgain={() => void pay()} />;
  return (
    <PaymentTypesPageContainer
      paymentMethodContent={content}
      customButton={
        <View style={dock}>
          <Touchable label={t('applePay.buttonLabel')} onPress={() => void pay()} style={button}>
            <TypographyV2 type={TypographyTypeV2.ButtonL} style={title}>
              {t('applePay.buttonLabel')}
            </TypographyV2>
          </Touchable>
        </View>
      }
    />
  );
}

const styles = createStyles(() => ({
  dock: { padding: scale(16) },
  // White with black letters in both modes, as Apple wants its outlined button.
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scale(50),
    marginBottom: scale(8),
    borderWidth: 1,
    borderRadius: scale(12),
    borderColor: ColorsV2.black,
    backgroundColor: ColorsV2.white,
  },
  title: { color: ColorsV2.black },
}));
