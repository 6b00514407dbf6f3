import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBasketFlagRoom } from '../../../components/Basket/useBasketFlagRoom';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { NavigationHeaderTitle } from '../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface GiftStepProps {
  subtitle: string;
  /** Counted from 1. */
  step: 1 | 2;
  button: { title: string; disabled: boolean; onPress: () => void };
  /** Back closes the contacts as long as they are open. */
  contactList?: { isOpen: boolean; handleAction: (isOpen: boolean) => void };
  /** The gift is on its way to its basket, without what would be changed now. */
  isSubmitting?: boolean;
  children: ReactNode;
}

/** The page of one step of a gift. */
export function GiftStep({
  subtitle,
  step,
  button,
  contactList,
  isSubmitting = false,
  children,
}: GiftStepProps) {
  const { t } = useTranslation();
  const flagRoom = useBasketFlagRoom();
  return (
    <SafeArea insets={['top', 'left', 'right']}>
      <KeyboardAvoidingView>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <NavigationHeaderTitle
            title={t('gift.product.title')}
            subtitle={subtitle}
            stepperTotal={2}
            stepperActive={step}
            {...contactList}
          />
          {children}
        </ScrollView>
        <View style={[styles.foot, { marginBottom: flagRoom }]}>
          <Button {...button} />
        </View>
      </KeyboardAvoidingView>
      {isSubmitting && <Spinner />}
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  content: { gap: scale(20), paddingHorizontal: scale(20), paddingBottom: scale(20) },
  foot: { alignItems: 'center', paddingVertical: scale(12) },
});
