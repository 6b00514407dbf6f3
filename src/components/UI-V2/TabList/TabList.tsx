/*
 * Lays tabs out in a row that scrolls sideways when they need more room than there is. TabList
 * maps the items it gets to Tab elements, and a press goes straight to the item's own onPress.
 * Nothing is remembered here: the underline moves only when the owner passes items with another
 * isSelected.
 */
import { ScrollView, type FlexAlignType, type ViewStyle } from 'react-native';
import { ColorsV2, createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

/** One tab, as its owner gives it: who is selected is the owner's to say. */
export interface TabItem {
  /**
   * Becomes the list key. A missing or empty id falls back to the position, so given ids must
   * differ within one list.
   */
  id?: string;
  title?: string;
  isSelected: boolean;
  onPress: () => void;
}

interface TabListProps {
  items: readonly TabItem[];
  /** Where the tabs stand while there is room beside them. */
  align?: ViewStyle['justifyContent'];
}

/** Tabs in one row, the selected one underlined. */
export function TabList({ items, align = 'center' }: TabListProps) {
  const { row, content } = useStyles(styles);
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={row}
      contentContainerStyle={[content, { justifyContent: align }]}
    >
      {items.map((item, position) => (
        <Tab key={item.id || position} item={item} />
      ))}
    </ScrollView>
  );
}

export function Tab({ item: { title, isSelected, onPress } }: { item: TabItem }) {
  const { tab, selectedTab, text, selectedText } = useStyles(styles);
  return (
    <Touchable
      role="tab"
      label={title}
      aria-selected={isSelected}
      onPress={() => onPress()}
      style={[tab, isSelected && selectedTab]}
    >
      <TypographyV2
        type={TypographyTypeV2.ButtonS}
        weight={TypographyWeight.Bold}
        style={[text, isSelected && selectedText]}
      >
        {title}
      </TypographyV2>
    </Touchable>
  );
}

const CENTER: FlexAlignType = 'center';

/**
 * The content grows to at least the width of the row, which gives justifyContent room to work
 * with. Each tab has a transparent border of the same width as the selected one, so selecting it
 * changes a colour and not its height.
 */
const styles = createStyles(({ V2 }) => ({
  row: { flexGrow: 0 },
  content: { flexGrow: 1, alignItems: CENTER, gap: scale(16) },
  tab: {
    justifyContent: 'center',
    minWidth: scale(110),
    minHeight: 44,
    paddingVertical: scale(12),
    borderBottomWidth: scale(2),
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: ColorsV2.green[500] },
  text: { textAlign: 'center', color: V2.text.secondary },
  selectedText: { color: ColorsV2.green[500] },
}));
