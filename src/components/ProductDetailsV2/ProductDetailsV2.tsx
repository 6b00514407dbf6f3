/*
 * Lays out a product page: top bar, picture, price heading and tabs scroll together, while the
 * buttons are docked outside the ScrollView and stay in view. The selected tab is kept here as an
 * id. mapProductInfoTabs turns the product's tabs into items whose press sets that id, and the
 * same id picks the HTML body to show, so one press updates both.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { PlanListItem } from 'tavro_library';
import { createStyles, scale, useStyles } from '../../theme';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import type { ButtonV2Props } from '../UI-V2/Button/Button';
import { ButtonDock } from '../UI-V2/ButtonDock/ButtonDock';
import { HTMLParser } from '../UI-V2/HTMLParser/HTMLParser';
import { InsetsContainer } from '../UI-V2/InsetsContainer/InsetsContainer';
import { TabList, type TabItem } from '../UI-V2/TabList/TabList';
import { TopNavigation } from '../UI-V2/TopNavigation/TopNavigation';
import { ProductDetailsHeading } from './ProductDetailsHeading';

interface ProductDetailsV2Props {
  productData: PlanListItem;
  /** What the page's owner offers to do with the product. */
  buttonList: ButtonV2Props[];
  /** In place of going back in the navigator. */
  customBack?: () => void;
}

/** One product on a page of its own, in the second generation. */
export function ProductDetailsV2({
  productData: { name, image, price, description, tabs },
  buttonList,
  customBack,
}: ProductDetailsV2Props) {
  const navigation = useNavigation();
  const drawn = useStyles(styles);
  // Starts at the first tab. useState takes this value at mount only, so later renders keep
  // whatever was pressed last.
  const [selectedTabId, setSelectedTabId] = useState(tabs?.[0]?.id ?? '');
  return (
    <InsetsContainer>
      <ScrollView showsVerticalScrollIndicator={false}>
        <TopNavigation title={name} onBackPress={customBack ?? navigation.goBack} />
        <ProductDetailsThumbnail assets={image} />
        <View style={drawn.content}>
          <ProductDetailsHeading
            currency={price.currency}
            price={price.value}
            content={description}
          />
          <ProductDetailsTabs
            tabItems={mapProductInfoTabs({ tabContent: tabs, selectedTabId, setSelectedTabId })}
            tabContent={tabs?.find(({ id }) => id === selectedTabId)?.body}
          />
        </View>
      </ScrollView>
      {buttonList.length > 0 && <ButtonDock orientation="horizontal" buttonsList={buttonList} />}
    </InsetsContainer>
  );
}

/**
 * The picture's box is scale(140) high and centred in a band of scale(200), which leaves scale(30)
 * of background above and below it.
 */
function ProductDetailsThumbnail({ assets }: { assets: PlanListItem['image'] }) {
  const { thumbnail, picture } = useStyles(styles);
  return (
    <View style={thumbnail}>
      <View style={picture}>
        <ImageParser renditions={assets.renditions} aspectRatio={7 / 3} />
      </View>
    </View>
  );
}

interface ProductDetailsTabsProps {
  tabItems?: readonly TabItem[] | undefined;
  /** HTML. */
  tabContent?: string | undefined;
}

/**
 * Missing items become an empty array, so TabList gets a list even for a product without tabs.
 */
function ProductDetailsTabs({ tabItems = [], tabContent }: ProductDetailsTabsProps) {
  return (
    <View style={useStyles(styles).tabs}>
      <TabList items={tabItems} align="flex-start" />
      <HTMLParser html={tabContent} />
    </View>
  );
}

interface ProductInfoTabs {
  tabContent?: PlanListItem['tabs'];
  selectedTabId: string;
  setSelectedTabId: (id: string) => void;
}

/**
 * Marks the item whose id is the selected one: with tabs a and b and b selected, isSelected is
 * false, then true. Without tabs it returns undefined, which ProductDetailsTabs turns into an
 * empty list.
 */
const mapProductInfoTabs = ({
  tabContent,
  selectedTabId,
  setSelectedTabId,
}: ProductInfoTabs): TabItem[] | undefined =>
  tabContent?.map(({ id, title }) => ({
    id,
    title,
    isSelected: id === selectedTabId,
    // Each item carries its own id in this closure, so whoever calls onPress need not know which
    // tab it belongs to.
    onPress: () => setSelectedTabId(id),
  }));

const styles = createStyles(({ V2: { background } }) => ({
  thumbnail: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scale(200),
    backgroundColor: background.container.primary,
  },
  picture: { width: '100%', height: scale(140) },
  content: { gap: scale(24), padding: scale(16) },
  tabs: { gap: scale(24) },
}));
