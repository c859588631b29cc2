import type { ContentItem } from '#/content/types';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl, type Shape } from '../images/getSampleImageUrl';
import { translate } from '../labels/translate';
import type { Playlist } from './Catalogue';
import type { Season, Series } from './series';

function getImages(caller: Caller, subject: string): Partial<ContentItem> {
  const image = (shape: Shape) => getSampleImageUrl(caller, shape, subject);
  return {
    thumbnailUrl: image('wide'),
    posterUrl: image('poster'),
    coverUrl: image('hero'),
    smallCoverUrl: image('cover'),
  };
}

export const presentPlaylist = (
  { description, id, subject, title, videos }: Playlist,
  caller: Caller,
): ContentItem => ({
  id,
  type: 'PLAYLIST',
  playlistType: 'BASIC',
  title: translate(caller.language, title),
  description: translate(caller.language, description),
  ...getImages(caller, subject),
  vodCount: videos.length,
  videosCount: videos.length,
});

export const presentSeries = (series: Series, caller: Caller): ContentItem => ({
  id: series.id,
  type: 'VOD_SERIES',
  title: series.title,
  description: translate(caller.language, series.description),
  ...getImages(caller, `series_${series.subject}_${series.title}`),
  titleUrl: getSampleImageUrl(caller, 'title', series.title),
  seasonCount: series.seasons.length,
});

export const getSeasonTitle = (number: number, { language }: Caller): string =>
  translate(language, { key: 'seasonTitle', values: { number } });

export const presentSeason = (
  { episodes, id, number, seriesId }: Season,
  series: Series,
  caller: Caller,
): ContentItem => ({
  id,
  type: 'VOD_SEASON',
  // Listed among other content, a season needs its series' name.
  title: `${series.title}: ${getSeasonTitle(number, caller)}`,
  description: translate(caller.language, series.description),
  ...getImages(caller, `series_${series.subject}_${series.title}_${number}`),
  episodeCount: episodes.length,
  series: { seriesId, title: series.title },
});
