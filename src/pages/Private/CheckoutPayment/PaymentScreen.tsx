/*
 * Gives the payment pages of the first checkout their common frame: safe area, room for the
 * keyboard, and one scroll view with the heading above the content. Taps on buttons work while the
 * keyboard is open, without a first tap to close it.
 */
import { type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { scale } from '../../../theme';

interface PaymentScreenProps {
  /** Without one the content brings its own. */
  title?: string;
  /**
   * Drawn as part of the heading, so without a title it doesn't appear.
   */
  subtitle?: string;
  children?: ReactNode;
}

/** The page of one way to pay in the first checkout. */
export const PaymentScreen = ({ title, subtitle, children }: PaymentScreenProps) => (
  <SafeArea insets={['left', 'right', 'bottom']}>
    <KeyboardAvoidingView>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: scale(60) }}
      >
        {title && <HeaderTitle title={title} subtitle={subtitle} />}
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  </SafeArea>
);
