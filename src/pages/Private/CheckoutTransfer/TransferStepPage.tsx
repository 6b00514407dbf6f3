/*
 * Gives the transfer steps a common frame: title, content and buttons in one scrolling page.
 * Whether the navigator shows a header decides both the safe area and whether the page draws its
 * own back button.
 */
import { HeaderShownContext } from '@react-navigation/elements';
import { use, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface TransferStepPageProps {
  subtitle: string;
  /** The way back where the checkout has no header. */
  goBack: () => void;
  /** What leads on. */
  buttons: ReactNode;
  children: ReactNode;
}

/** A step in which a line is offered to a new owner. Both checkouts show it. */
export function TransferStepPage({ subtitle, goBack, buttons, children }: TransferStepPageProps) {
  const { t } = useTranslation();
  // A shown header already covers the top inset, so the page then leaves it out; applying it again
  // would add a gap.
  const isHeaderShown = use(HeaderShownContext);
  return (
    <SafeArea insets={isHeaderShown ? ['left', 'right', 'bottom'] : ALL_EDGES}>
      {!isHeaderShown && <HeaderButton type={HeaderButtonEnum.Back} action={goBack} />}
      <ScrollView contentContainerStyle={styles.page}>
        <HeaderTitle title={t('manage.account.too.title')} subtitle={subtitle} />
        <View style={styles.content}>{children}</View>
        <View style={styles.buttons}>{buttons}</View>
      </ScrollView>
    </SafeArea>
  );
}

/**
 * Both `flexGrow` values work together: the page fills the screen and the buttons take the spare
 * height, which puts them at the bottom of a short step. Longer content scrolls and pushes them
 * down.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: scale(10), paddingBottom: scale(40) },
  content: { gap: scale(35), marginTop: scale(30), marginHorizontal: scale(20) },
  buttons: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', paddingTop: scale(35) },
});
