/*
 * Lets saved cards be swiped through, with a row of dots below for the position. The parent holds
 * the index, and the pager, the highlighted card and the dots all follow it.
 */
import { View } from 'react-native';
import type { SavedCard } from 'tavro_library';
import { Pager } from '../../../components/UI/Pager/Pager';
import { useTranslation } from '../../../texts';
import { circle, createStyles, scale, useStyles } from '../../../theme';
import { CreditCard } from './CreditCard';

interface CardCarouselProps {
  /**
   * The ids are keys for the cards and for the dots, so they must be unique.
   */
  cards: readonly SavedCard[];
  /** The index of the card in front. */
  selectedItem: number;
  /**
   * The parent has to store the index it gets, or the highlight and the dots stay on the old card.
   */
  setSelectedItem: (index: number) => void;
}

/** Saved cards that are swiped through; the one in front is selected. */
export function CardCarousel({ cards, selectedItem, setSelectedItem }: CardCarouselProps) {
  const { t } = useTranslation();
  const { carousel, dots, dot, chosen } = useStyles(styles);
  // A single card gets no dots. With three cards and index 1 the middle dot is opaque and the
  // others stay at 0.4, since chosen comes after dot and overrides its opacity.
  return (
    <View style={carousel}>
      <Pager page={selectedItem} onTurn={setSelectedItem} label={t('accessibility.savedCards')}>
        {cards.map((card, index) => (
          <CreditCard key={card.id} cardInfo={card} isSelected={index === selectedItem} />
        ))}
      </Pager>
      {cards.length > 1 && (
        <View aria-hidden style={dots}>
          {cards.map(({ id }, index) => (
            <View key={id} style={[dot, index === selectedItem && chosen]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = createStyles(({ V2: { pagination } }) => ({
  carousel: { gap: scale(12) },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: scale(8) },
  dot: { ...circle(8), opacity: 0.4, backgroundColor: pagination.backgroundColor1 },
  chosen: { opacity: 1 },
}));
