/*
 * Draws a full-screen error page with a way to retry and a way to leave. It keeps no state and
 * starts nothing itself: the basket is read for the wording of the subtitle, and both buttons hand
 * control back to the caller through its two callbacks.
 */
import { Image, StyleSheet } from 'react-native';
import { ButtonStyleEnum, type ClientBasket } from 'tavro_library';
import { IllustrationReVidadError } from '../../../assets';
import { getDueWording } from '../../../components/SuccessPageFrame/dueWording';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface CheckoutCustomerActivationErrorProps {
  /**
   * Passed to getDueWording, whose result fills in the subtitle's text.
   */
  basket: ClientBasket;
  /**
   * Runs on the first button. This component neither hides itself nor shows progress afterwards,
   * so the caller has to replace it once a new attempt starts.
   */
  tryAgain: () => void;
  /** Leaves the checkout. */
  navigationReset: () => void;
}

/** A line that was ordered couldn't be activated. */
export function CheckoutCustomerActivationError({
  basket,
  tryAgain,
  navigationReset,
}: CheckoutCustomerActivationErrorProps) {
  const { t } = useTranslation();
  return (
    <ErrorComponent
      coverScreen
      title={t('self.activation.step.checkout.error.title')}
      subtitle={t('self.activation.step.checkout.error.subtitle', getDueWording(basket))}
      actionTitle={t('error.card.label')}
      illustration={
        <Image source={IllustrationReVidadError} resizeMode="contain" style={styles.picture} />
      }
      actionButtons={[
        { title: t('self.activation.step.checkout.error.button.tryAgain'), action: tryAgain },
        {
          title: t('self.activation.step.checkout.error.button.cancel'),
          variant: ButtonStyleEnum.Tertiary,
          action: navigationReset,
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: scale(155),
    height: scale(120),
    marginVertical: scale(60),
  },
});
