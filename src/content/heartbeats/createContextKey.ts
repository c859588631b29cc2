import type { ContentId } from '../types';

/** The key of a collection in which a video was watched. */
export const createContextKey = ({ type, id }: { type: string; id: ContentId }): string =>
  `${type}:${id}`;
