/*
 * Puts the account header and the given children into a scrolling page that can be pulled to
 * refresh. The scroll view is built here without children and handed to the refresh wrapper, along
 * with the shared loading flag and the caller's callback.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useFeedbackOperations } from 'tavro_library';
import { RefreshableScroll } from '../../../components/UI/RefreshableScroll/RefreshableScroll';
import { UserAccountHeader } from '../../../components/UserAccountHeader/UserAccountHeader';
import { scale } from '../../../theme';

interface RefreshablePageProps {
  /** The page was pulled down. */
  onRefresh: () => void;
  children: ReactNode;
}

/** The account header and what follows it, at least as high as the screen. */
export function RefreshablePage({ onRefresh, children }: RefreshablePageProps) {
  const { isLoading } = useFeedbackOperations();
  const scroll = (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content} />
  );
  return (
    <RefreshableScroll componentToInject={scroll} isLoading={isLoading} onRefresh={onRefresh}>
      <UserAccountHeader />
      {children}
    </RefreshableScroll>
  );
}

/**
 * `flexGrow` lets short content stretch to the height of the scroll view, yet longer content can
 * still outgrow it and scroll.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1, paddingBottom: scale(24) } });
