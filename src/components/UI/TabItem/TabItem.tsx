/*
 * Builds two ready-made cards on `TabCard`, which supplies the radio role, the checked state and
 * the colours, while the layout and the lines of text are added here. Both take `selected` out of
 * the other props because the card and its titles need it alike. The caller keeps the choice and
 * passes it in.
 */
import { StyleSheet, View } from 'react-native';
import { Metrics, scale, useTheme } from '../../../theme';
import { Icon } from '../Icon/Icon';
import { raised, TabCard, TitlePrimary, type TabCardProps } from './TabCard';

/**
 * Opacity of the single title and of the second of three lines while the card isn't chosen; the
 * first and third lines stay at full strength.
 */
const DIMMED = 0.6;

interface TabItemSingleTitleProps extends Omit<TabCardProps, 'children'> {
  title: string;
}

/** A card with one title, and a tick when it is chosen. */
export function TabItemSingleTitle({ title, selected, ...props }: TabItemSingleTitleProps) {
  const { titleTextSelected } = useTheme().theme.tab;
  return (
    <TabCard {...props} selected={selected} style={styles.single}>
      <TitlePrimary selected={selected} opacity={selected ? 1 : DIMMED}>
        {title}
      </TitlePrimary>
      {selected && (
        <View style={styles.tick}>
          {/* The icon's own green would vanish in the card's. */}
          <Icon name="Selected" size={25} tintColor={titleTextSelected} />
        </View>
      )}
    </TabCard>
  );
}

interface TabItemTripleTitleProps extends Omit<TabCardProps, 'children'> {
  firstTitle: string;
  /**
   * An empty string counts as no line. The conditions below yield `null` for it, since a bare
   * string directly inside the card would not be valid in React Native.
   */
  secondTitle?: string | undefined;
  thirdTitle?: string | undefined;
}

/** A taller card with up to three lines. */
export const TabItemTripleTitle = ({
  firstTitle,
  secondTitle,
  thirdTitle,
  selected,
  ...props
}: TabItemTripleTitleProps) => (
  <TabCard {...props} selected={selected} style={styles.triple}>
    <TitlePrimary selected={selected} numberOfLines={2}>
      {firstTitle}
    </TitlePrimary>
    {secondTitle ? (
      <TitlePrimary selected={selected} size={10} opacity={selected ? 1 : DIMMED}>
        {secondTitle}
      </TitlePrimary>
    ) : null}
    {thirdTitle ? (
      <TitlePrimary selected={selected} size={10}>
        {thirdTitle}
      </TitlePrimary>
    ) : null}
  </TabCard>
);

/**
 * The sizes are worked out once, when the module loads. `TabCard` applies these styles after its
 * own, so the triple card's least height of 70 and radius of 6 win over the 40 and 8 there.
 */
const styles = StyleSheet.create({
  single: {
    ...raised,
    flex: 1,
    flexDirection: 'row',
    minWidth: (Metrics.screen.width - scale(60)) / 2,
    paddingVertical: scale(12),
  },
  tick: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    // Within the space that the title leaves at its sides.
    end: scale(4),
    justifyContent: 'center',
  },
  triple: {
    width: '100%',
    minHeight: scale(70),
    paddingVertical: scale(12),
    borderRadius: scale(6),
  },
});
