import { dispatch } from '#/base/store';
import { generateImageUrlWithDimension } from '#/components/images/getImageSource';
import { ContentActions } from '#/content/actions';
import type { VideoController } from './VideoController';

const LOGO_WIDTH = 360;

/** Tracks which programme of an EPG channel is playing and passes it to the player. */
export class ProgrammeTracker {
  /** The playhead's time in epoch milliseconds. */
  private instant = 0;
  /** The range of past programmes already requested. */
  private requested: { from: number; to: number } | undefined;

  constructor(private readonly screen: VideoController) {}

  /** Playback starts at the programme that is on air. */
  start(): void {
    this.instant = Date.now();
    this.requested = undefined;
  }

  moveTo(instant: number): void {
    const loadedFrom = this.screen.video?.programmingInfo?.programmesLoadedFrom;
    if (!loadedFrom || !instant) return;
    this.instant = instant;
    this.showCurrent();
    if (instant < loadedFrom) this.fetchBack(instant, loadedFrom);
  }

  showCurrent(): void {
    const { instant, screen } = this;
    const { channelLogoUrl, programmes, programmesLoadedFrom } =
      screen.video?.programmingInfo ?? {};
    if (!instant || !programmesLoadedFrom || instant < programmesLoadedFrom) return;
    const programme = programmes?.find(
      ({ startDate, endDate }) => startDate < instant && instant < endDate,
    );
    if (!programme || programme.startDate === screen.held.get().nowPlaying?.startDate) return;
    const { episode: title, startDate, endDate } = programme;
    screen.hold({
      nowPlaying: {
        title,
        channelLogoUrl: generateImageUrlWithDimension(channelLogoUrl, LOGO_WIDTH),
        startDate,
        endDate,
      },
    });
  }

  /** Position events are frequent, so don't request the same range again. */
  private fetchBack(from: number, to: number): void {
    if (this.requested && this.requested.from <= from && this.requested.to === to) return;
    const { id, programmingInfo } = this.screen.video ?? {};
    if (id === undefined) return;
    this.requested = { from, to };
    const channelId = String(programmingInfo?.channelId);
    dispatch(ContentActions.fetchPastProgrammes({ channelId, contentId: id, from, to }));
  }
}
