/*
 * Shows the history screen: a title, a row of tabs for the categories, and the body of the
 * selected one. The logic hook owns the selection: a press on a tab passes its id to the hook, and
 * the category that comes back marked as selected decides which body is drawn.
 */
import { type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { HistoryCategoryEnum, useHistoryLogic } from 'tavro_library';
import { IconTabItem } from '../../../components/UI/IconTabItem/IconTabItem';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { TabPicker } from '../../../components/UI/TabPicker/TabPicker';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { TransactionHistory } from './payments/TransactionHistory';
import { PlanHistory } from './plans/PlanHistory';
import { SimHistory } from './plans/SimHistory';
import { UsageHistory } from './usage/UsageHistory';

/**
 * The elements are made once, when the module loads. As their identity stays the same, React can
 * skip a body when only the screen around it renders again. A category without an entry here still
 * gets its tab, but an empty body.
 */
const bodies: Partial<Record<HistoryCategoryEnum, ReactElement>> = {
  [HistoryCategoryEnum.USAGE]: <UsageHistory />,
  [HistoryCategoryEnum.TRANSACTIONS]: <TransactionHistory />,
  [HistoryCategoryEnum.PLANS]: <PlanHistory />,
  [HistoryCategoryEnum.SIMCARDS]: <SimHistory />,
};

/** What the account, or one of its lines, has used, paid and had. */
export function History({ customBack }: { customBack?: () => void }) {
  const { t } = useTranslation();
  const { categories, handleChangeCategory } = useHistoryLogic({ translator: t });
  // Undefined when no category is marked, which leaves the body empty while the tabs stay.
  const selected = categories.find(({ isSelected }) => isSelected);
  return (
    <SafeArea>
      <AccountPageTitle title={t('header.sideNavigation.history')} customBack={customBack} />
      <View role="tablist" style={styles.tabs}>
        <TabPicker
          tabs={categories}
          renderTabs={({ item: { id, title, isSelected } }) => (
            <IconTabItem
              title={title}
              selected={isSelected}
              onPress={() => handleChangeCategory(id)}
            />
          )}
          scrollEnabled
          numColumns={categories.length}
          align="flex-start"
        />
      </View>
      <View style={styles.body}>{selected && bodies[selected.id]}</View>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: scale(20) },
  body: { flex: 1 },
});
