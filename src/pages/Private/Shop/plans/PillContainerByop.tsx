/*
 * Lays out the data pill and the voice pill of a plan that the customer composes. A pill that
 * hasn't arrived is replaced by a shimmer, so one can show while the other is still missing.
 */
import { StyleSheet, View } from 'react-native';
import {
  TypeUpdatePillEnum,
  type ContentPicture,
  type ModeUpdatePillEnum,
  type SelectedPill,
  type SelectedPills,
} from 'tavro_library';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { scale } from '../../../../theme';
import { PillBYOP } from './PillBYOP';
import { PILL_HEIGHT } from './PlansPill';

interface PillContainerByopProps {
  selectedPills: SelectedPills;
  updatePill: (pill: SelectedPill, mode: ModeUpdatePillEnum, type: TypeUpdatePillEnum) => boolean;
  assets?: readonly ContentPicture[];
}

/** The data and the minutes of a plan that the customer puts together. */
export function PillContainerByop({
  selectedPills: { data, voice },
  updatePill,
  assets,
}: PillContainerByopProps) {
  // Pairs each pill with its kind, because the pill itself doesn't say which it is and
  // `updatePill` needs both.
  const pills = [
    { type: TypeUpdatePillEnum.data, pill: data },
    { type: TypeUpdatePillEnum.voice, pill: voice },
  ];
  // Each step goes up with the pill it was drawn from, so the parent knows the starting selection.
  // The boolean that comes back isn't used here.
  return (
    <View style={styles.row}>
      {pills.map(({ type, pill }) =>
        pill ? (
          <PillBYOP
            key={type}
            type={type}
            pill={pill}
            assets={assets}
            onStep={(mode) => updatePill(pill, mode, type)}
          />
        ) : (
          <Shimmer key={type} plain style={styles.toCome} />
        ),
      )}
    </View>
  );
}

/**
 * The placeholder takes its height from `PILL_HEIGHT`, so it follows a change made there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: scale(45) },
  toCome: { width: scale(84), height: scale(PILL_HEIGHT), borderRadius: scale(60) },
});
