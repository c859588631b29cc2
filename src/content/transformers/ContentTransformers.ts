import { isPlaylist } from '../vocabulary';
import {
  calculateTranslateYDistance,
  transformBucketToPlaylistInfo,
  transformBucketToVideoInfo,
} from './cards';
import { normalizeContentListWithHistory, normalizeDaygroupWithHistory } from './history';
import {
  normalizeContent,
  normalizeContentList,
  normalizeContentListWithMerge,
} from './normalizeContent';
import { normalizeData, transformBucketType } from './normalizeData';
import {
  mergeProgrammingInfo,
  normalizeEPGProgrammeResponse,
  normalizeEPGProgrammes,
  transformEPGContentToVods,
} from './programmes';
import {
  transformFavouritesToBuckets,
  transformHistoryToBuckets,
  transformPlaylistInfoToBuckets,
} from './responsesToBuckets';
import { getScheduleBucketTitle, getScheduleSubSections } from './schedule';

/** Transforms API responses into stored items, and stored items into rows. */
export const ContentTransformers = {
  calculateTranslateYDistance,
  getScheduleBucketTitle,
  getScheduleSubSections,
  isPlaylist,
  mergeProgrammingInfo,
  normalizeContent,
  normalizeContentList,
  normalizeContentListWithHistory,
  normalizeContentListWithMerge,
  normalizeData,
  normalizeDaygroupWithHistory,
  normalizeEPGProgrammeResponse,
  normalizeEPGProgrammes,
  transformBucketToPlaylistInfo,
  transformBucketToVideoInfo,
  transformBucketType,
  transformEPGContentToVods,
  transformFavouritesToBuckets,
  transformHistoryToBuckets,
  transformPlaylistInfoToBuckets,
};
