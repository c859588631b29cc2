import type { ContentItem } from '#/content/types';
import type { Backend } from '../Backend';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { type PhraseKey, translate } from '../labels/translate';
import { writeArticles } from '../news/articles';
import { presentArticle } from '../news/presentArticle';
import type { Catalogue, Playlist } from './Catalogue';
import { presentPlaylist, presentSeason, presentSeries } from './presentCollections';
import { presentShow } from './presentShow';
import { getLibrary, getWatchContexts, presentVideo } from './presentVideo';
import type { Card } from './rows';
import type { Season, Series } from './series';
import type { Show } from './shows';
import type { Video } from './Video';

const cardOf = (content: ContentItem): Card => ({
  key: `${content.type}.${content.id}`,
  present: () => content,
});

/** Builds content cards for one caller. */
export class CatalogView {
  readonly now: number;

  constructor(
    readonly backend: Backend,
    readonly catalogue: Catalogue,
    readonly caller: Caller,
  ) {
    this.now = backend.now();
  }

  readonly video = (video: Video): Card => ({
    key: `VOD.${video.id}`,
    present: () => presentVideo(video, this.caller, this.now),
  });

  /** Card for a video in progress, with its position in the series. */
  readonly watchedVideo = (video: Video): Card => ({
    key: `VOD.${video.id}`,
    present: () => ({
      ...presentVideo(video, this.caller, this.now),
      contentContext: getWatchContexts(video),
    }),
  });

  readonly show = (show: Show): Card => ({
    key: `LIVE.${show.id}`,
    present: () =>
      presentShow(show, this.caller, {
        brand: this.catalogue.brand,
        isLive: this.backend.events.isLive(show),
      }),
  });

  readonly playlist = (playlist: Playlist): Card => cardOf(presentPlaylist(playlist, this.caller));

  readonly series = (series: Series): Card => cardOf(presentSeries(series, this.caller));

  readonly season = (season: Season): Card => {
    const series = this.catalogue.series.find(({ id }) => id === season.seriesId);
    if (!series) throw new Error('A season belongs to a series');
    return cardOf(presentSeason(season, series, this.caller));
  };

  readonly sectionLink = (name: string, title: PhraseKey, index: number): Card =>
    cardOf({
      id: index + 1,
      type: 'SECTION_LINK',
      title: translate(this.caller.language, title),
      sectionName: name,
      thumbnailUrl: getSampleImageUrl(this.caller, 'square', `division_${name}`),
    });

  getArticles(): Card[] {
    return writeArticles(this.catalogue, this.now, this.caller.language).map(article =>
      cardOf(presentArticle(article, this.caller)),
    );
  }

  /** Videos that the caller has started but not finished, latest first. */
  getUnfinished(): Video[] {
    return (getLibrary(this.caller)?.watched ?? []).flatMap(({ progress, videoId }) => {
      const video = this.catalogue.getVideo(videoId);
      return video && progress < video.seconds * 0.95 ? [video] : [];
    });
  }

  getFavourites(): Video[] {
    return (getLibrary(this.caller)?.favourites ?? []).flatMap(
      id => this.catalogue.getVideo(id) ?? [],
    );
  }
}
