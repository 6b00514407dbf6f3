/*
 * Turns days with nested transactions into one flat run of rows, so that a single virtualised list
 * can draw headings and entries alike. The kind of each row is told by its fields when it is
 * rendered. With no rows at all, a placeholder takes over that tells an error from an empty
 * result, and it stays hidden while the app is loading.
 */
import { memo } from 'react';
import { FlatList, View } from 'react-native';
import {
  type MirelTransactionDay,
  type MirelTransactionItem,
  useFeedbackOperations,
} from 'tavro_library';
import { EmptyList } from '../../../../components/UI-V2/EmptyList/EmptyList';
import { TypographyTypeV2, TypographyV2 } from '../../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { MirelDailyTransaction } from './MirelDailyTransaction';

interface MirelDailyTransactionsListProps {
  items: readonly MirelTransactionDay[];
  /**
   * Matters only when there are no rows. An error that comes while days are on show leaves them
   * standing and isn't announced here.
   */
  hasError: boolean;
  onTryAgain: () => void;
}

/**
 * Either a heading or a transaction, told apart by whether `day` is present. A field of that name
 * on the transaction kind would make it render as a heading.
 */
type Row = { key: string } & (
  { day: string } | { transaction: MirelTransactionItem; isLastOfDay: boolean }
);

/** The points day by day, or what there is to say when there are none. */
export const MirelDailyTransactionsList = memo(function MirelDailyTransactionsList({
  items,
  hasError,
  onTryAgain,
}: MirelDailyTransactionsListProps) {
  const { t } = useTranslation();
  // The spinner that covers the app says already that something is on its way.
  const { isLoading } = useFeedbackOperations();
  const { list, heading, nothing } = useStyles(styles);
  // A day with three transactions gives four rows: its heading, then entries with keys ending in
  // /0, /1 and /2, of which the last has `isLastOfDay` set and so goes without a divider. The list
  // takes `key` from each row by default, so two days must not share a formatted date. A day
  // without transactions still yields its heading.
  const rows = items.flatMap(({ formattedDate, transactions }): Row[] => [
    { key: formattedDate, day: formattedDate },
    ...transactions.map((transaction, index) => ({
      key: `${formattedDate}/${index}`,
      transaction,
      isLastOfDay: index === transactions.length - 1,
    })),
  ]);
  return (
    <FlatList
      data={rows}
      renderItem={({ item: row }) =>
        'day' in row ? (
          <TypographyV2 type={TypographyTypeV2.H5} role="heading" style={heading}>
            {row.day}
          </TypographyV2>
        ) : (
          <MirelDailyTransaction
            transactionDetails={row.transaction}
            showDivider={!row.isLastOfDay}
          />
        )
      }
      ListEmptyComponent={
        <View style={nothing}>
          <EmptyList
            isVisible={!isLoading}
            hasError={hasError}
            onTryAgain={onTryAgain}
            labels={{
              empty: {
                title: t('mirel.page.history.noResults.title'),
                description: t('mirel.page.history.noResults.subtitle'),
              },
              error: {
                title: t('mirel.page.history.error.title'),
                description: t('mirel.page.history.error.subtitle'),
                button: t('mirel.page.history.error.retry'),
              },
            }}
          />
        </View>
      }
      windowSize={5}
      maxToRenderPerBatch={10}
      showsVerticalScrollIndicator={false}
      style={list}
    />
  );
});

/**
 * `flex: 1` bounds the list to the space left by its siblings, so that it scrolls within it.
 */
const styles = createStyles(({ V2 }) => ({
  list: { flex: 1 },
  heading: { marginTop: scale(24), marginBottom: scale(4), color: V2.text.secondary },
  nothing: { paddingTop: scale(96) },
}));
