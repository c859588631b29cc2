import type { EpisodeInformation } from '#/content/types';
import { PlaylistType } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { getLanguageAppropriateCountLabel } from '#/labels/getLanguageAppropriateCountLabel';
import { LABELS } from '#/labels/LABELS';

const withEpisodeCount = (text: string, episodeCount: number) =>
  `${text} • ${getLanguageAppropriateCountLabel(PlaylistType.SEASON, episodeCount)}`;

export function getSeriesGroupCardSubtitle(seasonCount?: number, episodeCount?: number): string {
  if (!seasonCount || !episodeCount) return '';
  return withEpisodeCount(getLanguageAppropriateCountLabel('SERIES', seasonCount), episodeCount);
}

export function getGroupCardSubtitle(episode?: EpisodeInformation, episodeCount?: number): string {
  if (!episode?.seasonNumber || !episodeCount) return '';
  const seasonNumber = String(episode.seasonNumber);
  const season = episode.seasonTitle || getLabel(LABELS.seasonNumber, { seasonNumber });
  return withEpisodeCount(season, episodeCount);
}
