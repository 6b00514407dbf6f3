import { StyleSheet, View } from 'react-native';
import { TabList } from '../../../../components/UI-V2/TabList/TabList';
import { Metrics } from '../../../../theme';

interface PartnerTabsProps<Id extends string> {
  tabs: readonly { id: Id; value: string }[];
  selectedId: Id;
  onSelect: (id: Id) => void;
}

/** Tabs that take the whole width of the screen, so that three of them fit. */
export const PartnerTabs = <Id extends string>({
  tabs,
  selectedId,
  onSelect,
}: PartnerTabsProps<Id>) => (
  <View style={styles.row}>
    <TabList
      items={tabs.map(({ id, value }) => ({
        id,
        title: value,
        isSelected: id === selectedId,
        onPress: () => onSelect(id),
      }))}
    />
  </View>
);

const styles = StyleSheet.create({ row: { marginHorizontal: -Metrics.screen.width * 0.05 } });
