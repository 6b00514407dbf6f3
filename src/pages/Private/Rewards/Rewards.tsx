/*
 * Puts a category picker above the history of the chosen category. All data and the selection live
 * in useRewardsLogic; this component finds the selected category and passes the rest of the logic
 * on to MgmHistory. The back action depends on the route just below this one: coming from the page
 * with all ways to earn, customBack is withheld from the title.
 */
import { useNavigationState } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useRewardsLogic } from 'tavro_library';
import { ProductCategoriesPicker } from '../../../components/ProductCategoriesPicker/ProductCategoriesPicker';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { PlaceholderRow } from '../../../components/UI/Shimmer/PlaceholderRow';
import { AppStackScreensEnum } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { MgmHistory } from './MgmHistory';

/** What inviting friends brings. */
export function Rewards({ customBack }: { customBack?: () => void }) {
  const { t, i18n } = useTranslation();
  // The menu may lead here by the page that lists all ways to earn rewards; links never do.
  const isFromEarnRewards = useNavigationState(
    ({ routes }) => routes.at(-2)?.name === AppStackScreensEnum.EARN_REWARDS,
  );
  // Gets the translator and the language from here, so the logic follows a change of language.
  const rewards = useRewardsLogic({ translator: t, language: i18n.language });
  const { categories, selectedCategory, onChangeSelectedCategory, rewardStatus } = rewards;
  // Undefined while no category matches the selection, as with an empty list; the history is then
  // left out altogether.
  const category = categories.find(({ id }) => id === selectedCategory);
  return (
    <SafeArea>
      <AccountPageTitle
        title={t('header.sideNavigation.rewards')}
        customBack={isFromEarnRewards ? undefined : customBack}
      />
      <View style={styles.categories}>
        {rewardStatus.isWaiting ? (
          <PlaceholderRow count={2} box={styles.placeholder} style={styles.placeholders} />
        ) : (
          <ProductCategoriesPicker
            categories={categories}
            selectedCategoryId={selectedCategory}
            onCategorySelected={onChangeSelectedCategory}
          />
        )}
      </View>
      {category && <MgmHistory {...rewards} category={category} />}
    </SafeArea>
  );
}

/**
 * The placeholders stand in the same box as the picker, so they share its side margins.
 */
const styles = StyleSheet.create({
  categories: { marginHorizontal: scale(10) },
  placeholders: { justifyContent: 'space-between', paddingHorizontal: scale(20) },
  placeholder: { width: scale(148), height: scale(30), borderRadius: scale(4) },
});
