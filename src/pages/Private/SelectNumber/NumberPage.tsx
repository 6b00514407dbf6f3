/*
 * Lays out the frame shared by the screens that pick numbers: a read-only basket around a
 * scrolling column with a title and the screen's own content. The summary's invoice details are
 * converted for the basket, while listEnd is spread onto the ScrollView to let a long list load
 * further. Taps on controls still count while the keyboard is open, because
 * keyboardShouldPersistTaps is set to handled.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { CheckoutSummary } from 'tavro_library';
import { buildCheckoutSummaryToPresentFromInvoiceDetails } from '../../../components/Basket/checkoutSummaryToPresent';
import { WithBasket } from '../../../components/Basket/WithBasket';
import type { useListEnd } from '../../../components/UI/EnvelopeList/useListEnd';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { scale } from '../../../theme';

interface NumberPageProps {
  title: string;
  subtitle?: string | undefined;
  /** What is bought, for the basket below the page. */
  summary?: CheckoutSummary | undefined;
  hideBasket?: boolean;
  /** For a page that grows as it is scrolled. */
  listEnd?: ReturnType<typeof useListEnd>;
  children: ReactNode;
}

/** A page of the first checkout's way to a number. */
export const NumberPage = ({
  title,
  subtitle,
  summary,
  hideBasket,
  listEnd,
  children,
}: NumberPageProps) => (
  <WithBasket
    readMode
    hideBasket={hideBasket}
    readModeSummaryData={buildCheckoutSummaryToPresentFromInvoiceDetails(summary?.invoiceDetails)}
  >
    <SafeArea insets={['left', 'right', 'bottom']}>
      <KeyboardAvoidingView>
        <ScrollView
          {...listEnd}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, !listEnd && styles.whole]}
        >
          <HeaderTitle title={title} subtitle={subtitle} />
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeArea>
  </WithBasket>
);

/**
 * Without listEnd, whole stretches the content to at least the height of the scroll area, which
 * lets a foot with flexGrow, as in SelectNumber, sit at the bottom. With listEnd the content is
 * only as tall as its children.
 */
const styles = StyleSheet.create({
  whole: { flexGrow: 1 },
  content: { gap: scale(16), paddingBottom: scale(24) },
});
