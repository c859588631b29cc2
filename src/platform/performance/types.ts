/** Process metrics. Each getter rejects where it is unsupported. */
export interface PerformanceReadings {
  /** Milliseconds since the process started. */
  getTimeSinceStartup(): Promise<number>;
  /** In bytes. */
  getMemoryUsage(): Promise<number>;
  /** In percent of one core. */
  getCpuUsage(): Promise<number>;
}
