import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { scale, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';

interface BulletsListProps<Item> {
  data: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  /** The very record of the list, not one like it. */
  selectedItem?: Item | undefined;
  title?: string;
  /** Space before the first item and after the last. */
  insetsSize?: number;
}

/** Round items in a row that scrolls sideways. */
export function BulletsList<Item extends { id: string }>({
  data,
  renderItem,
  selectedItem,
  title,
  insetsSize = 0,
}: BulletsListProps<Item>) {
  const { optionList } = useTheme().theme;
  const insets = { paddingHorizontal: insetsSize };
  return (
    <View style={styles.list}>
      {title ? (
        <View style={insets}>
          <BlockTitle>{title}</BlockTitle>
        </View>
      ) : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.row, insets]}
      >
        {data.map((item) => (
          <View
            key={item.id}
            style={[
              styles.bullet,
              { backgroundColor: optionList[item === selectedItem ? 'selected' : 'default'] },
            ]}
          >
            {renderItem(item)}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/** The small heading of such a list, or of a field. */
export function BlockTitle({ children }: { children: string }) {
  const { theme } = useTheme();
  return (
    <Typography
      type={TypographyType.L2}
      bold
      uppercase
      align="left"
      color={theme.text.label}
      style={styles.title}
    >
      {children}
    </Typography>
  );
}

const styles = StyleSheet.create({
  list: { marginBottom: scale(20) },
  row: { gap: scale(8) },
  bullet: { overflow: 'hidden', borderRadius: scale(40) },
  title: { marginBottom: scale(20) },
});
