/*
 * Lists the options of a line under its formatted number and can lay a notice over them. A card's
 * press goes straight to onPress with the option's id. The parent decides through isInvalidNumber
 * whether the notice shows, so nothing is kept here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { formatPhoneNumber, type MoreOption, type MoreOptionActionEnum } from 'tavro_library';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { NavigationHeaderTitle } from '../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { MoreOptionsCard } from './MoreOptionsCard';

interface MoreOptionsOverviewProps {
  selectedNumber: string;
  /**
   * Drawn in the order given. The ids serve as keys, so they have to differ within the list.
   */
  actions: readonly MoreOption[];
  onPress: (actionId: MoreOptionActionEnum) => void;
  /** What was pressed can only be done by the line's own user. */
  isInvalidNumber: boolean;
  /**
   * Runs for the notice's button and for closing it alike. The notice follows isInvalidNumber
   * alone and stays until that turns false.
   */
  invalidNumberAction: () => void;
}

/** The options of a line, one card each. */
export function MoreOptionsOverview({
  selectedNumber,
  actions,
  onPress,
  isInvalidNumber,
  invalidNumberAction,
}: MoreOptionsOverviewProps) {
  const { t } = useTranslation();
  // The notice sits beside the ScrollView, so it doesn't scroll away with the cards.
  return (
    <SafeArea insets={ALL_EDGES}>
      <ScrollView contentContainerStyle={styles.content}>
        <NavigationHeaderTitle
          sameLine
          title={formatPhoneNumber(selectedNumber, false)}
          subtitle={t('manage.account.numberActions.moreOptions')}
        />
        {actions.map((action) => (
          <MoreOptionsCard key={action.id} action={action} onPress={onPress} />
        ))}
      </ScrollView>
      <FeedbackOverlay
        isVisible={isInvalidNumber}
        titleBold
        title={t('manage.account.corvel.actions.invalidNumber.title')}
        message={t('manage.account.corvel.actions.invalidNumber.description')}
        textAlign="center"
        justifyContent="center"
        buttons={[
          {
            label: t('manage.account.corvel.actions.invalidNumber.action'),
            action: invalidNumberAction,
          },
        ]}
        onClose={invalidNumberAction}
      />
    </SafeArea>
  );
}

/**
 * The bottom padding of 40 wins over the general 20 on that edge, as React Native puts the more
 * specific padding first.
 */
const styles = StyleSheet.create({
  content: { gap: scale(16), padding: scale(20), paddingBottom: scale(40) },
});
