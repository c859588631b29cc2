/** Numbers overlapping async runs, so that a stale result never overwrites a newer one. */
export function createSequence() {
  let started = 0;
  let applied = 0;
  return {
    start(): number {
      started += 1;
      return started;
    },
    /** Whether a newer run's result has already been applied. */
    isStale: (run: number) => run < applied,
    /** Returns false for a stale run. */
    apply(run: number): boolean {
      if (run < applied) return false;
      applied = run;
      return true;
    },
  };
}
