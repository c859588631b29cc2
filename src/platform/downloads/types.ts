/** What the phone keeps of the videos that the viewer downloads. */
export interface DownloadsFacility {
  /** False: every operation rejects, and the application offers no downloads. */
  isSupported: boolean;
  pause(id: string): Promise<void>;
  resume(id: string): Promise<void>;
  remove(id: string): Promise<void>;
}
