import {
  AllowanceDataEnum,
  limit,
  type SharedAllowance,
  type SharedSubscriptionUsage,
} from 'tavro_library';
import { PILL_HEIGHT } from '../../../../components/UI/Capsule/Capsule';

/*
 * A pill is cut into a band for each line that shares, from the top down. Each band begins at its own
 * boundary, measured from the top: the first at 0. A line's position counts only lines that share.
 */

export const getSharingLines = ({ subscriptions }: SharedAllowance) =>
  subscriptions.filter(({ usage }) => usage.isShareActive);

const findPosition = (allowance: SharedAllowance, msisdn: string) =>
  getSharingLines(allowance).findIndex(({ data }) => data.msisdn === msisdn);

/** The boundaries of a pill of the given height. */
export function resolveUserValues(allowance: SharedAllowance, height: number): number[] {
  let boundary = 0;
  return getSharingLines(allowance).map(({ usage }) => {
    const top = boundary;
    if (allowance.maxAmount > 0) boundary += (usage.maxAmount * height) / allowance.maxAmount;
    return top;
  });
}

/** The first two lines trade with each other, over the one boundary between them. */
const areFirstTwo = (...positions: number[]) =>
  positions.every((position) => position === 0 || position === 1);

/** Whether the circle at the position is the one that the selected line moves. */
export function isUserSelected(position: number, allowance: SharedAllowance, msisdn: string) {
  const selected = findPosition(allowance, msisdn);
  return areFirstTwo(position, selected) || position === selected;
}

/**
 * Whom a line trades with: the nearest before it that has something, itself when none has. With two
 * lines there is no choice, and no answer.
 */
export function getSecondUserSelected(allowance: SharedAllowance, selected: number) {
  const lines = getSharingLines(allowance);
  if (lines.length <= 2) return -1;
  const before = lines.slice(0, selected).findLastIndex(({ usage }) => usage.maxAmount > 0);
  return before < 0 ? selected : before;
}

/** Whether the band at the position takes part in what the selected line changes. */
export const isSectionSelected = (position: number, allowance: SharedAllowance, msisdn: string) =>
  isUserSelected(position, allowance, msisdn) ||
  position === getSecondUserSelected(allowance, findPosition(allowance, msisdn));

/** Whether a line's row is drawn as one that can be pressed, or that is being changed. */
export function resolveUserIsActive(
  allowance: SharedAllowance,
  { data, usage }: SharedSubscriptionUsage,
  msisdn: string,
) {
  if (!usage.isShareActive) return false;
  if (!msisdn || data.msisdn === msisdn) return true;
  if (usage.maxAmount === 0) return false;
  const position = findPosition(allowance, data.msisdn);
  const selected = findPosition(allowance, msisdn);
  return (
    areFirstTwo(position, selected) ||
    (selected > 1 && position === getSecondUserSelected(allowance, selected))
  );
}

/** What the selected line changes by moving its circle. */
export interface Trade {
  /** The circle, which stands on the boundary of the same position. */
  circle: number;
  /** The band above the circle that gives or gets; those between the two are empty. */
  partner: number;
  /** 1 when moving the circle down gives the selected line more, else -1. */
  direction: 1 | -1;
}

export function findTrade(allowance: SharedAllowance, msisdn: string): Trade {
  const selected = findPosition(allowance, msisdn);
  if (selected <= 1) return { circle: 1, partner: 0, direction: selected === 0 ? 1 : -1 };
  const partner = getSecondUserSelected(allowance, selected);
  // With nothing before it, the line can still give to its neighbour.
  return {
    circle: selected,
    partner: partner === selected ? selected - 1 : partner,
    direction: -1,
  };
}

/**
 * Moves a circle, not beyond the bands that trade. The empty ones between them move along, so that what
 * one loses the other gets.
 */
export function moveCircle(boundaries: readonly number[], { circle, partner }: Trade, to: number) {
  const boundary = limit(to, boundaries[partner] ?? 0, boundaries[circle + 1] ?? PILL_HEIGHT);
  return boundaries.map((before, position) =>
    position > partner && position <= circle ? boundary : before,
  );
}

const ROUND = [1, 2, 5, 10];

/** What a press of a key changes: a round amount, of which the whole has a hundred at most. */
export function getStep({ maxAmount, type }: SharedAllowance) {
  const smallest = type === AllowanceDataEnum.VOICE ? 1 : 0.1;
  const hundredth = maxAmount / 100;
  if (hundredth <= smallest) return smallest;
  const power = 10 ** Math.floor(Math.log10(hundredth));
  return power * (ROUND.find((factor) => factor * power >= hundredth) ?? 1);
}
