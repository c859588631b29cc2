/** What the process costs. Each reading rejects where nobody measures. */
export interface PerformanceReadings {
  /** Milliseconds since the process started. */
  getTimeSinceStartup(): Promise<number>;
  /** In bytes. */
  getMemoryUsage(): Promise<number>;
  /** In percent of one processor. */
  getCpuUsage(): Promise<number>;
}
