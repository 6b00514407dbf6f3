/*
 * Flattens sections of history into one array of headings and rows and gives it to a FlatList,
 * inside a wrapper that handles pulling down. An error, loading or empty data leaves that array
 * empty, and the list's empty component then shows the fitting replacement under the header. Rows
 * get their background from their place in the whole list, not in their section. Each row keeps
 * its own open state, and its callbacks pass through unchanged.
 */
import { type ReactElement, type ReactNode } from 'react';
import { FlatList, View } from 'react-native';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { ErrorSection } from '../ErrorSection/ErrorSection';
import { RefreshableScroll } from '../RefreshableScroll/RefreshableScroll';
import { Typography, TypographyType } from '../Typography/Typography';
import { useEndOfList } from '../useEndOfList';
import { EnvelopeListItem, type EnvelopeListItemProps } from './EnvelopeListItem';
import { EnvelopeShimmer } from './EnvelopeShimmer';
import { isPairListItem } from './isPairListItem';

interface EnvelopeSection<Item> {
  /** Tells the sections apart. */
  id: string;
  /** Stands above the rows; left out when empty. */
  sectionLabel: string;
  sectionElements: readonly Item[];
}

interface EnvelopeLabels {
  leftLabel?: string;
  rightLabel?: string;
}

interface EnvelopeListProps<Item> extends Pick<
  EnvelopeListItemProps<Item>,
  'renderContent' | 'renderExtraContent' | 'onExpandItem' | 'onFetchDetailItem'
> {
  data?: readonly EnvelopeSection<Item>[] | undefined;
  /** Whether a row has anything more to show; all have when not given. */
  hasItemExtraContent?: (item: Item) => boolean;
  /** Tells the rows of a section apart. */
  listItemKeyExtractor: (index: number, item: Item) => string;
  /** Above the first section, whatever the list shows. */
  listHeaderComponent?: ReactElement;
  /** Below the last section. */
  listFooterComponent?: ReactElement | undefined;
  /**
   * Comes before isLoading: with both set, the error is shown.
   */
  hasError?: boolean;
  /** Tries again after an error. */
  reload?: () => void;
  /** The list was pulled down. */
  refresh?: () => void;
  isLoading?: boolean;
  /** What stands over the columns. */
  labels?: EnvelopeLabels;
  /** The end of the list comes into view. */
  loadMoreContent?: (() => void) | undefined;
}

/**
 * A heading or a row of the flattened list. The list tells them apart by the "label" key, so the
 * row variant must not get one; a label inside the item itself does no harm, as the item is
 * nested.
 */
type Entry<Item> =
  { key: string; label: string } | { key: string; item: Item; hasLightBackground: boolean };

/** A history in sections, whose rows can be opened to show more. */
export function EnvelopeList<Item extends object>({
  data = [],
  renderContent,
  renderExtraContent,
  hasItemExtraContent = () => true,
  listItemKeyExtractor,
  onExpandItem,
  onFetchDetailItem,
  listHeaderComponent,
  listFooterComponent,
  hasError = false,
  reload,
  refresh,
  isLoading = false,
  labels,
  loadMoreContent,
}: EnvelopeListProps<Item>) {
  const { t } = useTranslation();
  const { content, emptyList } = useStyles(styles);
  // Also true for empty data: the column titles and the footer then stay, with the message for no
  // results between them. During loading it is false, so rows that were there before give way to
  // the shimmer.
  const hasRows = !hasError && !isLoading;
  const entries = hasRows ? toEntries(data, listItemKeyExtractor) : [];
  // No callback for more content is handed over during loading or after an error. The count
  // includes headings: two labelled sections of three rows make 8.
  const end = useEndOfList(entries.length, hasRows ? loadMoreContent : undefined);

  // Drawn only when there are no entries, so the last case means empty data. A labelled section
  // without rows still yields its heading, and this message does not appear.
  const drawWithoutRows = () => {
    if (hasError) return <ErrorSection image onReload={reload} />;
    if (isLoading) return <EnvelopeShimmer />;
    return <Typography type={TypographyType.P1}>{t('historyPage.noResults')}</Typography>;
  };

  // A row gets its arrow only if there is a function for the extra content and the item has some.
  // The first check is needed because hasItemExtraContent says yes to every item by default.
  const list = (
    <FlatList
      data={entries}
      renderItem={({ item: entry }) =>
        'label' in entry ? (
          <Period label={entry.label} />
        ) : (
          <EnvelopeListItem
            item={entry.item}
            hasLightBackground={entry.hasLightBackground}
            shouldShowArrow={Boolean(renderExtraContent) && hasItemExtraContent(entry.item)}
            renderContent={renderContent}
            renderExtraContent={renderExtraContent}
            onExpandItem={onExpandItem}
            onFetchDetailItem={onFetchDetailItem}
          />
        )
      }
      ListHeaderComponent={
        <>
          {listHeaderComponent}
          {hasRows && <TitleRow {...labels} />}
        </>
      }
      ListFooterComponent={hasRows ? listFooterComponent : undefined}
      ListEmptyComponent={
        <View style={[emptyList, !isLoading && { justifyContent: 'center' }]}>
          {drawWithoutRows()}
        </View>
      }
      {...end}
      // Larger batches make the list stutter when it is flung.
      maxToRenderPerBatch={3}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={content}
    />
  );
  return <RefreshableScroll componentToInject={list} onRefresh={refresh} isLoading={isLoading} />;
}

