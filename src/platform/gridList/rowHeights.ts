/** The assumed height until a row has been measured. */
const FIRST_GUESS = 200;

/** Keeps the heights of a list's rows. Rows that haven't been measured count with the average height. */
export function createRowHeights() {
  const measured = new Map<number, number>();
  let total = 0;

  const getAverage = () => (measured.size > 0 ? total / measured.size : FIRST_GUESS);
  const get = (row: number) => measured.get(row) ?? getAverage();

  return {
    /** Returns whether anything changed. */
    set(row: number, height: number): boolean {
      const known = measured.get(row);
      if (known === height) return false;
      measured.set(row, height);
      total += height - (known ?? 0);
      return true;
    },
    /** The height of the rows from `from` up to, but not including, `until`. */
    sum(from: number, until: number): number {
      let height = 0;
      for (let row = from; row < until; row += 1) height += get(row);
      return height;
    },
    /** The row at this distance from the top. */
    findRow(distance: number, rowCount: number): number {
      let below = distance;
      for (let row = 0; row < rowCount; row += 1) {
        below -= get(row);
        if (below >= 0) continue;
        return row;
      }
      return Math.max(rowCount - 1, 0);
    },
  };
}

export type RowHeights = ReturnType<typeof createRowHeights>;
