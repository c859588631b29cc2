import { AdsMacroHeaders } from '#/analytics/AdsMacroHeaders';
import { LoggerService } from '#/base/logging/LoggerService';
import { sleep } from '#/lib/sleep';
import type { VideoResolvableSource } from '../config/types';
import { getSource } from './getSource';
import { VideoScreenState } from './screenState';
import type { VideoController } from './VideoController';

/** Maximum time that playback waits for the ad headers. */
const HEADERS_TIMEOUT_MS = 1000;

/** In these states the same video resumes as soon as playback is possible again. */
const INTERRUPTED = new Set<VideoScreenState>([
  VideoScreenState.OFFLINE,
  VideoScreenState.WIFI_PLAYBACK_ONLY,
]);

/** Keeps the current video loaded in the player while the screen shows the player. */
export class SourceLoader {
  private loaded: VideoResolvableSource | undefined;

  constructor(private readonly screen: VideoController) {}

  update(state: VideoScreenState): void {
    const { source, isReadyToLoad } = this.screen.held.get();
    if (state !== VideoScreenState.PLAYER) {
      if (INTERRUPTED.has(state)) this.rememberPosition();
      this.unload();
    } else if (!source) {
      this.prepare();
    } else if (this.shouldSwitchToDownload(source)) {
      this.rememberPosition();
      this.unload();
    } else if (isReadyToLoad) {
      this.load(source);
    }
  }

  unload(): void {
    // Skip when there is nothing to unload: a state change re-renders the screen.
    if (!this.screen.held.get().source) return;
    this.loaded = undefined;
    this.screen.hold({ source: undefined, isReadyToLoad: false });
    this.screen.player?.unload();
  }

  /** A download that was opened unfinished is streamed; offline, its complete copy takes over. */
  private shouldSwitchToDownload(source: VideoResolvableSource): boolean {
    const { playback, props } = this.screen;
    if (!props.isOffline || source.preferDownloaded || !playback) return false;
    return getSource(props, playback.played)?.preferDownloaded ?? false;
  }

  private rememberPosition(): void {
    const { playback } = this.screen;
    if (!playback || !this.screen.held.get().source) return;
    playback.startAt = this.screen.getReturn(playback);
  }

  /** Stores the source before any await, so that a second one isn't prepared concurrently. */
  private prepare(): void {
    const { props, playback } = this.screen;
    const requested = playback && getSource(props, playback.played);
    if (!requested) return;
    const source = { ...requested, startAt: playback.startAt };
    const hasHeaders = AdsMacroHeaders.adsMacroHeaders !== undefined;
    this.screen.hold({ source, isReadyToLoad: !hasHeaders });
    if (!hasHeaders) {
      this.load(source);
      return;
    }
    // The new headers reach the player on the next render; the source is loaded after that.
    void this.refreshHeaders().then(() => {
      if (this.screen.held.get().source === source) this.screen.hold({ isReadyToLoad: true });
    });
  }

  private load(source: VideoResolvableSource): void {
    if (this.loaded === source) return;
    this.loaded = source;
    this.screen.player?.load({ source, autoPlay: !this.screen.playback?.isPaused });
  }

  private async refreshHeaders(): Promise<void> {
    const update = AdsMacroHeaders.update().catch(payload =>
      LoggerService.logError({ message: 'Video:AdsMacroHeaders', payload }),
    );
    await Promise.race([update, sleep(HEADERS_TIMEOUT_MS)]);
  }
}
