/*
 * Shows a centred panel with a heading, a close button and a scrolling list of product cards. The
 * cross, the back action, the backdrop and leaving the page all end in the same onClose. The
 * overlay does not hide itself: it stays until the caller changes isVisible in answer.
 */
import { FlatList, View } from 'react-native';
import { mapCatalogProductsToInAppProducts, type ProductData } from 'tavro_library';
import { Overlay } from '../../../components/overlay/Overlay';
import { RecomendedProduct } from '../../../components/RecomendedProduct/RecomendedProduct';
import { IconButton } from '../../../components/UI/Controls/Buttons/IconButton/IconButton';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { openProductAbove } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';

interface RecommendedOverlayProps {
  isVisible: boolean;
  /**
   * Also called when a product is opened from the list, so it must not be taken as a sign that the
   * customer turned the products down.
   */
  onClose: () => void;
  /**
   * An empty list would still draw the panel with its heading, so the caller shows it only when
   * there is something to recommend.
   */
  products: readonly ProductData[];
}

/** What goes well with the basket, shown when something was put into it. */
export function RecommendedOverlay({ isVisible, onClose, products }: RecommendedOverlayProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  const drawn = useStyles(styles);
  // Used twice, as the visible heading and as the label of the overlay, so that both say the same.
  const title = t('shopPage.recommendedProducts.title');
  const items = mapCatalogProductsToInAppProducts(products, (_, product) => {
    // Closing comes first, so that the panel is not left standing when the product's page opens.
    onClose();
    openProductAbove(product);
  });
  return (
    <Overlay
      isVisible={isVisible}
      placement="center"
      label={title}
      onBack={onClose}
      onBackdropPress={onClose}
      onPageLeft={onClose}
    >
      <View style={drawn.panel}>
        <View style={drawn.header}>
          <View style={drawn.titles}>
            <Typography
              type={TypographyType.P1}
              bold
              align="left"
              role="heading"
              size={scale(20)}
              lineHeight={scale(24)}
              letterSpacing={scale(1)}
              numberOfLines={1}
            >
              {title}
            </Typography>
            <Typography
              type={TypographyType.P2}
              weight="Regular"
              align="left"
              lineHeight={scale(18)}
              letterSpacing={scale(1)}
              numberOfLines={2}
              style={drawn.subtitle}
            >
              {t('shopPage.recommendedProducts.subtitle')}
            </Typography>
          </View>
          <IconButton
            name="Cross"
            size={16}
            tintColor={text.black}
            accessibilityLabel={t('accessibility.close')}
            onPress={onClose}
          />
        </View>
        <FlatList
          data={items}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <RecomendedProduct product={item} compact />}
          showsVerticalScrollIndicator={false}
          style={drawn.list}
        />
      </View>
    </Overlay>
  );
}

/**
 * The panel follows the screen: on one that is 800 high it ends at 640, and a longer list scrolls
 * inside it. The list does not grow, so a few products make a low panel.
 */
const styles = createStyles(({ modal }) => ({
  panel: {
    alignSelf: 'center',
    width: Metrics.screen.width - scale(60),
    maxHeight: Metrics.screen.height * 0.8,
    padding: scale(16),
    borderRadius: scale(12),
    backgroundColor: modal.modalLighterBackground,
  },
  // As high as its letters, so that the list below gives way to larger ones.
  header: { flexDirection: 'row' },
  titles: { flex: 1, marginEnd: scale(20) },
  subtitle: { marginTop: scale(5) },
  list: { flexGrow: 0, marginTop: scale(10) },
}));
