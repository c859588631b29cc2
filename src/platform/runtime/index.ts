import { requireOptionalNativeModule } from 'expo';

/** What only native code can tell or do; it stands in modules/runtime. */
export interface Runtime {
  /** The version given with the installed bundle that runs, 0 for the built-in one. */
  readonly bundleVersion: number;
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
