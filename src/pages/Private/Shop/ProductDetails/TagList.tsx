/*
 * Draws a product's tags as a row that scrolls sideways, each with a short text and, where
 * possible, an icon. The ending of the icon's address decides whether it is drawn as a vector, as
 * a bitmap or not at all. The height of the row is exported as a constant, so a layout around it
 * can reserve the space without measuring.
 */
import { Image, ScrollView, View } from 'react-native';
import type { ProductData } from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { VectorPicture } from '../../../../components/UI/ImageParser/VectorPicture';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';

/**
 * Takes what follows the last dot, in lower case: "star.PNG" gives "png". An address without a dot
 * comes back whole and so matches no known ending.
 */
const getExtension = (address: string) => address.split('.').at(-1)?.toLowerCase() ?? '';

/**
 * This test and the next exclude each other, so a tag has one icon at most. Another ending, such
 * as gif, leaves the text alone.
 */
const isSVGImage = (address: string) => getExtension(address) === 'svg';
const isImage = (address: string) => ['jpeg', 'jpg', 'png'].includes(getExtension(address));

/** What a product is known for, in a few words each. */
export function TagList({ tags = [] }: { tags?: ProductData['tags'] | undefined }) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // The margin above goes as well, so TAGS_HEIGHT holds only for a product with at least one tag.
  if (tags.length === 0) return null;
  return (
    <ScrollView
      horizontal
      // Nothing in it takes the focus, which the arrow keys need to scroll it.
      tabIndex={0}
      role="group"
      aria-label={t('accessibility.productTags')}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      style={drawn.row}
      contentContainerStyle={drawn.tags}
    >
      {tags.map(({ icon, name, title }) => (
        <View key={name} style={drawn.tag}>
          {isSVGImage(icon) && <VectorPicture address={icon} style={drawn.vector} />}
          {isImage(icon) && (
            <Image source={{ uri: icon }} resizeMode="stretch" style={drawn.icon} />
          )}
          <Typography type={TypographyType.P2} size={scale(12)} lineHeight={scale(18)}>
            {title}
          </Typography>
        </View>
      ))}
    </ScrollView>
  );
}

const TAG_HEIGHT = scale(30);
const SPACE_ABOVE = scale(12);
/**
 * The styles below use the same two constants, which keeps this sum true. With a scale of 1 it is
 * 30 + 12 = 42.
 */
export const TAGS_HEIGHT = TAG_HEIGHT + SPACE_ABOVE;

const styles = createStyles(({ featureList }) => ({
  row: { flexGrow: 0, marginTop: SPACE_ABOVE },
  tags: { gap: scale(8), paddingHorizontal: scale(30) },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(5),
    height: TAG_HEIGHT,
    paddingHorizontal: scale(10),
    borderRadius: scale(8),
    backgroundColor: featureList.background,
  },
  vector: { width: scale(15), height: scale(15) },
  icon: { width: scale(10), height: scale(10) },
}));
