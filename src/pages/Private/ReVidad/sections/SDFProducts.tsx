/*
 * Draws a button and, in a pop-up that it opens, the list of offers with the status of each. The
 * data and its loading state come from the parent; only whether the pop-up is open is kept here.
 * The pop-up's content is chosen from the same flags that disable the button, so a reload started
 * inside the pop-up goes through error, placeholder rows and list while it stays open.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { SdfProductStatusEnum, type SdfProduct } from 'tavro_library';
import { PopUp } from '../../../../components/PopUp/PopUp';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';

interface SDFProductsProps {
  sdfProducts: readonly SdfProduct[];
  isLoading: boolean;
  hasError: boolean;
  /** Loads the products again. */
  reload: () => void;
}

/** A small button that opens the list of special offers. */
export function SDFProducts({ sdfProducts, isLoading, hasError, reload }: SDFProductsProps) {
  const { t } = useTranslation();
  const { button } = useTheme().theme;
  const drawn = useStyles(styles);
  const [isVisible, setIsVisible] = useState(false);
  // One key picks both the background and the title colour from the theme, so the two can't
  // disagree about whether the button is usable.
  const state = isLoading ? 'disabled' : 'active';

  // An error goes before loading, so while hasError is set neither the placeholder rows nor the
  // old products are shown. The last row is found by index: of three products the one at index 2
  // gets no line below it.
  const products = hasError ? (
    <ErrorSection onReload={reload} />
  ) : (
    <SdfProductsShimmer isLoading={isLoading}>
      <ScrollView style={drawn.list}>
        {sdfProducts.map((product, index) => (
          <ProductRow key={product.id} {...product} isLast={index === sdfProducts.length - 1} />
        ))}
      </ScrollView>
    </SdfProductsShimmer>
  );

  // The button is the child of the pop-up, while the list is handed over in popUpData. Closing
  // only clears the flag; the products stay with the parent.
  return (
    <PopUp
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      isFullWidth
      popUpData={{ title: t('reVidadPage.sdf.detailsTitle'), component: products }}
    >
      <Touchable
        label={t('reVidadPage.sdf.details')}
        aria-expanded={isVisible}
        disabled={isLoading}
        onPress={() => setIsVisible(true)}
        drawnSize={{ width: scale(60), height: scale(20) }}
        style={[drawn.button, { backgroundColor: button.background.primary[state] }]}
      >
        <Typography
          type={TypographyType.L4}
          weight="ExtraBold"
          uppercase
          color={button.title.primary[state]}
        >
          {t('reVidadPage.sdf.details')}
        </Typography>
      </Touchable>
    </PopUp>
  );
}

/**
 * Takes the fields of a product spread as props. Only ACTIVE is drawn in green, and every other
 * status shares the grey. The name may shrink and the status stays on one line within half the
 * width, so a long name doesn't push the status out.
 */
function ProductRow({ name, status, statusLabel, isLast }: SdfProduct & { isLast: boolean }) {
  const { text } = useTheme().theme;
  const drawn = useStyles(styles);
  return (
    <View style={[drawn.row, isLast ? drawn.last : drawn.divided]}>
      <Typography
        type={TypographyType.L3}
        weight="ExtraBold"
        letterSpacing={0.5}
        align="left"
        style={drawn.name}
      >
        {name}
      </Typography>
      <Typography
        type={TypographyType.L2}
        bold
        uppercase
        numberOfLines={1}
        letterSpacing={1}
        color={status === SdfProductStatusEnum.ACTIVE ? text.green : text.altGrey}
        style={drawn.status}
      >
        {statusLabel}
      </Typography>
    </View>
  );
}

/** Three rows in place of the products. */
function SdfProductsShimmer({ isLoading, children }: { isLoading: boolean; children: ReactNode }) {
  const drawn = useStyles(styles);
  // The styles hook has to run before this return, as hooks must be called in the same order on
  // each render.
  if (!isLoading) return children;
  return ['first', 'second', 'third'].map((row) => (
    <View key={row} style={drawn.row}>
      <Shimmer plain style={drawn.namePlaceholder} />
      <Shimmer plain style={drawn.statusPlaceholder} />
    </View>
  ));
}

const placeholder = { height: scale(20), borderRadius: scale(6) };

/**
 * The list may take half the screen's height, and more products than that are scrolled. Its rows
 * and the placeholders share the row style, so they have the same padding.
 */
const styles = createStyles(({ actionList }) => ({
  button: {
    justifyContent: 'center',
    height: scale(20),
    paddingHorizontal: scale(10),
    borderRadius: scale(30),
  },
  list: { maxHeight: Metrics.screen.height / 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: scale(20),
  },
  // The offers' own divider has the colour of the bubble in light mode.
  divided: { borderBottomWidth: 0.5, borderBottomColor: actionList.divider },
  last: { paddingBottom: 0 },
  name: { flexShrink: 1 },
  status: { maxWidth: '50%' },
  namePlaceholder: { ...placeholder, width: '60%' },
  statusPlaceholder: { ...placeholder, width: '25%' },
}));
