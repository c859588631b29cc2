import type { ContentItem } from '#/content/types';
import { ContentDownloadPermissions } from '#/content/vocabulary';
import { union, uniqBy } from '#/lib/arrays';
import type { Season, SeasonState } from './types';

const normalizeEpisode = (episode: ContentItem): ContentItem => ({
  ...episode,
  isDownloadable:
    episode.isDownloadable === true ||
    episode.contentDownload?.permission === ContentDownloadPermissions.ALLOWED,
});

/** Merges a season into the slice; a next page is appended to the existing episodes. */
function normalize(
  season: Season,
  state: SeasonState,
  shouldAppend = false,
): Pick<SeasonState, 'ids' | 'data'> {
  const stored = shouldAppend ? state.data[season.id] : undefined;
  const sent = season.episodes ?? [];
  const episodes = shouldAppend ? uniqBy([...(stored?.episodes ?? []), ...sent], 'id') : sent;
  return {
    ids: union(state.ids, [season.id]),
    data: {
      ...state.data,
      [season.id]: { ...stored, ...season, episodes: episodes.map(normalizeEpisode) },
    },
  };
}

export const SeasonTransformers = { normalize, normalizeEpisode };
