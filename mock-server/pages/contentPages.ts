/*
 * Builds the pages of a video, a playlist, and a series or season as trees of elements. Each page
 * function looks up its content in the caller's `CatalogView`, presents it as a `ContentItem`, and
 * hands that to the shared helpers for the hero, the play button and the common buttons. Below the
 * hero come tabs and the lists they switch between; a list belongs to a tab through an equal `tab`
 * value, so the two must be changed together. Playlist and series pages return undefined when
 * there is nothing to show.
 */
import type { ContentItem } from '#/content/types';
import type { CMSAction, CMSElement } from '#/uikit/elements/types';
import type { CatalogView } from '../content/CatalogView';
import { getFighterName } from '../content/fighters';
import { getSeasonTitle } from '../content/presentCollections';
import { getLibrary } from '../content/presentVideo';
import { type Card, getCardKey } from '../content/rows';
import { socialSharingDetail } from '../content/socialSharingDetail';
import type { Video } from '../content/Video';
import { takePage } from '../http/paging';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import type { Formats } from './cards';
import {
  action,
  button,
  column,
  element,
  facts,
  image,
  inZone,
  MUTED,
  row,
  tabs,
  text,
} from './elements';
import type { Review } from './Reviews';
import { getReviewForm, getReviewList } from './reviewElements';

export interface PageSource {
  catalog: CatalogView;
  formats: Formats;
}

const PAGE_SIZE = 6;
const RELATED_LIMIT = 24;

/**
 * Uses UTC so that the year doesn't depend on the server's time zone. A missing time counts as 0
 * and gives 1970.
 */
const getYear = (time = 0) => new Date(time).getUTCFullYear();

/** Videos with the same fighters, series or genre, the closest first. */
export function getRelatedVideos({ catalogue }: CatalogView, video: Video): Video[] {
  // The weights rank the criteria: one shared fighter (4) outweighs the series and genre points
  // together (2 + 1). A video that shares two fighters and the genre scores 4 * 2 + 1 = 9.
  const getScore = (other: Video) =>
    4 * other.fighters.filter(fighter => video.fighters.includes(fighter)).length +
    2 * Number(other.episode?.seriesId === video.episode?.seriesId) +
    Number(other.genre === video.genre);
  // `filter` returns a new array, so the in-place `sort` leaves the catalogue's own order alone.
  // Sorting is stable, so videos with equal scores keep the order in which the catalogue lists
  // them.
  return catalogue
    .getReleased()
    .filter(other => other !== video)
    .sort((left, right) => getScore(right) - getScore(left))
    .slice(0, RELATED_LIMIT);
}

/**
 * Cuts the cards to one page before calling `present`, so only the cards that are sent get built.
 * `tab` and `type` share one value, which ties the bucket to the tab of that name.
 */
function getBucket(type: string, id: number, cards: Card[], size = PAGE_SIZE): CMSElement {
  const { items, paging } = takePage(cards, getCardKey, size);
  const attributes = { tab: type, type, id, items: items.map(card => card.present()), paging };
  return inZone('list', element('bucket', attributes));
}

/** "Play", or "Resume" with "Restart" once the video has been started here or on another device. */
function getPlayButtons(
  data: Record<string, unknown>,
  { watchProgress, watchStatus }: ContentItem,
) {
  // The default of 0 serves two cases: "Restart" and "Play" pass nothing to begin at the start,
  // and "Resume" does the same if the item has no recorded progress.
  const play = (progress = 0): CMSAction => action('play', { ...data, progress });
  const started = element(
    'buttonList',
    {
      buttons: [
        button('primary', 'resume', play(watchProgress)),
        button('secondary', 'restart', play()),
      ],
    },
    { gap: 12 },
  );
  // A video that isn't in progress still carries the "Resume" and "Restart" pair, as
  // `clientSideState`, so both states are described in a single response.
  return watchStatus === 'IN_PROGRESS'
    ? started
    : button('primary', 'play', play(), { clientSideState: [started] });
}

