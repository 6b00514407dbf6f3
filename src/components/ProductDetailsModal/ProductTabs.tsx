/*
 * Draws a row of tab titles that scrolls sideways and, below it, the HTML body and optional
 * picture of the selected tab. The parent holds the selection: a press just reports the tab's
 * position through onSelect, and the content changes once the parent hands that position back as
 * selectedIndex. Without tabs nothing is drawn.
 */
import { ScrollView, View } from 'react-native';
import type { ProductTab } from 'tavro_library';
import { createStyles, scale, useStyles } from '../../theme';
import { HTMLParser } from '../UI/HTMLParser/HTMLParser';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { TabItemUnderline } from './TabItemUnderline';

interface ProductTabsProps {
  tabs?: readonly ProductTab[] | undefined;
  selectedIndex: number;
  onSelect: (index: number) => void;
}

/** What else there is to know of a product, a tab at a time. */
export function ProductTabs({ tabs = [], selectedIndex, onSelect }: ProductTabsProps) {
  const drawn = useStyles(styles);
  // A position past the end, such as 3 with three tabs, gives undefined: the titles are still
  // drawn, none of them selected, and no content follows.
  const selected = tabs[selectedIndex];
  // Comes after useStyles, since hooks must run in the same order on each render.
  if (tabs.length === 0) return null;
  return (
    <View>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={drawn.row}
        contentContainerStyle={drawn.tabs}
      >
        {tabs.map(({ id, title }, index) => (
          <TabItemUnderline
            key={id}
            title={title}
            selected={index === selectedIndex}
            onPress={() => onSelect(index)}
          />
        ))}
      </ScrollView>
      {selected && (
        <View style={drawn.content}>
          <HTMLParser html={selected.body} />
          {selected.image?.renditions && (
            <View style={drawn.picture}>
              <ImageParser renditions={selected.image.renditions} aspectRatio={16 / 9} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  row: { flexGrow: 0 },
  tabs: { flexGrow: 1, justifyContent: 'center' },
  content: { paddingVertical: scale(20), paddingHorizontal: scale(20) },
  picture: { alignItems: 'center', height: scale(100), marginTop: scale(15) },
}));
