/** Where an item of a list lies, below the list's beginning. */
export interface Place {
  top: number;
  height: number;
}

/** The position that an item takes when it was moved so far: it passes others at their middle. */
export function findTarget(places: readonly Place[], from: number, moved: number) {
  const dragged = places[from];
  if (!dragged) return from;
  const top = dragged.top + moved;
  const isPassed = ({ top: otherTop, height }: Place, index: number) => {
    const middle = otherTop + height / 2;
    return index < from ? top < middle : top + dragged.height > middle;
  };
  const above = places.slice(0, from).filter(isPassed).length;
  const below = places.filter((place, index) => index > from && isPassed(place, index)).length;
  return from - above + below;
}

/** Where the item lies once it has taken that position. */
export function findLanding(places: readonly Place[], from: number, to: number) {
  const target = places[to];
  if (!target) return 0;
  return to <= from ? target.top : target.top + target.height - (places[from]?.height ?? 0);
}

/** How far another item gives way meanwhile. */
export function findShift(
  places: readonly Place[],
  from: number,
  to: number,
  index: number,
  gap: number,
) {
  const room = (places[from]?.height ?? 0) + gap;
  if (index > from && index <= to) return -room;
  return index < from && index >= to ? room : 0;
}