/** The buttons that every content page has. `type` is the content type that watchlists use. */
function getCommonButtons({ caller }: CatalogView, { id, title }: ContentItem, type: string) {
  // Lists only the system-defined watchlists that already contain this item. Both the content type
  // and the id must match, so a caller that passes the wrong `type` gets an empty list. A caller
  // without a library gets one too.
  const watchlists = (getLibrary(caller)?.watchlists ?? [])
    .filter(
      list =>
        list.systemDefinedType &&
        list.items.some(item => item.contentType === type && item.id === id),
    )
    .map(({ systemDefinedType }) => ({ systemDefinedType }));
  return {
    watchlist: button(
      'tertiary',
      'addToWatchlist',
      action('watchlist', { id, type, title, watchlists }),
    ),
    share: button(
      'tertiary',
      'share',
      action('share', { id, type, title, ...socialSharingDetail }),
    ),
  };
}

/**
 * Returns undefined without a trailer; `getHero` drops falsy buttons, so callers can put the
 * result straight into their list.
 */
function getTrailerButton(id: ContentItem['id'], trailer: Video | undefined) {
  return (
    trailer &&
    button(
      'tertiary',
      'trailer',
      action('trailer', { id, trailers: [{ id: trailer.id, type: 'VOD' }] }),
    )
  );
}

/**
 * Lays out the top of all three kinds of page. `main` holds the prominent controls, stacked in a
 * column, and `buttons` the smaller ones in a list below. Both may contain falsy entries: `column`
 * filters the first and the code here the second.
 */
function getHero(
  item: ContentItem,
  about: CMSElement,
  main: unknown[],
  buttons: unknown[],
): CMSElement {
  return inZone(
    'header',
    element('hero', {
      image: image(item.thumbnailUrl, { altText: item.title, borderRadius: 8 }),
      header: column([element('header', { text: item.title }), about], { gap: 6 }),
      actions: column(
        [
          column(main, { gap: 12, tablet: { maxWidth: 400 } }),
          element('buttonList', { buttons: buttons.filter(Boolean) }, { gap: 8 }),
        ],
        { gap: 12 },
      ),
      content: [
        element(
          'collapsableText',
          { text: item.description, expandNumberOfLines: 3 },
          { size: 1.2 },
        ),
      ],
    }),
  );
}

/**
 * The order of the checks matters. Signing in comes first, so a signed-out caller sees that button
 * even for a video whose release is still planned. Otherwise a planned release wraps the play
 * button in a countdown, and everything else gets the play button alone. Only the first computed
 * release is considered.
 */
function getMainAction(item: ContentItem): CMSElement {
  const { accessLevel, id, title } = item;
  const [release] = item.computedReleases ?? [];
  const play = getPlayButtons({ id, type: 'VOD', title }, item);
  if (accessLevel === 'GRANTED_ON_SIGN_IN') {
    return button('primary', 'signInToWatch', action('signIn', { id, accessLevel }));
  }
  if (release?.computedState !== 'PLANNED') return play;
  return element('countdown', { targetDate: release.scheduledAt, elements: [play] });
}

function getDetails(
  { catalog, formats }: PageSource,
  video: Video,
  item: ContentItem,
): CMSElement[] {
  const badge = (caption: string) =>
    element(
      'tag',
      { type: 'outline', text: text(caption, { color: '#FFFFFF' }) },
      { color: 'transparent', borderColor: MUTED },
    );
  // An audio-only video has no resolution tag. The undefined it leaves here is dropped by the
  // `flatMap` below, so such a video shows just "CC".
  const formatTags = [video.isAudioOnly ? undefined : video.isUltraHd ? '4K' : 'HD', 'CC'];
  const portraits = video.fighters.map(fighter => {
    const source = getSampleImageUrl(catalog.caller, 'portrait', fighter.slug);
    const name = element('textblock', { text: getFighterName(fighter) }, { size: 1.15 });
    const record = text(`${fighter.wins}-${fighter.losses}-${fighter.draws}`, { color: MUTED });
    return element(
      'card',
      {
        header: [element('imageBackground', { source, borderRadius: 8 })],
        content: [column([name, record], { gap: 2 })],
      },
      { width: 148, height: 166 },
    );
  });
  // The heading and the row of portraits each test the length, because an empty row would be
  // truthy and `column` would keep it under a heading with no one to show.
  return [
    column(
      [
        text(String(item.publishedDate), { size: 1.15 }, { format: 'date' }),
        element('tagList', {
          separator: false,
          tags: formatTags.flatMap(tag => (tag ? [badge(tag)] : [])),
        }),
        portraits.length > 0 &&
          element('sectionHeader', { title: formats.translate('menuAthletes') }),
        portraits.length > 0 && row(portraits, { gap: 20 }),
      ],
      { gap: 16, marginTop: 8 },
    ),
  ];
}