/** All headings and rows one after the other, so that the list draws no more than are in view. */
function toEntries<Item>(
  sections: readonly EnvelopeSection<Item>[],
  extractKey: EnvelopeListProps<Item>['listItemKeyExtractor'],
): Entry<Item>[] {
  // The backgrounds need the counts of all sections: after a section of 3 rows, the first row of
  // the next is the fourth of the list and continues the alternation.
  const arrayOfItemsPerSection = sections.map(({ sectionElements }) => sectionElements.length);
  // A row's key begins with its section's id, so the extracted keys need to be unique only within
  // a section: "today/0" and "before/0" can stand side by side. The heading uses the bare id. The
  // first row overall counts as a pair and so gets no light background, the second gets one, and
  // so on; headings are not counted.
  return sections.flatMap(({ id, sectionLabel, sectionElements }, currentSectionIndex) => [
    ...(sectionLabel ? [{ key: id, label: sectionLabel }] : []),
    ...sectionElements.map((item, currentIndexItem) => ({
      key: `${id}/${extractKey(currentIndexItem, item)}`,
      item,
      hasLightBackground: !isPairListItem({
        arrayOfItemsPerSection,
        currentSectionIndex,
        currentIndexItem,
      }),
    })),
  ]);
}

/**
 * The left column takes all spare room, even without a label, which keeps the time title and the
 * right label at the end of the row. The time title is there whatever labels are given.
 */
function TitleRow({ leftLabel, rightLabel }: EnvelopeLabels) {
  const { t } = useTranslation();
  const { text, history } = useTheme().theme;
  const { titles, start } = useStyles(styles);
  const drawLabel = (label: string): ReactNode => (
    <Typography
      type={TypographyType.L3Button}
      bold
      uppercase
      letterSpacing={LETTER_SPACING}
      numberOfLines={1}
      color={history.details.title}
    >
      {label}
    </Typography>
  );
  return (
    <View style={titles}>
      <View style={start}>{leftLabel && drawLabel(leftLabel)}</View>
      <Typography
        type={TypographyType.L2}
        bold
        uppercase
        letterSpacing={LETTER_SPACING}
        numberOfLines={1}
        color={text.altGrey}
      >
        {t('historyPage.time.title')}
      </Typography>
      {rightLabel && drawLabel(rightLabel)}
    </View>
  );
}

/**
 * The heading above a section's rows; its line fills the width that the label leaves.
 */
function Period({ label }: { label: string }) {
  const { details } = useTheme().theme.history;
  const { period, rule } = useStyles(styles);
  return (
    <View style={period}>
      <Typography
        type={TypographyType.L3}
        role="heading"
        size={scale(14)}
        weight="ExtraBold"
        uppercase
        letterSpacing={LETTER_SPACING}
        numberOfLines={1}
        color={details.date}
      >
        {label}
      </Typography>
      <View style={rule} />
    </View>
  );
}

/**
 * Stands below the components that use it, which works because they read it only when they render,
 * after the module has loaded.
 */
const LETTER_SPACING = scale(1.5);

/**
 * The content grows to at least the height of the list, and the empty part grows within it.
 * Without both, the message could not be centred in the free space.
 */
const styles = createStyles(({ actionList }) => ({
  content: { flexGrow: 1, paddingBottom: scale(20) },
  emptyList: { flexGrow: 1, paddingVertical: scale(20) },
  titles: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(5),
    paddingVertical: scale(10),
    paddingHorizontal: scale(30),
  },
  start: { flex: 1, alignItems: 'flex-start' },
  period: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    paddingVertical: scale(10),
    paddingHorizontal: scale(30),
  },
  rule: { flex: 1, height: scale(1), backgroundColor: actionList.divider },
}));
