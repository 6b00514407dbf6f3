/*
 * Shows products a page at a time and keeps the page index that the strip and the dots share.
 * Small cards are paired, while other layouts get a page each. The strip reports a move through
 * onChoose and gets the new index back as selected.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardLayoutContainerEnum, ProductData } from 'tavro_library';
import { isSmallCard } from '../../../components/UI/CurrencyValue/cardLayouts';
import { Stepper } from '../../../components/UI/Stepper/Stepper';
import { Metrics, scale } from '../../../theme';
import { SnapStrip } from './SnapStrip';

interface ShopCarouselProps {
  data: readonly ProductData[];
  renderItem: (product: ProductData) => ReactNode;
  /** Small cards stand two to a page. */
  cardLayout: CardLayoutContainerEnum;
  /** What a screen reader calls it. */
  label?: string | undefined;
}

/** More dots than these say nothing, and find no room. */
const MOST_DOTS = 20;
/** Below the cards. */
export const DOTS_SPACE = scale(50);

/** In pairs; the last one may be alone. */
export const parsingArrayForSmallCardsCarousel = <Item,>(items: readonly Item[]): Item[][] =>
  items.flatMap((_, index) => (index % 2 === 0 ? [items.slice(index, index + 2)] : []));

/**
 * Has to agree with the number of pages built below: five small cards make pages of 2, 2 and 1,
 * and 5 / 2 rounds up to 3.
 */
const getStepperLength = (items: readonly unknown[], isSmall: boolean) =>
  isSmall ? Math.ceil(items.length / 2) : items.length;

/** Products page by page, with a dot for each page. */
export function ShopCarousel({ data, renderItem, cardLayout, label }: ShopCarouselProps) {
  // Counts pages, not products: with small cards, page 1 begins at the third product.
  const [page, setPage] = useState(0);
  const isSmall = isSmallCard(cardLayout);
  // A single card is wrapped in a list of its own, so that the strip draws both layouts in the
  // same way.
  const pages = isSmall ? parsingArrayForSmallCardsCarousel(data) : data.map((each) => [each]);
  // With small cards 40 products still get their 20 dots, and 41 get none.
  const length = getStepperLength(data, isSmall);
  return (
    <View style={styles.carousel}>
      <SnapStrip
        label={label}
        data={pages}
        getKey={([first]) => first?.id ?? ''}
        itemWidth={Metrics.screen.width - scale(60)}
        selected={page}
        onChoose={setPage}
        renderItem={(products) => (
          <View style={[styles.page, { marginEnd: scale(isSmall ? 10 : 15) }]}>
            {products.map((product) => (
              <View key={product.id} style={[styles.card, isSmall && styles.smallCard]}>
                {renderItem(product)}
              </View>
            ))}
          </View>
        )}
      />
      {length <= MOST_DOTS && (
        <Stepper templateStepper="plansStepper" length={length} activeDotIndex={page} />
      )}
    </View>
  );
}

/**
 * The limit on small cards keeps a lone last one from spreading over the whole page.
 */
const styles = StyleSheet.create({
  carousel: { paddingBottom: DOTS_SPACE },
  page: { flexDirection: 'row', gap: scale(7) },
  card: { flexGrow: 1, flexBasis: 0 },
  smallCard: { maxWidth: '49%' },
});