export function getVideoPage(source: PageSource, video: Video, reviews: Review[]) {
  const { catalog, formats } = source;
  const { caller } = catalog;
  // The page needs both forms: `item` carries what depends on the caller, such as access and
  // progress, while `video` has the catalogue's facts, such as fighters, genre and length.
  const item = catalog.video(video).present();
  const { duration, favourite, id, title, watchProgress: progress } = item;
  const related = getRelatedVideos(catalog, video);
  const isGuest = caller.session?.account.plan === 'GUEST';
  // The mean of all ratings: 5, 4 and 3 give 4. Without reviews this is 0 / 0, so NaN, which is
  // why the rating element below is added only when there are reviews.
  const rating = reviews.reduce((sum, review) => sum + review.rating, 0) / reviews.length;
  const { watchlist, share } = getCommonButtons(catalog, item, 'VOD');

  const about = row(
    [
      facts([
        video.episode?.seriesTitle,
        getYear(video.publishedAt),
        formats.duration(duration),
        formats.translate(video.division?.slug ?? video.genre),
      ]),
      reviews.length > 0 && element('rating', { rating, count: 5 }),
    ],
    { gap: 12 },
  );
  // The bar is always part of the page and merely hidden when the video isn't in progress, so the
  // element exists with its id and duration in either state.
  const progressBar = element(
    'progressBar',
    { id, duration, progress },
    item.watchStatus === 'IN_PROGRESS' ? {} : { display: 'none' },
  );
  // The array's order is the order on screen, and unmet conditions leave false or undefined for
  // `getHero` to remove. The trailer is the closest related video that is open to all and shorter
  // than both 150 seconds and this video: for a 90-second video it must run under 90. Downloading
  // needs a downloadable video with no `release` and granted access.
  const buttons = [
    getTrailerButton(
      id,
      related.find(
        ({ access, seconds }) => access === 'OPEN' && seconds < Math.min(150, video.seconds),
      ),
    ),
    watchlist,
    video.isDownloadable &&
      !video.release &&
      item.accessLevel === 'GRANTED' &&
      button('tertiary', 'download', action('download', { id, title })),
    share,
    !isGuest &&
      button(
        'tertiary',
        'addToFavourites',
        action('favourites', { id, title, type: 'VOD', favourite }),
      ),
  ];
  // A guest gets a `null` element in place of the form, so the reviews, or the text that says
  // there are none, are the second item for everyone.
  const reviewItems = [
    isGuest ? element('null', {}) : getReviewForm(caller, video.id),
    reviews.length
      ? getReviewList(caller, video.id, reviews)
      : text(
          '',
          { size: 1.15, color: MUTED, textAlign: 'center', marginTop: 20 },
          { label: 'noReviewItems' },
        ),
  ];
  return {
    metadata: { pageTitle: title, accessibilityTags: ['Closed Captions'] },
    elements: [
      getHero(item, about, [getMainAction(item), progressBar], buttons),
      inZone(
        'A',
        tabs([
          { tab: 'related', text: formats.translate('pageRelated') },
          { tab: 'reviews', label: 'reviews' },
          { tab: 'details', text: formats.translate('pageDetails') },
        ]),
      ),
      getBucket('related', video.id, related.map(catalog.video)),
      inZone('list', element('groupList', { tab: 'reviews', type: 'review', items: reviewItems })),
      inZone(
        'list',
        element('groupList', { tab: 'details', items: getDetails(source, video, item) }),
      ),
    ],
  };
}

/**
 * The first video stands for the whole playlist: it supplies the year, the progress and the video
 * that "Play" opens. An empty playlist therefore has no page and is treated like an unknown id.
 */
