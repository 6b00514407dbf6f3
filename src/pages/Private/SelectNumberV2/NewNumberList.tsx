/*
 * Draws the rows it is given as a virtualized list and asks for more when its end comes into view.
 * What is shown follows from the props alone: a part of the items, a loader or a failure in the
 * foot, or a message in place of the rows. Loading more goes through refreshItems, while after a
 * failure only the button with tryAgain goes on.
 */
import { FlatList, View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { useListEnd } from '../../../components/UI/EnvelopeList/useListEnd';
import { EmptyList } from '../../../components/UI-V2/EmptyList/EmptyList';
import { ListItem, type ListItemData } from '../../../components/UI-V2/List/ListItem/ListItem';
import { Loader } from '../../../components/UI-V2/Loader/Loader';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

interface NewNumberListProps {
  items: readonly ListItemData[];
  /** How many of them are shown; all when there are none that can be counted. */
  visibleItemsCount: number;
  /** The end has come into view. */
  refreshItems: () => void;
  isLoading: boolean;
  hasError: boolean;
  tryAgain: () => void;
}

/** Free numbers, with more of them at its end. */
export function NewNumberList({
  items,
  visibleItemsCount,
  refreshItems,
  isLoading,
  hasError,
  tryAgain,
}: NewNumberListProps) {
  const { t } = useTranslation();
  const { number, foot, empty } = useStyles(styles);
  // With 30 items and a count of 10 the first 10 are drawn. A count of 0 means that there is no
  // limit, not that nothing is shown.
  const shown = visibleItemsCount > 0 ? items.slice(0, visibleItemsCount) : items;
  const errorText = t('checkout.v2.steps.selectNumber.newNumber.emptyList.errorOccurred');

  // An empty list has its end in view from the start, so without the check on length it would ask
  // for more before there is anything to add to.
  const listEnd = useListEnd(() => {
    // After a failure only the buyer asks again.
    if (shown.length > 0 && !hasError) refreshItems();
  }, 1);

  const drawFoot = () => {
    if (isLoading)
      return (
        <View style={foot}>
          <Loader />
        </View>
      );
    // With no rows the failure is told by ListEmptyComponent, together with its own button.
    // Drawing it here too would show the same error twice.
    if (!hasError || shown.length === 0) return null;
    return (
      <View style={foot}>
        <TypographyV2 type={TypographyTypeV2.BodyM} role="alert">
          {errorText}
        </TypographyV2>
        <ButtonV2
          title={t('checkout.v2.buttons.tryAgain')}
          size={ButtonSize.Small}
          buttonType={ButtonType.Ghost}
          onPress={tryAgain}
        />
      </View>
    );
  };

  // While an empty list loads, EmptyList is kept invisible and the loader in the foot stands
  // alone, so the buyer is not told that there are no numbers too early. The divider is measured
  // against items, not shown: with 10 of 30 drawn, the tenth row keeps its line because more rows
  // follow.
  return (
    <FlatList
      {...listEnd}
      data={shown}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <ListItem
          item={item}
          titleComponentProps={{ type: TypographyTypeV2.ButtonL, style: number }}
          showDivider={index < items.length - 1}
        />
      )}
      ListFooterComponent={drawFoot()}
      ListEmptyComponent={
        <View style={empty}>
          <EmptyList
            isVisible={!isLoading}
            hasError={hasError}
            onTryAgain={tryAgain}
            labels={{
              empty: {
                title: t('checkout.v2.steps.selectNumber.newNumber.emptyList.title'),
                description: t('checkout.v2.steps.selectNumber.newNumber.emptyList.description'),
              },
              error: {
                title: errorText,
                description: t('checkout.v2.steps.selectNumber.newNumber.emptyList.tryAgain'),
                button: t('checkout.v2.buttons.tryAgain'),
              },
            }}
          />
        </View>
      }
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      windowSize={5}
    />
  );
}

/**
 * Numbers read left to right in every language, whatever the direction of the layout around them.
 */
const styles = createStyles(({ V2 }) => ({
  number: { color: V2.text.primary, writingDirection: 'ltr' },
  empty: { paddingVertical: scale(32) },
  foot: { alignItems: 'center', gap: scale(8), padding: scale(16) },
}));
