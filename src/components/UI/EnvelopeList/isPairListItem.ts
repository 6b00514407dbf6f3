interface ListPosition {
  /** How many rows each section has. */
  arrayOfItemsPerSection: readonly number[];
  currentSectionIndex: number;
  currentIndexItem: number;
}

/** Whether a row is the first, third, fifth … of its whole list, for backgrounds that take turns. */
export const isPairListItem = ({
  arrayOfItemsPerSection,
  currentSectionIndex,
  currentIndexItem,
}: ListPosition) => {
  const rowsBefore = arrayOfItemsPerSection
    .slice(0, currentSectionIndex)
    .reduce((sum, count) => sum + count, currentIndexItem);
  return rowsBefore % 2 === 0;
};
