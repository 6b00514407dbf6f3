/*
 * Draws a sheet that holds either an error element or the details of a product: title,
 * description, tabs and carousel. The parent owns the visibility, while the chosen tab is kept
 * here and handed to the tabs together with its setter. Parts of the content that are missing are
 * left out or replaced, so the sheet can also be drawn without any content.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { ProductContent } from 'tavro_library';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { HeaderButton } from '../UI/Header';
import { HTMLParser } from '../UI/HTMLParser/HTMLParser';
import { ModalView } from '../UI/Modal/Modal';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { ProductCarousel } from './ProductCarousel';
import { ProductTabs } from './ProductTabs';

interface ProductDetailsModalProps {
  content?: ProductContent | undefined;
  /** Gives the title when the content has none. */
  plan?: { commercialName?: string } | undefined;
  isVisible: boolean;
  /**
   * Only asks to be closed: the sheet stays until the parent answers by setting `isVisible` to
   * false.
   */
  closeModal: () => void;
  /** Shown in place of the details. */
  ErrorComponent?: ReactNode;
}

/** A sheet with what the catalogue says of a plan, an allowance or an add-on. */
export function ProductDetailsModal({
  content,
  plan,
  isVisible,
  closeModal,
  ErrorComponent,
}: ProductDetailsModalProps) {
  const drawn = useStyles(styles);
  // Added as padding inside the sheet, so its background reaches the edge of the screen while the
  // content stays above the inset.
  const { bottom } = useInsets();
  // Lives as long as this component does, so hiding the sheet through `isVisible` alone keeps the
  // chosen tab.
  const [selectedTab, setSelectedTab] = useState(0);
  // The plan's name steps in only where the title is undefined; an empty title stays empty.
  // Without content the description, tabs and carousel are all undefined.
  const { title = plan?.commercialName, description, tabs, carrousel } = content ?? {};

  // The backdrop, the back button, leaving the page and the header button all end in the same
  // handler. The error has a header button of its own, because the one beside the title isn't
  // drawn with it.
  return (
    <ModalView
      isVisible={isVisible}
      accessibilityLabel={title}
      onBackdropPress={closeModal}
      onBackButtonPress={closeModal}
      onPageLeft={closeModal}
    >
      <View style={[drawn.sheet, { paddingBottom: bottom }]}>
        {ErrorComponent ? (
          <View style={drawn.error}>
            <View style={drawn.errorHeader}>
              <HeaderButton action={closeModal} />
            </View>
            {ErrorComponent}
          </View>
        ) : (
          <ScrollView
            showsVerticalScrollIndicator={false}
            overScrollMode="never"
            bounces={false}
            contentContainerStyle={drawn.scrolled}
          >
            <View style={drawn.inset}>
              <View style={drawn.header}>
                <Typography
                  type={TypographyType.H4}
                  bold
                  role="heading"
                  align="left"
                  numberOfLines={1}
                  letterSpacing={1}
                  style={drawn.title}
                >
                  {title}
                </Typography>
                <HeaderButton action={closeModal} />
              </View>
              {description ? <HTMLParser html={description} /> : null}
            </View>
            <View style={drawn.tabs}>
              <ProductTabs tabs={tabs} selectedIndex={selectedTab} onSelect={setSelectedTab} />
            </View>
            {carrousel?.carrouselItems?.length ? <ProductCarousel data={carrousel} /> : null}
          </ScrollView>
        )}
      </View>
    </ModalView>
  );
}

/**
 * On a screen 800 high the details may grow to 736 and scroll beyond that, while the error takes a
 * fixed 576 whatever it holds. `flex: 1` lets the title fill its row, which cuts a long one short
 * and keeps the close button at the end.
 */
const styles = createStyles(({ modal }) => ({
  sheet: {
    maxHeight: Metrics.screen.height * 0.92,
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: modal.modalBackground,
  },
  error: { height: Metrics.screen.height * 0.72 },
  errorHeader: { alignItems: 'flex-end', padding: scale(20) },
  scrolled: { paddingVertical: scale(20) },
  inset: { paddingHorizontal: scale(20) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    marginBottom: scale(10),
  },
  title: { flex: 1 },
  tabs: { marginTop: scale(30) },
}));
