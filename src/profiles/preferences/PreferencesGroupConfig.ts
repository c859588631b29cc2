import { unbuilt } from '#/app/unbuilt';
import type { PreferencesGroupRecord } from './types';

type Group = PreferencesGroupRecord | undefined;

/** The ready-made groups; a builder whose group doesn't apply gives nothing. */
export const PreferencesGroupConfig = {
  getLabsGeneralGroup: async (): Promise<Group> => unbuilt('getLabsGeneralGroup'),
  getLabsFeaturesGroup: (): Group => unbuilt('getLabsFeaturesGroup'),
  getLabsOTAGroup: async (): Promise<Group> => unbuilt('getLabsOTAGroup'),
  getLabsQaSmartReviewsGroup: async (): Promise<Group> => unbuilt('getLabsQaSmartReviewsGroup'),
  getLabsQaConvivaDebugGroup: async (): Promise<Group> => unbuilt('getLabsQaConvivaDebugGroup'),
  getLabsQaAnalyticsServiceGroups: async (): Promise<Group[]> =>
    unbuilt('getLabsQaAnalyticsServiceGroups'),
};
