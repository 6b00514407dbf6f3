import { StyleSheet, View } from 'react-native';
import { Metrics, scale } from '../../../theme';
import { Icon } from '../Icon/Icon';
import { raised, TabCard, TitlePrimary, type TabCardProps } from './TabCard';

const DIMMED = 0.6;

interface TabItemSingleTitleProps extends Omit<TabCardProps, 'children'> {
  title: string;
}

/** A card with one title, and a tick when it is chosen. */
export const TabItemSingleTitle = ({ title, selected, ...props }: TabItemSingleTitleProps) => (
  <TabCard {...props} selected={selected} style={styles.single}>
    <TitlePrimary selected={selected} opacity={selected ? 1 : DIMMED}>
      {title}
    </TitlePrimary>
    {selected && (
      <View style={styles.tick}>
        <Icon name="Selected" size={25} />
      </View>
    )}
  </TabCard>
);

interface TabItemTripleTitleProps extends Omit<TabCardProps, 'children'> {
  firstTitle: string;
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

const styles = StyleSheet.create({
  single: {
    ...raised,
    flexGrow: 1,
    flexDirection: 'row',
    minWidth: (Metrics.screen.width - scale(60)) / 2,
    paddingVertical: scale(12),
  },
  tick: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: scale(10),
    justifyContent: 'center',
  },
  triple: {
    width: '100%',
    minHeight: scale(70),
    paddingVertical: scale(12),
    borderRadius: scale(6),
  },
});
