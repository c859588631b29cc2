import type { HeartbeatState } from '#/content/heartbeats/types';
import type { ContentId } from '#/content/types';
import { WatchStatus } from '#/content/vocabulary';
import type { CMSElement } from '#/uikit/elements/types';
import { getAttributes, NULL_ELEMENT, withAttributes } from '../engine/elements';
import type { Transformed, Transformers } from '../engine/types';

function applyProgress(element: CMSElement, heartbeats: HeartbeatState): CMSElement {
  const { id = '' } = getAttributes<{ id: ContentId }>(element);
  const heartbeat = heartbeats[id];
  if (!heartbeat?.watchProgress) return element;
  if (heartbeat.watchStatus === WatchStatus.FULLY_WATCHED) {
    return heartbeat.metadata?.duration ? NULL_ELEMENT : element;
  }
  // Pages hide the bar of a video that the API has seen no progress for.
  const { display: _display, ...style } = element.style ?? {};
  return { ...withAttributes(element, { progress: heartbeat.watchProgress }), style };
}

/** Shows the progress recorded on this device, which is newer than the page. */
export const makeProgressBarTransformer = (
  element: CMSElement,
  transformers: Transformers,
  heartbeats: HeartbeatState,
): Transformed => ({ element: applyProgress(element, heartbeats), transformers });
