/*
 * Lays out the frame that recharge payment pages share: a title, what is recharged, a divider and
 * then the page's own content, all in one scroll view that makes room for the keyboard. The caller
 * passes the header's values flat among the other props, and they are handed on to the header
 * together.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BasketPromoCode, ClientBasket } from 'tavro_library';
import { useRefusalInSight } from '../../../components/Basket/useRefusalInSight';
import { Divider } from '../../../components/UI/Divider/Divider';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ContactRechargeHeader, type ContactRechargeHeaderProps } from './ContactRechargeHeader';

/**
 * A prop added here has to be taken out of the rest in the function below as well, or it travels
 * on to ContactRechargeHeader.
 */
export interface RechargePaymentPageProps extends ContactRechargeHeaderProps {
  subtitle?: string | undefined;
  /** The promo codes at the end of the page. */
  coupon?: ClientBasket['coupon'];
  /** The field for another. */
  promoCode?: BasketPromoCode;
  children: ReactNode;
}

/** Every page that has to do with paying for a recharge says first what is recharged. */
export function RechargePaymentPage({
  subtitle,
  coupon,
  promoCode,
  children,
  ...header
}: RechargePaymentPageProps) {
  const { t } = useTranslation();
  // The ref has to sit on the ScrollView, which is what can be moved. Both arguments are undefined
  // on pages without promo codes.
  const page = useRefusalInSight(coupon, promoCode);
  return (
    <SafeArea insets={['left', 'right', 'bottom']}>
      <KeyboardAvoidingView>
        <ScrollView
          ref={page}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.scrolled}
        >
          <View style={styles.head}>
            <AccountPageTitle title={t('topUp.recharge.title')} subtitle={subtitle} />
            <View style={styles.recharged}>
              <ContactRechargeHeader {...header} />
            </View>
          </View>
          <Divider />
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

/**
 * The gap of the scrolled content also separates the children from each other if there are
 * several.
 */
const styles = StyleSheet.create({
  scrolled: { gap: scale(20), paddingBottom: scale(40) },
  head: { gap: scale(8) },
  recharged: { paddingHorizontal: scale(20) },
});
