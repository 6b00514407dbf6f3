/*
 * Draws one line of the account in an allowance's list: its picture and name, a small bar with
 * what is left, and its share. Two touch areas lie side by side, and what a press does depends on
 * the share type, on whether the share is on and, for the picture, on whether the line is active.
 * Both end in a caller's handler with the line's msisdn. Nothing is stored here, so the switch and
 * the figures change when the props do.
 */
import { View } from 'react-native';
import {
  calculatePercentage,
  formatPhoneNumber,
  formatShareValue,
  limit,
  SharePlanTypeEnum,
  SharePlanUnitTypeEnum,
  type SharedSubscriptionUsage,
} from 'tavro_library';
import { Switch } from '../../../../components/UI/Controls/Switch/Switch';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { LinePicture } from '../../../../components/UI/LinePicture/LinePicture';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { isRightToLeft } from '../../../../platform/direction';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { getLineName, useLineColors } from './lineLook';

/** Does something with a line, by its number. */
export type LineOperation = (msisdn: string) => void;

/** The press on a line's picture: it switches the share, or ends the change of another line's. */
function resolveOnPressFunction(
  shareType: SharePlanTypeEnum | undefined,
  isActive: boolean,
  { data, usage }: SharedSubscriptionUsage,
  select: LineOperation,
  switchShare: LineOperation,
) {
  // True for a line whose share is on but which isn't the active one. An undefined isShareActive
  // counts as off, in keeping with the default that UserSharedUsage gives it.
  const isDimmed = !isActive && usage.isShareActive;
  // With ALLOCATED, the picture switches the share of the active line and of a line whose share is
  // off. A dimmed line with its share on is selected instead, so a press meant to leave the
  // current change doesn't turn that share off. Other types, undefined included, select in either
  // state.
  const run = shareType !== SharePlanTypeEnum.ALLOCATED || isDimmed ? select : switchShare;
  run(data.msisdn);
}

interface UserSharedUsageProps {
  /** The line's place in the list. */
  index: number;
  subscriptionData: SharedSubscriptionUsage;
  selectedUnit: SharePlanUnitTypeEnum;
  /** The others are dimmed. */
  isActive: boolean;
  handleUserSelection: LineOperation;
  handleUserShareSwitch: LineOperation;
  shareType: SharePlanTypeEnum | undefined;
  /** The whole allowance. */
  planMaxValue: number;
}

/** What one line may use of an allowance, and what it has left of that. */
export function UserSharedUsage({
  index,
  subscriptionData,
  selectedUnit,
  isActive,
  handleUserSelection,
  handleUserShareSwitch,
  shareType,
  planMaxValue,
}: UserSharedUsageProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const { data, usage } = subscriptionData;
  // unit is printed as it is, while payloadUnit tells formatShareValue what the amounts are in, so
  // the two can't be swapped.
  const { availableAmount, maxAmount, unit, payloadUnit, isShareActive = false } = usage;
  const color = useLineColors()(index);
  const isReserved = shareType === SharePlanTypeEnum.ALLOCATED;
  const name = getLineName(data);
  // The bounds keep the bar inside its track: 3 left of 12 gives 25, while 15 of 12 would give 125
  // and is cut to 100.
  const filled = limit(calculatePercentage(availableAmount, maxAmount), 0, 100);
  // Measured against the line's own limit, and kept in units even when percentages are chosen for
  // the share.
  const left = `${formatShareValue(availableAmount, maxAmount, payloadUnit, SharePlanUnitTypeEnum.UNIT)} ${unit} ${t('common.left')}`;
  // Measured against the whole allowance, unlike the remainder: a limit of 5 in an allowance of 20
  // is a share of 25 percent, whatever is left of the 5.
  const share = formatShareValue(maxAmount, planMaxValue, payloadUnit, selectedUnit);
  const shareUnit = selectedUnit === SharePlanUnitTypeEnum.PERCENTAGE ? '%' : unit;

  // The switch just pictures the state: it is disabled, and the Touchable around it takes the
  // press and tells screen readers the role and the checked state. The text area turns a reserved
  // share on if it is off and otherwise selects the line, so a press there doesn't ask to switch
  // off a share that is on.
  return (
    <View style={[drawn.row, !isActive && drawn.dimmed]}>
      <Touchable
        label={isReserved ? t('accessibility.share.switch', { name }) : name}
        {...(isReserved && { role: 'switch', 'aria-checked': isShareActive })}
        onPress={() =>
          resolveOnPressFunction(
            shareType,
            isActive,
            subscriptionData,
            handleUserSelection,
            handleUserShareSwitch,
          )
        }
        style={drawn.picture}
      >
        {isReserved && (
          <View
            style={[
              drawn.upright,
              { transform: [{ rotate: isRightToLeft() ? '90deg' : '-90deg' }] },
            ]}
          >
            <Switch disabled value={isShareActive} />
          </View>
        )}
        <LinePicture msisdn={data.msisdn} size={26} />
      </Touchable>
      <Touchable
        label={`${name}: ${share} ${shareUnit}, ${left}`}
        pressedOpacity={1}
        onPress={() =>
          (isReserved && !isShareActive ? handleUserShareSwitch : handleUserSelection)(data.msisdn)
        }
        style={drawn.line}
      >
        <View style={drawn.texts}>
          <Typography
            bold
            size={scale(12)}
            lineHeight={scale(15)}
            align="left"
            numberOfLines={2}
            color={color}
          >
            {name}
          </Typography>
          {data.alias ? (
            <Typography size={scale(11)} lineHeight={scale(14)} align="left" style={drawn.number}>
              {formatPhoneNumber(data.msisdn, false)}
            </Typography>
          ) : null}
          <View style={drawn.remainder}>
            <View style={drawn.track}>
              <View style={[drawn.bar, { width: `${filled}%`, backgroundColor: color }]} />
            </View>
            <Typography
              size={scale(10)}
              lineHeight={scale(13)}
              align="left"
              color={color}
              style={drawn.left}
            >
              {left}
            </Typography>
          </View>
        </View>
        <View style={drawn.share}>
          <Typography bold size={scale(18)} lineHeight={scale(22)} numberOfLines={1}>
            {share}
          </Typography>
          <Typography type={TypographyType.L4} numberOfLines={1}>
            {shareUnit}
          </Typography>
        </View>
      </Touchable>
    </View>
  );
}

/**
 * A rotation doesn't change the room a view takes in the layout, so upright sets a width of its
 * own for the turned switch. The minimums of 44 are unscaled to keep both touch areas large
 * enough.
 */
const styles = createStyles(({ reVidad: { shared } }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  dimmed: { opacity: 0.2 },
  picture: { flexDirection: 'row', alignItems: 'center', minWidth: 44, minHeight: 44 },
  upright: { width: scale(22), alignItems: 'center' },
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: scale(4), minHeight: 44 },
  texts: { flex: 1, gap: scale(2), marginStart: scale(8) },
  number: { color: shared.sharePlanPill.subtitle },
  remainder: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  track: {
    width: scale(22),
    height: scale(4),
    borderRadius: scale(2),
    overflow: 'hidden',
    backgroundColor: shared.editablePill.background,
  },
  bar: { height: '100%' },
  left: { flexShrink: 1 },
  share: { alignItems: 'flex-end' },
}));
