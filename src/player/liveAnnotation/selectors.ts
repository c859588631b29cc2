import type { RootState } from '#/base/store';
import type { LiveAnnotation } from './types';

const getData = (state: RootState, sessionId: number): LiveAnnotation | undefined =>
  state.liveAnnotation.sessions[sessionId];

export const LiveAnnotationSelectors = { makeGetData: () => getData };
