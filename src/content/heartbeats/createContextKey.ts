import type { ContentId } from '../types';

/** Names one collection in which a video was watched. */
export const createContextKey = ({ type, id }: { type: string; id: ContentId }): string =>
  `${type}:${id}`;
