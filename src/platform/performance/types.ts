/** What the process costs. */
export interface PerformanceReadings {
  /** False where nobody measures, as in a browser. */
  readonly isSupported: boolean;
  /** Milliseconds since the process started. */
  getTimeSinceStartup(): Promise<number>;
  /** In bytes. */
  getMemoryUsage(): Promise<number>;
  /** In percent of one processor. */
  getCpuUsage(): Promise<number>;
}
