type Hit = Record<string, unknown>;

/** Supports `field:value`, `field:-value` and `field > number`. */
function matchesTerm(hit: Hit, term: string): boolean {
  const [, field = '', operator, value = ''] = /^(\w+)\s*([:>])\s*(.+)$/.exec(term.trim()) ?? [];
  if (!operator) throw new SyntaxError(`Invalid filter: ${term}`);
  if (operator === '>') return Number(hit[field]) > Number(value);
  const actual = String(hit[field]);
  return value.startsWith('-') ? actual !== value.slice(1) : actual === value;
}

/** As in the real service, OR binds more tightly than AND. */
export const matchesFilters = (hit: Hit, expression: string): boolean =>
  expression
    .split(' AND ')
    .every(group => !group || group.split(' OR ').some(term => matchesTerm(hit, term)));
