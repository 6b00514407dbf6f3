import { ScrollView, StyleSheet, View } from 'react-native';
import { TypePillEnum, type PlanExtrasEntry } from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import type { OpenDetails } from './details';
import { ExtrasCard } from './ExtrasCard';
import { PlanDataConsumptionCard } from './PlanDataConsumptionCard';

interface BalanceDetailsTabProps {
  data: readonly PlanExtrasEntry[];
  /** The page of the plan's allowances that is shown above. */
  selectedTab?: number;
  /** The whole account is selected, not one of its lines. */
  isAccount: boolean;
  /** Missing until the details are there. */
  handleDetailsModal: OpenDetails | undefined;
}

/** Below what is left of a plan its further allowances, below what was used the lines that used it. */
export function BalanceDetailsTab({
  data,
  selectedTab = 0,
  isAccount,
  handleDetailsModal,
}: BalanceDetailsTabProps) {
  const { t } = useTranslation();
  const wanted = selectedTab === 0 ? TypePillEnum.available : TypePillEnum.used;
  const group = data.find(({ type }) => type === wanted);
  const isShown = selectedTab === 0 || (selectedTab === 1 && isAccount);
  if (!isShown || !group?.extras?.length) return null;

  return (
    <View>
      <Typography type={TypographyType.L3} bold uppercase role="heading">
        {t(`reVidadPage.extras.${wanted}`)}
      </Typography>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={[styles.cards, group.extras.length > 2 && styles.longRow]}
      >
        {group.type === TypePillEnum.available
          ? group.extras.map(({ id, name, pill, content }) => (
              <ExtrasCard
                key={id}
                name={name}
                isNameLoading={!handleDetailsModal}
                pill={pill}
                action={handleDetailsModal && (() => handleDetailsModal(content))}
              />
            ))
          : group.extras.map((entry) => (
              <PlanDataConsumptionCard key={entry.id} data={entry} variant={group.type} />
            ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: scale(20), marginBottom: scale(15) },
  // Room for the cards' shadows, which the list would cut off.
  cards: { flexGrow: 1, justifyContent: 'center', paddingVertical: scale(4) },
  longRow: { paddingHorizontal: scale(25) },
});
