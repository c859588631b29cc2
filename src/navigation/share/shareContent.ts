import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { VideoEvents } from '#/analytics/events';
import { LoggerService } from '#/base/logging/LoggerService';
import { callErrorAlert } from '#/components/alerts/alerts';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { share } from '#/platform/share';
import { showToast } from '../overlays';

const PATH_PLACEHOLDER = '__path__';

/** The deep link path segment for each content type. */
const SHARE_PATHS = new Map<string, string>([
  [EContentType.VOD, 'video'],
  [EContentType.VOD_VIDEO, 'video'],
  [EContentType.SEASON_VOD, 'video'],
  [EContentType.LIVE, 'live'],
  [EContentType.LIVE_EVENT, 'live'],
  [EContentType.PLAYLIST, 'playlist'],
  [EContentType.VOD_PLAYLIST, 'playlist'],
  ['SEASON', 'season'],
  [EContentType.VOD_SEASON, 'season'],
  [EContentType.SERIES, 'series'],
  [EContentType.VOD_SERIES, 'series'],
  ['WATCHLIST', 'watchlist'],
]);

interface SharedContent {
  id: ContentId;
  type: string;
  /** A URL template from the API, or a complete link. */
  universalLink: string;
  /** Preformatted query parameters, appended as is. */
  trackingConfiguration?: unknown;
}

export interface ShareRequest extends Partial<SharedContent> {
  title?: string;
  /** Extra analytics properties. */
  contentMetadata?: Record<string, unknown>;
  isDownloaded?: boolean;
}

const isComplete = (request: ShareRequest): request is ShareRequest & SharedContent =>
  Boolean(request.id && request.type && request.universalLink) &&
  (!request.universalLink?.includes(PATH_PLACEHOLDER) ||
    SHARE_PATHS.has(request.type?.toUpperCase() ?? ''));

export function buildShareLink(content: SharedContent): string {
  const { id, type, universalLink, trackingConfiguration } = content;
  const path = `${SHARE_PATHS.get(type.toUpperCase())}/${id}`;
  const link = universalLink.replace(PATH_PLACEHOLDER, () => path);
  const hasTracking = Array.isArray(trackingConfiguration) && trackingConfiguration.length > 0;
  return hasTracking ? `${link}?${trackingConfiguration.join('&')}` : link;
}

async function offer(link: string): Promise<void> {
  try {
    const outcome = await share.shareLink(link);
    if (outcome === 'copied') showToast({ message: getLabel(LABELS.linkCopied) });
  } catch (payload) {
    LoggerService.logError({ message: 'shareContent: Failed to share', payload });
  }
}

/** Shares a link to the content; resolves once the user has shared or cancelled. */
export async function shareContent(request: ShareRequest): Promise<void> {
  const { id, type, universalLink, title = '', isDownloaded = false, contentMetadata } = request;
  if (!isComplete(request)) {
    callErrorAlert({ id, type, universalLink }, 'socialSharing');
    return;
  }
  await offer(buildShareLink(request));
  AnalyticsManager.track(VideoEvents.SHARE_BUTTON, {
    id,
    title,
    type,
    isDownloaded,
    ...contentMetadata,
  });
}
