/*
 * Lays out a plan's extra allowances as a row of cards that scrolls sideways. By default the row
 * starts with a button to the add-ons, its cards carry icons and a divider follows; disableAddOns
 * takes away all three together. A pressed card hands its content to the caller, which decides how
 * to show it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ProductContent } from 'tavro_library';
import { OperatorButton } from '../../../../components/OperatorButton/OperatorButton';
import { Divider } from '../../../../components/UI/Divider/Divider';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { PlanCarouselItem, type AllowanceCard } from './PlanCarouselItem';

interface PlansAllowanceCarouselProps {
  /**
   * Undefined is treated like an empty list.
   */
  allowances: readonly AllowanceCard[] | undefined;
  /** Shows the allowances alone, without the way to more of them. */
  disableAddOns?: boolean;
  /** Free at both ends of the row, which itself reaches from edge to edge. */
  side?: number;
  itemAction?: (content: ProductContent | undefined) => void;
  /** Opens the add-ons. */
  onCategoryChange?: (() => void) | undefined;
}

/** What comes with a plan beside its data and minutes. */
export function PlansAllowanceCarousel({
  allowances = [],
  disableAddOns = false,
  side = 0,
  itemAction,
  onCategoryChange,
}: PlansAllowanceCarouselProps) {
  const { t } = useTranslation();
  // An empty row leaves a gap of 50 units. This comes before anything else is drawn, so the button
  // to the add-ons and the divider are absent too, whatever disableAddOns says.
  if (allowances.length === 0) return <View style={styles.nothing} />;
  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={{ paddingHorizontal: side }}
      >
        {!disableAddOns && (
          <View style={styles.more}>
            <OperatorButton
              operation="PLUS"
              color="orange"
              label={t('shopPage.plans.moreAddons')}
              onPress={() => onCategoryChange?.()}
            />
          </View>
        )}
        {allowances.map((allowance) => (
          <PlanCarouselItem
            key={allowance.id}
            allowance={allowance}
            includeIcon={!disableAddOns}
            action={itemAction}
          />
        ))}
      </ScrollView>
      {!disableAddOns && <Divider />}
    </>
  );
}

/**
 * Without flexGrow at 0 the scroll view would stretch into free height of its parent instead of
 * staying as high as its cards.
 */
const styles = StyleSheet.create({
  nothing: { height: scale(50) },
  row: { flexGrow: 0, marginBottom: scale(10) },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(56),
    height: scale(109),
  },
});
