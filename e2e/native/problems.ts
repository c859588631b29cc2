/** Everything that would go wrong on a phone during the current stop. */
export const problems = new Set<string>();
