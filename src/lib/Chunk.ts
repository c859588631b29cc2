import { Observable } from './Observable';

interface ChunkState<Module> {
  module?: Module;
  hasFailed: boolean;
}

/** Code that is loaded on demand. Unlike with `React.lazy`, a failed load can be retried. */
export class Chunk<Module> {
  readonly state = new Observable<ChunkState<Module>>({ hasFailed: false });
  private readonly importModule: () => Promise<Module>;
  private loading?: Promise<void>;

  constructor(importModule: () => Promise<Module>) {
    this.importModule = importModule;
  }

  /** Never rejects: `state` reports the outcome. Calling it after a failure tries again. */
  readonly load = (): Promise<void> => {
    this.loading ??= this.importModule().then(
      module => this.state.set({ module, hasFailed: false }),
      () => {
        this.loading = undefined;
        this.state.set({ hasFailed: true });
      },
    );
    if (this.state.get().hasFailed) this.state.set({ hasFailed: false });
    return this.loading;
  };
}
