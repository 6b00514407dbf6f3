/**
 * Makes of each row what is shown, and leaves out those that nothing can be made of, so that the others
 * stay. Where that is all of them, it fails.
 */
export function mapReadable<Row, Shown>(rows: readonly Row[], map: (row: Row) => Shown): Shown[] {
  let failure: unknown;
  const shown = rows.flatMap((row) => {
    try {
      return [map(row)];
    } catch (error) {
      failure = error;
      return [];
    }
  });
  if (failure && shown.length === 0) throw failure;
  return shown;
}
