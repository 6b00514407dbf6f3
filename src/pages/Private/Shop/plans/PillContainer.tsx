/*
 * Shows a plan's data and voice allowances as two pills, data first whatever order the plan lists
 * them in. A kind that the plan lacks is left out.
 */
import { StyleSheet, View } from 'react-native';
import { AllowanceDataEnum, type AllowanceMaximum, type ShopPlanCard } from 'tavro_library';
import { scale } from '../../../../theme';
import { PlansPill } from './PlansPill';

interface PillContainerProps {
  plan: Pick<ShopPlanCard, 'mainAllowances'>;
  calculateMaxAllowanceValue: (type: AllowanceDataEnum) => AllowanceMaximum | undefined;
}

/** The data and the minutes that a plan gives. */
export const PillContainer = ({ plan, calculateMaxAllowanceValue }: PillContainerProps) => (
  <View style={styles.row}>
    {[AllowanceDataEnum.DATA, AllowanceDataEnum.VOICE].map((type) => {
      // Takes the first allowance of that kind; further ones aren't shown.
      const data = plan.mainAllowances?.find(({ allowanceType }) => allowanceType === type);
      const maxPillValue = calculateMaxAllowanceValue(type);
      return data && <PlansPill key={type} data={data} maxPillValue={maxPillValue} />;
    })}
  </View>
);

/**
 * The minimum height keeps the row's space even when no pill is drawn.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scale(45),
    minHeight: scale(175),
  },
});
