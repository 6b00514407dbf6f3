/*
 * Draws one shared allowance as an upright capsule: a fill shows what is left, and a divider marks
 * the limit of a line. Every height is a percentage of the allowance's maxAmount, so fill and
 * limits can be compared directly. A badge per line gets the same percentage as its divider, and a
 * press on it hands the line's msisdn to the caller, which has to keep the selection because
 * nothing is stored here.
 */
import { View } from 'react-native';
import { calculatePercentage, type SharedAllowance } from 'tavro_library';
import { Capsule } from '../../../../components/UI/Capsule/Capsule';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { useTranslation } from '../../../../texts';
import { Colors, createStyles, useStyles, useTheme } from '../../../../theme';
import { getLineName } from './lineLook';
import { placeOnPill, pointRoom } from './pillPoints';
import { UserNameBadge } from './UserNameBadge';

interface SharePlanPillProps {
  allowanceData: SharedAllowance;
  /** Gets a line's number. */
  handleUserSelection: (msisdn: string) => void;
}

/** What is left of an allowance that all draw from, and each line's limit. */
export function SharePlanPill({ allowanceData, handleUserSelection }: SharePlanPillProps) {
  const { t } = useTranslation();
  const { shared } = useTheme().theme.reVidad;
  const { fill, divider } = useStyles(styles);
  const { subscriptions, availableAmount, maxAmount } = allowanceData;
  // Limits are measured from the bottom and don't stack: with a maxAmount of 20, limits of 5 and
  // 10 put dividers at 25% and 50%. The first figure given to placeOnPill spreads the badges by
  // index, three lines getting 25, 50 and 75, so equal limits still get different places.
  return (
    <View>
      <Capsule color={shared.editablePill.background}>
        <View style={[fill, { height: `${calculatePercentage(availableAmount, maxAmount)}%` }]} />
        {subscriptions.map(({ data, usage }) => (
          <View
            key={data.id}
            style={[divider, { bottom: `${calculatePercentage(usage.maxAmount, maxAmount)}%` }]}
          />
        ))}
      </Capsule>
      {subscriptions.map(({ data, usage }, index) => (
        <View
          key={data.id}
          style={placeOnPill(
            ((index + 1) * 100) / (subscriptions.length + 1),
            calculatePercentage(usage.maxAmount, maxAmount),
          )}
        >
          <Touchable
            label={t('accessibility.share.change', { name: getLineName(data) })}
            onPress={() => handleUserSelection(data.msisdn)}
            style={pointRoom}
          >
            <UserNameBadge alias={data.alias} index={index} />
          </Touchable>
        </View>
      ))}
    </View>
  );
}

const styles = createStyles(({ reVidad: { shared } }) => ({
  fill: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    backgroundColor: Colors.palette.primary.yellow,
  },
  divider: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: 1,
    backgroundColor: shared.sharePlanPill.divider,
  },
}));
