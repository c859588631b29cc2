/** Numbers runs that may overlap, so that the result of an older one never replaces a newer one's. */
export function createSequence() {
  let started = 0;
  let applied = 0;
  return {
    start(): number {
      started += 1;
      return started;
    },
    /** False when a newer run's result already holds. */
    apply(run: number): boolean {
      if (run < applied) return false;
      applied = run;
      return true;
    },
  };
}
