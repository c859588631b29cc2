import type { ContentItem } from '#/content/types';
import { ComputedReleaseStates } from '#/content/vocabulary';
import { settings } from '#/platform/settings';
import { Beacon, type BeaconVideo } from '../beacons/Beacon';
import { BEACON_ERRORS, BeaconType, EBeaconContext, REJECT_STATUSES } from '../beacons/vocabulary';
import type { VideoResolvableSource } from '../config/types';
import type { PlaybackHost } from './Playback';
import { callService } from './playerService';

const ID_NAMES = {
  WATCHLIST: 'watchlistId',
  SERIES: 'seriesId',
  SEASON: 'seasonId',
  PLAYLIST: 'playlistId',
} as const;

function getType({ isLive }: VideoResolvableSource, { premiereRelease }: ContentItem): BeaconType {
  if (isLive) return BeaconType.LIVE;
  const isPremiere = premiereRelease?.computedState === ComputedReleaseStates.LIVE;
  return isPremiere ? BeaconType.VOD_PREMIERE : BeaconType.VOD;
}

/** The collections that the user navigated through. */
function getCollections({ beaconContext, watchContext }: VideoResolvableSource) {
  const trace = beaconContext.relationTrace ?? (watchContext ? [watchContext] : []);
  return Object.fromEntries(trace.map(({ id, type }) => [ID_NAMES[type], id]));
}

/** Reports one video's watch progress to the backend. */
export class WatchReport {
  private readonly beacon: Beacon;
  private hasEnded = false;

  constructor(
    source: VideoResolvableSource,
    record: ContentItem,
    private readonly host: Pick<PlaybackHost, 'emit' | 'getSettings'>,
  ) {
    this.beacon = new Beacon({
      url: settings.beaconUrl,
      http: {
        post: (url, body) =>
          callService(url, { method: 'POST', body, headers: host.getSettings().headers }),
      },
      onError: failure => this.handleError(failure as { status?: number; message?: string }),
    });
    const video: BeaconVideo = { id: record.id, type: getType(source, record) };
    this.beacon.video = { ...video, ...getCollections(source) };
    this.beacon.context = EBeaconContext[source.beaconContext.viewType];
  }

  setProgress(position: number): void {
    this.beacon.progress = position;
  }

  end(): void {
    this.hasEnded = true;
    this.beacon.stop(true);
  }

  /** Only rejections are reported: the next beacon makes up for one lost to the network. */
  private handleError({ status = 0, message }: { status?: number; message?: string }): void {
    if (this.hasEnded || !REJECT_STATUSES.includes(status)) return;
    this.host.emit('onBeaconErrorEvent', { code: BEACON_ERRORS[status], message });
  }
}
