import { requireOptionalNativeModule } from 'expo';

/**
 * Native-only capabilities: running a downloaded JS bundle and measuring the process. Undefined in
 * builds without the native module.
 */
export interface Runtime {
  /** Version of the running bundle, 0 for the built-in one. */
  readonly bundleVersion: number;
  /**
   * Takes ownership of the file; the bundle runs from the next launch, provided that it can start.
   */
  installBundle(file: string, version: number): Promise<void>;
  removeBundle(): Promise<void>;
  /** Milliseconds since the process started. */
  getTimeSinceStartup(): Promise<number>;
  /** In bytes. */
  getMemoryUsage(): Promise<number>;
  /** In percent of one core. */
  getCpuUsage(): Promise<number>;
}

export const runtime: Runtime | undefined =
  requireOptionalNativeModule<Runtime>('VantorRuntime') ?? undefined;
