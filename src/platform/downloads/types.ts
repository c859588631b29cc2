/** What the phone keeps of the videos that the viewer downloads. */
export interface DownloadsFacility {
  /** False: every operation rejects, and the application offers no downloads. */
  isSupported: boolean;
  pause(id: string): Promise<void>;
  resume(id: string): Promise<void>;
  remove(id: string): Promise<void>;
  /** The download as the phone keeps it. */
  read<Download>(id: string): Promise<Download>;
  /** Seconds; a device that plays the video elsewhere goes on from there. */
  setWatchProgress(id: string, position: number): Promise<void>;
}
