import type { ContentId, WatchContext } from '#/content/types';
import type { VideoRequest } from '#/navigation/navigateToVideo';
import type { ActionHandler } from '../engine/types';
import type { CMSView } from '../view/types';

/** What a page's action handlers know of their screen. */
export interface PageProps extends Omit<VideoRequest, 'id' | 'type'> {
  componentId?: string;
  /** A `ViewType` value, in any case. */
  type: string;
  id?: ContentId;
  contentContext?: WatchContext[];
  page?: CMSView;
  /** The schedule's own handlers. */
  actions?: Record<string, ActionHandler>;
}
