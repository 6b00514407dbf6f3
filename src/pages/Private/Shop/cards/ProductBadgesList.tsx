/*
 * Stacks a product's badges one below the other, in the order of the data. Each takes its colours
 * from its own entry, while its height and type of text follow from the card's layout through
 * `LOOKS`. `FeaturedCard` names no layout and so gets the large look.
 */
import { StyleSheet, View } from 'react-native';
import { CardLayoutContainerEnum, type ProductData } from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { scale } from '../../../../theme';

interface ProductBadgesListProps {
  /**
   * Missing or empty, it leaves a view without badges.
   */
  data?: ProductData['badges'] | undefined;
  /** Of the card that they lie on. */
  cardLayout?: CardLayoutContainerEnum;
}

/** What makes a product special, in the colours that the content gives it. */
export const ProductBadgesList = ({
  data = [],
  cardLayout = CardLayoutContainerEnum.LARGE,
}: ProductBadgesListProps) => {
  const { minHeight, type } = LOOKS[cardLayout];
  return (
    <View>
      {data.map(({ title, backgroundColor, textColor }, position) => (
        <View key={position} style={styles.row}>
          <View style={[styles.badge, { minHeight, backgroundColor }]}>
            <Typography
              type={type}
              bold
              align="left"
              letterSpacing={0.5}
              lineHeight={scale(20)}
              color={textColor}
            >
              {title}
            </Typography>
          </View>
        </View>
      ))}
    </View>
  );
};

/**
 * Read only while rendering, so it may stand below the component. The `Record` makes TypeScript
 * ask for an entry for each layout.
 */
const LOOKS: Record<CardLayoutContainerEnum, { minHeight: number; type: TypographyType }> = {
  small: { minHeight: scale(23), type: TypographyType.P3 },
  list: { minHeight: scale(26), type: TypographyType.P3 },
  medium: { minHeight: scale(26), type: TypographyType.P2 },
  large: { minHeight: scale(33), type: TypographyType.P2 },
};

/**
 * The row lets a badge be as wide as its title, where a column would stretch it. Only the end
 * corners are round, as the start lies flush with the card's edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  badge: {
    justifyContent: 'center',
    paddingHorizontal: scale(8),
    borderTopEndRadius: scale(10),
    borderBottomEndRadius: scale(10),
    marginBottom: scale(5),
  },
});
