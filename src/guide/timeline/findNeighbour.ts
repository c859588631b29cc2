import type { Direction } from '#/platform/arrowKeys/types';
import type { Cell, Row } from './geometry';
import type { CellPosition } from './TimelineContext';

export interface Neighbour {
  row: Row;
  cell: Cell;
}

/** The programme at a time, or the closest one, in the first of the rows that has any. */
export function findProgrammeAt(
  rows: readonly Row[],
  getCells: (row: Row) => Cell[],
  time: number,
): Neighbour | undefined {
  for (const row of rows) {
    const cells = getCells(row);
    const cell = cells.find(({ to }) => to > time) ?? cells.at(-1);
    if (cell) return { row, cell };
  }
  return undefined;
}

/** The next programme in a direction. Moves across rows stay at `anchorTime`. */
export function findNeighbour(
  rows: readonly Row[],
  getCells: (row: Row) => Cell[],
  { rowKey, time }: CellPosition,
  direction: Direction,
  anchorTime: number,
): Neighbour | undefined {
  const index = rows.findIndex(({ key }) => key === rowKey);
  const row = rows[index];
  if (!row) return undefined;
  if (direction === 'up')
    return findProgrammeAt(rows.slice(0, index).reverse(), getCells, anchorTime);
  if (direction === 'down') return findProgrammeAt(rows.slice(index + 1), getCells, anchorTime);
  const cells = getCells(row);
  const cell =
    direction === 'right'
      ? cells.find(({ from }) => from > time)
      : cells.filter(({ from }) => from < time).at(-1);
  return cell && { row, cell };
}
