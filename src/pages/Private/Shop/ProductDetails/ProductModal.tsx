/*
 * Lays out a product from top to bottom: a notice for an add-on that the customer has, the texts,
 * the purchase choices, a carousel, tabs and recommendations. Product and choice come from the
 * caller; the only state kept here is the selected tab. Notice, description and carousel are left
 * out when there is nothing to show, while missing recommendations leave a divider in their place.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { AccountAddon, ProductChoice, ProductData } from 'tavro_library';
import { ProductCarousel } from '../../../../components/ProductDetailsModal/ProductCarousel';
import { ProductTabs } from '../../../../components/ProductDetailsModal/ProductTabs';
import { Divider } from '../../../../components/UI/Divider/Divider';
import { HTMLParser } from '../../../../components/UI/HTMLParser/HTMLParser';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { PurchaseChoices } from '../PurchaseChoices';
import { OwnedAddon } from './OwnedAddon';
import { RecommendedSection } from './RecommendedSection';
import { SHEET_HEIGHT } from './sheetHeight';

interface ProductModalProps {
  /**
   * Its content may be missing and then counts as an empty object, so that title, description,
   * carousel and tabs are just undefined. The purchase choices get the product without its
   * content.
   */
  product: ProductData;
  /**
   * Made by the caller and handed on to the purchase choices as it is.
   */
  choice: ProductChoice;
  isLoading: boolean;
  /** The add-on that the product is, when the customer has it: it can only be looked at. */
  addonInfo?: AccountAddon | undefined;
  /**
   * Having none is an empty array, not undefined, since the length is read without a check.
   */
  recommendedProducts: readonly ProductData[];
}

/** The sheet below the pictures: what the product is, and what there is to choose. */
export function ProductModal({
  product: { content = {}, ...product },
  choice,
  isLoading,
  addonInfo,
  recommendedProducts,
}: ProductModalProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Counts from 0. It outlives a change of product within the same instance, so the caller has to
  // remount the sheet, as a key by product id does, for another product to begin with its first
  // tab.
  const [selectedTab, selectTab] = useState(0);
  return (
    <View style={drawn.sheet}>
      <View style={drawn.handle} />
      {addonInfo && <OwnedAddon addon={addonInfo} />}
      <View style={drawn.inset}>
        <View style={drawn.texts}>
          <Typography
            type={TypographyType.H4}
            bold
            align="left"
            role="heading"
            letterSpacing={scale(1)}
          >
            {content.title}
          </Typography>
          {content.description ? <HTMLParser html={content.description} /> : null}
        </View>
        <PurchaseChoices
          product={product}
          choice={choice}
          isLoading={isLoading}
          ownedProductId={addonInfo?.name}
        />
      </View>
      {content.carrousel?.carrouselItems?.length ? (
        <ProductCarousel data={content.carrousel} />
      ) : null}
      <ProductTabs tabs={content.tabs} selectedIndex={selectedTab} onSelect={selectTab} />
      {recommendedProducts.length > 0 ? (
        <RecommendedSection
          title={t('shopPage.recommendedProducts.title')}
          products={recommendedProducts}
        />
      ) : (
        <Divider />
      )}
    </View>
  );
}

/**
 * The sheet is pulled up by as much as its top corners are round, 10 scaled units, so the pictures
 * and not an empty strip show behind the corners.
 */
const styles = createStyles(({ shop }) => ({
  sheet: {
    flexGrow: 1,
    gap: scale(24),
    minHeight: SHEET_HEIGHT,
    marginTop: scale(-10),
    paddingTop: scale(24),
    paddingBottom: scale(24),
    borderTopStartRadius: scale(10),
    borderTopEndRadius: scale(10),
    backgroundColor: shop.product.detailsBackground,
  },
  handle: {
    position: 'absolute',
    top: scale(8),
    alignSelf: 'center',
    width: scale(40),
    height: scale(4),
    borderRadius: scale(4),
    backgroundColor: shop.modal.modalHandle,
  },
  inset: { gap: scale(20), paddingHorizontal: scale(30) },
  texts: { gap: scale(4) },
}));
