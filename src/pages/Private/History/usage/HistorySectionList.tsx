import { type ReactElement } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { UsageHistoryItem } from 'tavro_library';
import { EnvelopeShimmer } from '../../../../components/UI/EnvelopeList/EnvelopeShimmer';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { useEndOfList } from '../../../../components/UI/useEndOfList';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../../components/UI-V2/Typography/Typography';
import { useInsets } from '../../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { HistoryListItem, ROW_HEIGHT } from './HistoryListItem';

interface Section {
  id: string;
  sectionLabel: string;
  data: readonly UsageHistoryItem[];
}

interface HistorySectionListProps {
  sections?: readonly Section[];
  /** Above the first section, whatever the list shows. */
  listHeaderComponent?: ReactElement;
  listFooterComponent?: ReactElement;
  /** The end of the list comes into view, and there is more. */
  onGetMore: () => void;
  hasMoreData: boolean;
  isLoadingMoreItems: boolean;
  isLoading: boolean;
  hasError: boolean;
  /** Tries again after an error. */
  reload: () => void;
}

/** What was used, in sections of a day each. Its rows have their details on a page of their own. */
export function HistorySectionList({
  sections = [],
  listHeaderComponent,
  listFooterComponent,
  onGetMore,
  hasMoreData,
  isLoadingMoreItems,
  isLoading,
  hasError,
  reload,
}: HistorySectionListProps) {
  const { t } = useTranslation();
  const { bottom } = useInsets();
  const hasRows = !isLoading && !hasError;
  const entries = hasRows ? toEntries(sections) : [];
  const end = useEndOfList(entries.length, () => {
    if (hasRows && hasMoreData && !isLoadingMoreItems) onGetMore();
  });
  // Rows grow with larger letters. At their usual height the list needn't measure each of them, which
  // would make it stutter when it is flung.
  const hasUsualHeights = useWindowDimensions().fontScale <= 1;

  const drawWithoutRows = () => {
    if (hasError) return <ErrorSection image onReload={reload} />;
    if (isLoading) return <EnvelopeShimmer />;
    return (
      <TypographyV2 type={TypographyTypeV2.BodyL} style={layout.empty}>
        {t('historyPage.noResults')}
      </TypographyV2>
    );
  };

  return (
    <FlatList
      data={entries}
      getItemLayout={
        hasUsualHeights
          ? (_, index) => ({ index, length: 0, offset: 0, ...entries[index] })
          : undefined
      }
      renderItem={({ item: entry }) =>
        'title' in entry ? (
          <SectionHeader title={entry.title} />
        ) : (
          <HistoryListItem
            item={entry.item}
            hasBackgroundColor={entry.hasBackgroundColor}
            height={hasUsualHeights ? ROW_HEIGHT : undefined}
          />
        )
      }
      ListHeaderComponent={listHeaderComponent}
      ListEmptyComponent={<View>{drawWithoutRows()}</View>}
      ListFooterComponent={hasRows ? listFooterComponent : undefined}
      {...end}
      // Larger batches make the list stutter when it is flung.
      maxToRenderPerBatch={3}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: bottom }}
    />
  );
}

/** All headings and rows one after the other, so that the list draws no more than are in view. */
function toEntries(sections: readonly Section[]) {
  let end = 0;
  const measure = (length: number) => ({ length, offset: (end += length) - length });
  return sections.flatMap(({ id, sectionLabel, data }) => [
    { key: id, title: sectionLabel, ...measure(HEADER_HEIGHT) },
    ...data.map((item, index) => ({
      key: `${item.date}${index}`,
      item,
      hasBackgroundColor: index % 2 === 1,
      ...measure(ROW_HEIGHT),
    })),
  ]);
}

function SectionHeader({ title }: { title: string }) {
  const { header, rule } = useStyles(styles);
  return (
    <View style={header}>
      <TypographyV2 type={TypographyTypeV2.ButtonM} weight={TypographyWeight.Bold} role="heading">
        {title}
      </TypographyV2>
      <View style={rule} />
    </View>
  );
}

const HEADER_HEIGHT = scale(35);

const layout = StyleSheet.create({ empty: { padding: scale(30), textAlign: 'center' } });

const styles = createStyles(({ V2 }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(15),
    minHeight: HEADER_HEIGHT,
    paddingHorizontal: scale(30),
    backgroundColor: V2.background.surface.primary,
  },
  rule: { flex: 1, height: scale(1), backgroundColor: V2.listItem.divider },
}));
