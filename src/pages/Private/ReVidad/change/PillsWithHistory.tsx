/*
 * Puts the data pill and the voice pill of a plan side by side, both built from the selection, the
 * current option and the usage left. It keeps no state: a press is passed on together with the
 * selection it started from, so the owner knows what to step away from.
 */
import { StyleSheet, View } from 'react-native';
import {
  TypeUpdatePillEnum,
  type ModeUpdatePillEnum,
  type PillOption,
  type PlanPillsEntry,
  type SelectedPill,
  type SelectedPills,
} from 'tavro_library';
import { PILL_MARGIN, PillContent, type PillContentProps } from './PillContent';

interface PillsWithHistoryProps extends Pick<PillContentProps, 'disabled' | 'onPopUpAction'> {
  selectedPills: SelectedPills;
  /** What the plan has now. */
  initialPillValues: { data?: PillOption; voice?: PillOption };
  /** What is left in the plan. */
  pillsData: PlanPillsEntry | undefined;
  onPressAction: (
    selection: SelectedPill,
    mode: ModeUpdatePillEnum,
    type: TypeUpdatePillEnum,
  ) => void;
  /**
   * Each flag opens the question at its own pill.
   */
  shouldShowDowngradePopUp: { hasDataError: boolean; hasVoiceError: boolean };
}

/** A plan's data and its minutes, to be changed step by step. */
export function PillsWithHistory({
  selectedPills,
  initialPillValues,
  pillsData,
  onPressAction,
  shouldShowDowngradePopUp: { hasDataError, hasVoiceError },
  ...common
}: PillsWithHistoryProps) {
  // A pill is left out when nothing is selected for it, or when neither a current option nor usage
  // is known. One of those two is enough, as PillContent falls back from the option to the usage.
  const renderPill = (type: TypeUpdatePillEnum, key: 'data' | 'voice', isAsking: boolean) => {
    const selection = selectedPills[key];
    const current = initialPillValues[key];
    const usage = pillsData?.[key];
    return (
      selection &&
      (current || usage) && (
        <PillContent
          {...common}
          type={type}
          newContent={selection}
          initialContent={current}
          pillOldData={usage}
          shouldShowDowngradePopUp={isAsking}
          onPressAction={(mode) => onPressAction(selection, mode, type)}
        />
      )
    );
  };
  return (
    <View style={styles.row}>
      {renderPill(TypeUpdatePillEnum.data, 'data', hasDataError)}
      {renderPill(TypeUpdatePillEnum.voice, 'voice', hasVoiceError)}
    </View>
  );
}

/**
 * PillContent derives the width of its card and marker from the same margin, so they keep fitting
 * when it changes.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: PILL_MARGIN },
});
