import { Children, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ErrorBoundary } from '../../../../components/ErrorBoundary/ErrorBoundary';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { RefreshableScroll } from '../../../../components/UI/RefreshableScroll/RefreshableScroll';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';

interface HomeFrameProps {
  /** Stays at the top while the rest scrolls. */
  header: ReactNode;
  /** The sections. One that can't be drawn leaves the others as they are. */
  children: ReactNode;
  /** The user pulled the page down. */
  onRefresh?: () => void;
  /** Turns pulling off. */
  isLoading?: boolean;
}

/** What the account home's pages have in common: the account header above a page that scrolls. */
export function HomeFrame({ header, children, onRefresh, isLoading }: HomeFrameProps) {
  const { page, top } = useStyles(styles);
  const scroll = (
    <ScrollView style={page} showsVerticalScrollIndicator={false} stickyHeaderIndices={[0]} />
  );
  return (
    <SafeArea insets={['top']}>
      <RefreshableScroll componentToInject={scroll} onRefresh={onRefresh} isLoading={isLoading}>
        <View style={top}>{header}</View>
        {Children.map(children, (section) => (
          <ErrorBoundary
            fallback={(resetError) => (
              <ErrorSection
                onReload={() => {
                  onRefresh?.();
                  resetError();
                }}
              />
            )}
          >
            {section}
          </ErrorBoundary>
        ))}
      </RefreshableScroll>
    </SafeArea>
  );
}

const styles = createStyles(({ background }) => ({
  page: { flex: 1, backgroundColor: background },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: Metrics.screen.width,
    height: scale(72),
    backgroundColor: background,
  },
}));
