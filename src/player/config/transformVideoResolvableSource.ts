import type { ContentId, ContentItem, ProgrammeItem, WatchContext } from '#/content/types';
import { isContentLive, isContentTypeLive } from '#/content/vocabulary';
import { DependencyManager } from '#/realm/DependencyManager';
import { CurrentProgrammePlaybackStatus } from '#/realm/vocabulary';
import { EBeaconContext } from '../beacons/vocabulary';
import { RNBeaconCollectionType, RNBeaconViewType, RNWatchContextType } from '../view/vocabulary';
import { convertMappingToPlayerFormat } from './smartSubtitles';
import type {
  BeaconContextRecord,
  SmartSubtitleMapping,
  VideoResolvableSource,
  WatchContextRecord,
} from './types';
import { LIVE_EDGE_MS } from './vocabulary';

/** The list from which the video was opened. */
interface EventInfo {
  playlistId?: ContentId;
  seasonId?: ContentId;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
}

export interface VideoSourceParams {
  id?: ContentId;
  videoType?: string;
  /** The EPG channel and the programme to play. */
  channel?: ContentItem;
  programmeId?: ContentId;
  content?: ContentItem;
  contentContext?: Pick<WatchContext, 'type' | 'id'>[];
  eventInfo?: EventInfo;
  isSmartSubtitlesEnabled?: boolean;
  smartSubtitleMapping?: SmartSubtitleMapping;
  /** Seconds; for a live event, Unix time in milliseconds. */
  resumePosition?: number;
  preferredAudioTrack?: string;
  preferredSubtitleTrack?: string;
  preferDownloaded?: boolean;
  /** When the video was requested, in milliseconds. */
  time?: number;
  allowClientSideAds?: boolean;
  beaconContext?: EBeaconContext;
}

type Period = Pick<ProgrammeItem, 'startDate' | 'endDate'>;

function findProgramme({ channel, programmeId, content }: VideoSourceParams): Period | undefined {
  const isRequested = ({ id }: ProgrammeItem) => String(id) === String(programmeId);
  const requested = programmeId ? channel?.programmes?.find(isRequested) : undefined;
  if (requested) return requested;
  const current = isContentLive(content) ? content?.programmingInfo?.currentProgramme : undefined;
  const startDate = new Date(current?.startDate ?? Number.NaN).getTime();
  const endDate = new Date(current?.endDate ?? Number.NaN).getTime();
  return startDate < endDate ? { startDate, endDate } : undefined;
}

/**
 * The live edge advances, so a position from a moment ago still counts as live. One that lies ahead is
 * the backend's, on a phone whose clock is slow.
 */
function isRestart(resumePosition: number | undefined, time: number, status?: string): boolean {
  if (resumePosition === undefined) return status === CurrentProgrammePlaybackStatus.RESTART;
  return resumePosition === 0 || Math.abs(time - resumePosition) >= LIVE_EDGE_MS;
}

function getRange(
  props: VideoSourceParams,
): Pick<VideoResolvableSource, 'startAt' | 'limitedSeekableRange'> {
  const { resumePosition, time } = props;
  const status = DependencyManager.getRealmData()?.settings.currentProgramPlaybackStatus;
  const isLimited = status !== CurrentProgrammePlaybackStatus.DISABLED;
  const programme = isLimited && time ? findProgramme(props) : undefined;
  if (!programme || !time) return { startAt: resumePosition };
  const start = programme.startDate / 1000;
  return {
    startAt: isRestart(resumePosition, time, status) ? start : undefined,
    limitedSeekableRange: { start, end: programme.endDate / 1000 },
  };
}

function getSubtitles(
  props: VideoSourceParams,
): Pick<VideoResolvableSource, 'preferredSmartSubtitles' | 'preferredSubtitles'> {
  const { isSmartSubtitlesEnabled, preferredSubtitleTrack, smartSubtitleMapping } = props;
  return isSmartSubtitlesEnabled
    ? { preferredSmartSubtitles: convertMappingToPlayerFormat(smartSubtitleMapping ?? {}) }
    : { preferredSubtitles: preferredSubtitleTrack ? [preferredSubtitleTrack] : undefined };
}

const isMember = <Table extends Record<string, string>>(
  table: Table,
  value: string,
): value is Table[keyof Table] & string => Object.hasOwn(table, value);

/** The collection that the user opened last, or the list given by the caller. */
function getWatchContext({
  contentContext,
  eventInfo = {},
}: VideoSourceParams): WatchContextRecord | undefined {
  const { playlistId, seasonId, watchlistId, watchlistOwnerId } = eventInfo;
  const owner = watchlistOwnerId && { ownerExternalId: String(watchlistOwnerId) };
  if (contentContext?.length) {
    const last = contentContext.findLast(({ type }) => isMember(RNWatchContextType, type));
    if (!last || !isMember(RNWatchContextType, last.type)) return undefined;
    const isWatchlist = last.type === RNWatchContextType.WATCHLIST;
    return { id: String(last.id), type: last.type, ...(isWatchlist && owner) };
  }
  if (watchlistId && owner) {
    return { id: String(watchlistId), type: RNWatchContextType.WATCHLIST, ...owner };
  }
  if (playlistId) return { id: String(playlistId), type: RNWatchContextType.PLAYLIST };
  return seasonId ? { id: String(seasonId), type: RNWatchContextType.SEASON } : undefined;
}

const VIEW_TYPES: Readonly<Record<EBeaconContext, RNBeaconViewType>> = {
  [EBeaconContext.STANDARD]: RNBeaconViewType.STANDARD,
  [EBeaconContext.HERO_PREVIEW]: RNBeaconViewType.HERO_PREVIEW,
  [EBeaconContext.BUCKET_PREVIEW]: RNBeaconViewType.BUCKET_PREVIEW,
};

function getBeaconContext(props: VideoSourceParams): BeaconContextRecord {
  const { beaconContext = EBeaconContext.STANDARD, contentContext = [] } = props;
  const relationTrace = contentContext.flatMap(({ id, type }) =>
    isMember(RNBeaconCollectionType, type) ? [{ id: String(id), type }] : [],
  );
  return {
    relationTrace: relationTrace.length ? relationTrace : undefined,
    viewType: VIEW_TYPES[beaconContext],
  };
}

/** Builds the player's source; undefined without an id. */
export function transformVideoResolvableSource(
  props: VideoSourceParams,
): VideoResolvableSource | undefined {
  const { id, preferredAudioTrack, preferDownloaded, allowClientSideAds, videoType } = props;
  if (!id) return undefined;
  const { startAt, limitedSeekableRange } = getRange(props);
  return {
    id: String(id),
    isLive: isContentTypeLive(videoType),
    preferredAudioTracks: preferredAudioTrack ? [preferredAudioTrack] : undefined,
    ...getSubtitles(props),
    startAt,
    watchContext: getWatchContext(props),
    limitedSeekableRange,
    beaconContext: getBeaconContext(props),
    preferDownloaded,
    allowClientSideAds,
  };
}
