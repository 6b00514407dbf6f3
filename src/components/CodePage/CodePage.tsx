import { HeaderShownContext } from '@react-navigation/elements';
import { use, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CheckoutSummary } from 'tavro_library';
import { scale } from '../../theme';
import { buildCheckoutSummaryToPresentFromInvoiceDetails } from '../Basket/checkoutSummaryToPresent';
import { WithBasket } from '../Basket/WithBasket';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { HeaderButton, HeaderButtonEnum } from '../UI/Header/HeaderButton';
import { HeaderTitle } from '../UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ALL_EDGES, SafeArea } from '../UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface CodePageProps {
  title: string;
  subtitle: string;
  description: string;
  /** What is bought, for the basket below the page. */
  summary?: CheckoutSummary;
  /** Leaves the basket out, as long as something stands over the page. */
  hideBasket?: boolean;
  button: { title: string; disabled: boolean; onPress: () => void };
  /** For a step that both checkouts show: the way back where there is no header. */
  goBack?: () => void;
  /** The fields. */
  children: ReactNode;
}

/** A step of the first checkout that asks for something before it sends a code. */
export function CodePage({
  title,
  subtitle,
  description,
  summary,
  hideBasket,
  button,
  goBack,
  children,
}: CodePageProps) {
  const isHeaderShown = use(HeaderShownContext);
  return (
    <WithBasket
      readMode
      hideBasket={hideBasket}
      readModeSummaryData={buildCheckoutSummaryToPresentFromInvoiceDetails(summary?.invoiceDetails)}
    >
      <SafeArea insets={isHeaderShown ? ['left', 'right', 'bottom'] : ALL_EDGES}>
        {goBack && !isHeaderShown && <HeaderButton type={HeaderButtonEnum.Back} action={goBack} />}
        <KeyboardAvoidingView>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <HeaderTitle title={title} subtitle={subtitle} />
            <Typography type={TypographyType.P1} align="left" style={styles.description}>
              {description}
            </Typography>
            {children}
            <View style={styles.foot}>
              <Button {...button} />
            </View>
          </ScrollView>
        </KeyboardAvoidingView>
      </SafeArea>
    </WithBasket>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: scale(16), paddingBottom: scale(24) },
  description: { marginHorizontal: scale(20) },
  foot: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
