import { useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { ProductContent, ProductTab } from 'tavro_library';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { HeaderButton } from '../UI/Header';
import { HTMLParser } from '../UI/HTMLParser/HTMLParser';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { ModalView } from '../UI/Modal/Modal';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { ProductCarousel } from './ProductCarousel';
import { TabItemUnderline } from './TabItemUnderline';

interface ProductDetailsModalProps {
  content?: ProductContent | undefined;
  /** Gives the title when the content has none. */
  plan?: { commercialName?: string } | undefined;
  isVisible: boolean;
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
  const { bottom } = useInsets();
  const [selectedTab, setSelectedTab] = useState(0);
  const { title = plan?.commercialName, description, tabs = [], carrousel } = content ?? {};
  const tab = tabs[selectedTab];

  return (
    <ModalView
      isVisible={isVisible}
      accessibilityLabel={title}
      onBackdropPress={closeModal}
      onBackButtonPress={closeModal}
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
            {tabs.length > 0 && (
              <ScrollView
                horizontal
                role="tablist"
                showsHorizontalScrollIndicator={false}
                style={drawn.tabs}
                contentContainerStyle={drawn.tabRow}
              >
                {tabs.map(({ id, title: name }, index) => (
                  <TabItemUnderline
                    key={id}
                    title={name}
                    selected={index === selectedTab}
                    onPress={() => setSelectedTab(index)}
                  />
                ))}
              </ScrollView>
            )}
            {tab && <TabContent tab={tab} />}
            {carrousel?.carrouselItems?.length ? <ProductCarousel data={carrousel} /> : null}
          </ScrollView>
        )}
      </View>
    </ModalView>
  );
}

function TabContent({ tab: { body, image } }: { tab: ProductTab }) {
  const drawn = useStyles(styles);
  return (
    <View style={[drawn.inset, drawn.tabContent]}>
      <HTMLParser html={body} />
      {image?.renditions && (
        <View style={drawn.picture}>
          <ImageParser renditions={image.renditions} aspectRatio={16 / 9} />
        </View>
      )}
    </View>
  );
}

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
  tabs: { flexGrow: 0, marginTop: scale(30) },
  tabRow: { flexGrow: 1, justifyContent: 'center' },
  tabContent: { paddingVertical: scale(20) },
  picture: { alignItems: 'center', height: scale(100), marginTop: scale(15) },
}));
