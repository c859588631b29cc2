import { requireOptionalNativeModule } from 'expo';

/**
 * What only native code can do: run another code bundle than the built-in one, and measure the
 * process. A build without that native module does neither, and says so.
 */
export interface Runtime {
  /** The version given with the installed bundle that runs, 0 for the built-in one. */
  readonly bundleVersion: number;
  /** Takes over the file; the bundle runs from the next start on, as long as it can start. */
  installBundle(file: string, version: number): Promise<void>;
  removeBundle(): Promise<void>;
  /** Milliseconds since the process started. */
  getTimeSinceStartup(): Promise<number>;
  /** In bytes. */
  getMemoryUsage(): Promise<number>;
  /** In percent of one processor. */
  getCpuUsage(): Promise<number>;
}

export const runtime: Runtime | undefined =
  requireOptionalNativeModule<Runtime>('VantorRuntime') ?? undefined;
