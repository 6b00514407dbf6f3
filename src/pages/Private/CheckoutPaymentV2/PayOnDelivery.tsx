/*
 * Places an order that is paid for at the door. The page has no fields, so the button submits at
 * once and the only thing added to the common page is the delivery address. An error replaces the
 * page with PaymentFailure, and the kind of error decides what trying again does.
 */
import { Image, View } from 'react-native';
import {
  PaymentMethodEnum,
  UNCLEAR_PAYMENT,
  useCheckoutCommonPayment,
  useCheckoutManagerContext,
} from 'tavro_library';
import { mapPinIcon } from '../../../assets';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import type { MethodPageProps } from './methodPageProps';
import { PaymentFailure } from './PaymentFailure';
import { Divider, PaymentTypesPageContainer } from './PaymentTypesPageContainer';
import { useStepPayment } from './useStepPayment';

/** Orders now; the courier takes the money. */
export function PayOnDelivery({ content, goBack }: MethodPageProps) {
  const { t } = useTranslation();
  const { summary } = useCheckoutManagerContext();
  const { block, row, pin, text } = useStyles(styles);
  const paymentMethod = PaymentMethodEnum.PayOnDelivery;
  // No details are passed to submitPayment, as there are none to collect; the method and the
  // chosen option are what is recorded for the step.
  const { hasError, paymentResult, submitPayment, reload } = useCheckoutCommonPayment({
    ...useStepPayment(() => ({ paymentMethod, content })),
    paymentMethod,
  });

  // Either the summary or its delivery details may be absent. Without an address the whole block
  // is left out, its divider included, and the order can still be placed.
  const address = summary?.deliveryDetails?.address.address;
  // With an unclear outcome trying again reloads, because the order may already exist and must not
  // simply be placed twice. After any other error it leads back through goBack, where another way
  // to pay can be chosen.
  if (hasError)
    return (
      <PaymentFailure
        failure={paymentResult}
        onTryAgain={paymentResult.errorCode === UNCLEAR_PAYMENT ? () => void reload() : goBack}
      />
    );
  return (
    <PaymentTypesPageContainer
      paymentMethodContent={content}
      buttonLabel={t('checkout.v2.steps.payment.buttons.placeOrder')}
      handleSubmitForm={() => void submitPayment()}
    >
      {address ? (
        <>
          <Divider />
          <View style={block}>
            <TypographyV2 type={TypographyTypeV2.H4} role="heading">
              {t('checkout.v2.steps.payment.payOnDelivery.deliverTo')}
            </TypographyV2>
            <View style={row}>
              <Image source={mapPinIcon} resizeMode="contain" style={pin} />
              <TypographyV2 type={TypographyTypeV2.BodyM} style={text}>
                {address}
              </TypographyV2>
            </View>
          </View>
        </>
      ) : null}
    </PaymentTypesPageContainer>
  );
}

/**
 * The address takes the width beside the pin, so a long one wraps instead of running out of the
 * row.
 */
const styles = createStyles(({ V2 }) => ({
  block: { gap: scale(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(16) },
  pin: { width: scale(24), height: scale(24), tintColor: V2.text.primary },
  text: { flex: 1, color: V2.text.secondary },
}));
