/*
 * Changes how an allowance is divided by dragging the boundary between two bands. The boundaries
 * are kept as heights in an object made once, both as plain numbers for the sums and as animated
 * values for the screen. A drag or a step first holds the trade found for the selected line, then
 * moves its circle, and the resulting heights are turned into amounts for the parent.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import {
  resolveMultipleHeightsToValue,
  type AllowanceDataEnum,
  type SharedAllowance,
} from 'tavro_library';
import { DragHandle } from '../../../../components/DragHandle/DragHandle';
import { PILL_HEIGHT } from '../../../../components/UI/Capsule/Capsule';
import { useTranslation } from '../../../../texts';
import { getLineName } from './lineLook';
import { pointRoom, still } from './pillPoints';
import { PillCircle, ReservedPill } from './ReservedPill';
import {
  findTrade,
  getStep,
  isSectionSelected,
  isUserSelected,
  moveCircle,
  resolveUserValues,
  type Trade,
} from './reservedPill';
import { useDragReports } from './useDragReports';

interface ReservedEditablePillProps {
  allowanceData: SharedAllowance;
  /** The number of the line whose part is changed. */
  selectedUser: string;
  /** Gets a part for each line that shares. */
  handleChangingValues?: (parts: number[], type: AllowanceDataEnum) => void;
}

/** The boundaries while they are changed. What is drawn moves with them, without being drawn again. */
function createBoundaries(boundaries: readonly number[]) {
  const drawn = boundaries.map((boundary) => new Animated.Value(boundary));
  let current = boundaries;
  let atStart = boundaries;
  let trade: Trade | undefined;
  return {
    drawn,
    // Has to come before move, which without a trade returns the boundaries as they are.
    hold(held: Trade) {
      trade = held;
      atStart = current;
    },
    /** By the distance from where the circle was held. */
    move(distance: number) {
      // Counted from where the circle was held, not from the last move: held at 120, distances of
      // 10 and then 15 lead to 130 and 135, not 145.
      const moved = trade
        ? moveCircle(atStart, trade, (atStart[trade.circle] ?? 0) + distance)
        : current;
      // Only boundaries whose number has changed are set, so the bands that take no part in the
      // trade are left alone.
      moved.forEach((boundary, position) => {
        if (boundary !== current[position]) drawn[position]?.setValue(boundary);
      });
      current = moved;
      return moved;
    },
    // Compares the arrays themselves, not their numbers. It holds from hold until a move puts
    // another array in place.
    isAtStart: () => current === atStart,
  };
}

/** Changes one line's part of an allowance: what it gets, another gives. */
export function ReservedEditablePill({
  allowanceData,
  selectedUser,
  handleChangingValues,
}: ReservedEditablePillProps) {
  const { t } = useTranslation();
  const { maxAmount, type, unit, subscriptions } = allowanceData;
  // Made once: what the page rounds isn't to pull at what the finger holds.
  const [{ drawn, hold, move, isAtStart }] = useState(() =>
    createBoundaries(resolveUserValues(allowanceData, PILL_HEIGHT)),
  );
  const { reportNow, reportEnd } = useDragReports((boundaries: readonly number[]) =>
    handleChangingValues?.(resolveMultipleHeightsToValue(boundaries, maxAmount, PILL_HEIGHT), type),
  );

  const selected = subscriptions.find(({ data }) => data.msisdn === selectedUser);
  const trade = findTrade(allowanceData, selectedUser);
  // With nothing to divide, the height of a step would be a division by zero. Otherwise an amount
  // becomes a height by its share of the whole: 5 of 100 is a twentieth of PILL_HEIGHT. Holding
  // anew makes each step start from the present boundaries, and the trade's direction decides
  // which way the circle goes.
  const step = (steps: number) => {
    if (maxAmount === 0) return;
    hold(trade);
    const height = (getStep(allowanceData) * PILL_HEIGHT) / maxAmount;
    reportEnd(move(trade.direction * steps * height));
  };

  return (
    <ReservedPill
      allowanceData={allowanceData}
      boundaries={drawn}
      isBandBright={(position) => isSectionSelected(position, allowanceData, selectedUser)}
      renderCircle={(_line, position) =>
        selected && isUserSelected(position, allowanceData, selectedUser) ? (
          <DragHandle
            label={t('accessibility.share.of', { name: getLineName(selected.data) })}
            amount={selected.usage.maxAmount}
            maximum={maxAmount}
            spoken={`${selected.usage.maxAmount} ${unit}`}
            onStart={() => hold(trade)}
            onMove={(distance) => reportNow(move(distance))}
            onEnd={(distance) => {
              // A touch that never moved reports nothing. One that was dragged away and came back
              // to 0 still has to report, as the parent may have been given the amounts in
              // between.
              if (distance !== 0 || !isAtStart()) reportEnd(move(distance));
            }}
            onStep={step}
            style={pointRoom}
          >
            <PillCircle />
          </DragHandle>
        ) : (
          <View style={[pointRoom, still]}>
            <PillCircle isDimmed />
          </View>
        )
      }
    />
  );
}
