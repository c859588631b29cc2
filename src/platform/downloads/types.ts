/** On-device storage for downloaded videos. */
export interface DownloadsModule {
  /** When false, every operation rejects and the app hides downloads. */
  isSupported: boolean;
  pause(id: string): Promise<void>;
  resume(id: string): Promise<void>;
  remove(id: string): Promise<void>;
  /** Reads the stored download. */
  read<Download>(id: string): Promise<Download>;
  /** In seconds; playback on another device resumes from this position. */
  setWatchProgress(id: string, position: number): Promise<void>;
}