export function getPlaylistPage({ catalog, formats }: PageSource, id: number) {
  const playlist = catalog.catalogue.playlists.find(known => known.id === id);
  const [first] = playlist?.videos ?? [];
  if (!playlist || !first) return undefined;
  const item = catalog.playlist(playlist).present();
  // The playlist's length is the sum of its videos, so three of 600 seconds are shown as 30
  // minutes.
  const seconds = playlist.videos.reduce((sum, video) => sum + video.seconds, 0);
  const about = facts([
    formats.translate('tagCollection'),
    getYear(first.publishedAt),
    formats.duration(seconds),
  ]);
  const play = getPlayButtons(
    { id, type: 'PLAYLIST', videoId: first.id },
    catalog.video(first).present(),
  );
  return {
    metadata: { pageTitle: item.title },
    elements: [
      getHero(item, about, [play], Object.values(getCommonButtons(catalog, item, 'PLAYLIST'))),
      inZone('A', tabs([{ tab: 'playlist', label: 'searchFilterVoD' }])),
      getBucket('playlist', id, playlist.videos.map(catalog.video)),
    ],
  };
}

/** The page of a series at one season, or of the season itself. Both let the user switch seasons. */
export function getSeriesPage(
  { catalog, formats }: PageSource,
  type: string,
  id: number,
  seasonId?: number,
) {
  const { catalogue } = catalog;
  const isSeries = type === 'series';
  // For a series, a missing season id picks the first season in the catalogue's order that belongs
  // to it. The test is for falsiness rather than undefined because the route passes
  // `Number(undefined)`, which is NaN. For a season page, `id` is the season's own and `seasonId`
  // is ignored.
  const season = catalogue.seasons.find(known =>
    isSeries ? known.seriesId === id && (!seasonId || known.id === seasonId) : known.id === id,
  );
  const series = catalogue.series.find(known => known.id === season?.seriesId);
  const [first] = season?.episodes ?? [];
  // One check covers an unknown id, a season whose series isn't found, and a season without
  // episodes.
  if (!season || !series || !first) return undefined;

  const item = (isSeries ? catalog.series(series) : catalog.season(season)).present();
  const unfinished = catalog.getUnfinished().find(({ episode }) => episode?.seasonId === season.id);
  // The episode that the main button plays: the first unfinished one found in this season, or else
  // the season's first episode.
  const current = catalog.video(unfinished ?? first).present();
  const data = { id: season.id, type: 'season', videoId: current.id, seriesId: series.id };
  // Without an unfinished episode the second value is the text "undefined", which does no harm
  // because the tokens are used only in the branch that has one.
  const tokens = [
    { key: 'seasonNumber', value: String(season.number) },
    { key: 'episodeNumber', value: String(unfinished?.episode?.number) },
  ];
  const play = unfinished
    ? button(
        'primary',
        'continueWithEpisodeInformation',
        action('play', { ...data, progress: current.watchProgress }),
        { tokens },
      )
    : getPlayButtons(data, current);
  const about = facts([
    getSeasonTitle(season.number, catalog.caller),
    getYear(first.publishedAt),
    formats.translate(series.genre),
    '12+',
  ]);
  const buttons = [
    getTrailerButton(id, series.trailer),
    ...Object.values(getCommonButtons(catalog, item, isSeries ? 'VOD_SERIES' : 'VOD_SEASON')),
  ];
  // `catalog.series` is passed as a bare function, so `map` calls it without `catalog` as `this`.
  // The bucket below gets this array's own length as its page size, so the other series aren't cut
  // to the usual six.
  const others = catalogue.series.filter(other => other !== series).map(catalog.series);
  return {
    metadata: { pageTitle: item.title, accessibilityTags: ['Closed Captions'] },
    elements: [
      getHero(item, about, [play], buttons),
      inZone(
        'A',
        tabs([
          { tab: 'season', label: 'episodes' },
          { tab: 'related', text: formats.translate('pageRelated') },
        ]),
      ),
      inZone('A', element('series', { id: series.id, title: series.title, tab: 'season' })),
      getBucket('season', season.id, season.episodes.map(catalog.video)),
      getBucket('related', id, others, others.length),
    ],
  };
}
