import { getLatestHeartbeatByTypeAndId } from '#/content/heartbeats/latestHeartbeats';
import type { Heartbeat, HeartbeatState } from '#/content/heartbeats/types';
import type { ContentId } from '#/content/types';
import { WatchContextType, WatchStatus } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import type { CMSAction, CMSElement, Token } from '#/uikit/elements/types';
import { ActionType, ComposedContentType, ElementType } from '#/uikit/elements/vocabulary';
import {
  getAction,
  getAttributes,
  NULL_ELEMENT,
  withActionData,
  withAttributes,
} from '../engine/elements';
import type { Transformed, Transformers } from '../engine/types';
import type { AvailableFacets } from '../view/types';

interface PlayData {
  type?: string;
  id?: ContentId;
  videoId?: ContentId;
  seriesId?: ContentId;
  progress?: number;
  facets?: Record<string, string[]>;
}

interface ButtonAttributes {
  action: CMSAction<PlayData>;
  label: string;
  type: string;
  tokens: Token[];
  /** Elements that replace the button once the video has been started on this device. */
  clientSideState: CMSElement[];
  buttons: CMSElement[];
}

/** After this many milliseconds, the API knows of a finished video and its button is current. */
const SYNC_DELAY = 2000;

const read = getAttributes<ButtonAttributes>;

const withData = (button: CMSElement, data: object, attributes: object = {}): CMSElement =>
  withAttributes(button, { ...attributes, action: withActionData(getAction(button), data) });

function findHeartbeat(heartbeats: HeartbeatState, data: PlayData = {}): Heartbeat | undefined {
  const find = (type: string, id?: ContentId) =>
    id === undefined ? undefined : getLatestHeartbeatByTypeAndId(heartbeats, type, id);
  switch (data.type) {
    case ComposedContentType.SEASON:
    case ComposedContentType.SERIES:
      return find(ComposedContentType.SERIES, data.seriesId);
    case ComposedContentType.PLAYLIST:
      return find(ComposedContentType.PLAYLIST, data.id);
    default:
      return find(ComposedContentType.VOD, data.videoId ?? data.id);
  }
}

function getEpisodeTokens(tokens: Token[] | undefined, { contentContext }: Heartbeat) {
  if (!tokens?.some(({ key }) => key === 'episodeNumber')) return tokens;
  const season = contentContext?.findLast(({ type }) => type === WatchContextType.SEASON);
  return tokens.map(({ key, value }) => {
    const own = key === 'episodeNumber' || key === 'seasonNumber' ? season?.[key] : undefined;
    return { key, value: String(own ?? value) };
  });
}

function toButtonList(button: CMSElement, states: CMSElement[], data: PlayData): CMSElement {
  const list = states.find(({ $type }) => $type === ElementType.BUTTON_LIST);
  const find = (...labels: string[]) =>
    read(list).buttons?.find(one => labels.includes(read(one).label ?? ''));
  const resume = find(LABELS.resume, LABELS.play);
  if (!list || !resume) return button;
  const buttons = data.progress
    ? [withData(resume, data), find(LABELS.restart) ?? NULL_ELEMENT]
    : [withData(resume, data, { label: LABELS.play })];
  return withAttributes(list, { buttons });
}

function applyHeartbeat(button: CMSElement, heartbeat: Heartbeat): CMSElement {
  const { action, clientSideState, label = '', tokens } = read(button);
  const isFinished = heartbeat.watchStatus === WatchStatus.FULLY_WATCHED;
  const isEpisode = label.startsWith(LABELS.continueWithEpisodeInformation);
  const isSynced = isFinished && Date.now() - (heartbeat.watchedAt ?? Date.now()) > SYNC_DELAY;
  if (isSynced && !heartbeat.next && (isEpisode || label.startsWith(LABELS.play))) return button;

  const progress = isFinished ? 0 : heartbeat.watchProgress;
  if (isEpisode) {
    const data = { videoId: heartbeat.id, progress };
    return withData(button, data, { tokens: getEpisodeTokens(tokens, heartbeat) });
  }
  if (isFinished) {
    if (label === LABELS.restart) return NULL_ELEMENT;
    return label === LABELS.resume
      ? withData(button, { progress }, { label: LABELS.play })
      : button;
  }
  // In a collection, the progress belongs to the video watched last, not to the one on the button.
  const data = { progress, ...(action?.data?.videoId !== undefined && { videoId: heartbeat.id }) };
  if (clientSideState && (label === LABELS.play || label === LABELS.resume)) {
    return toButtonList(button, clientSideState, data);
  }
  const isResume = label === LABELS.resume || label === 'Continue';
  return isResume && Number.isInteger(action?.data?.progress) ? withData(button, data) : button;
}

/** Updates a play button with what has been watched on this device. */
export function applyButtonLocalWatchHistory(
  element: CMSElement,
  transformers: Transformers,
  heartbeats: HeartbeatState = {},
): Transformed {
  const { action } = read(element);
  const heartbeat = action?.type === ActionType.PLAY && findHeartbeat(heartbeats, action.data);
  return { element: heartbeat ? applyHeartbeat(element, heartbeat) : element, transformers };
}

/** Hides a filter pill whose value the page's first load didn't offer. */
export function applyButtonInitialFilterFacets(
  element: CMSElement,
  transformers: Transformers,
  initial?: AvailableFacets,
): Transformed {
  const { action, type } = read(element);
  const [facet] = Object.values(action?.data?.facets ?? {}).flat();
  const isHidden =
    initial?.preserve &&
    type === ButtonType.PILL &&
    facet !== undefined &&
    !Object.values(initial.facets ?? {}).some(values => values.includes(facet));
  return {
    element: isHidden ? { ...element, style: { ...element.style, display: 'none' } } : element,
    transformers,
  };
}

export function makeButtonTransformer(
  element: CMSElement,
  transformers: Transformers,
  initial: AvailableFacets | undefined,
  heartbeats?: HeartbeatState,
): Transformed {
  const watched = applyButtonLocalWatchHistory(element, transformers, heartbeats);
  return applyButtonInitialFilterFacets(watched.element, transformers, initial);
}
