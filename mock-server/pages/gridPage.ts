/*
 * Builds the grid pages: the library's tabs, the full catalogue with checkbox filters, one grid
 * per weight class, and trial grids of any length up to five digits. `getGridPage` chooses by the
 * `gridViewConfigId` query, narrows the caller's entries to those that belong, and wraps them in a
 * `Listing`, which supplies the filters, the sorting and the page of entries. The inner `toPage`
 * then gives all of them the same frame.
 */
import type { CMSElement } from '#/uikit/elements/types';
import type { CatalogView } from '../content/CatalogView';
import { divisions } from '../content/fighters';
import { readNumber } from '../http/paging';
import type { ServiceContext } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { type PhraseKey, translate } from '../labels/translate';
import { type CardLook, getCard, getFormats } from './cards';
import { action, column, element, image, inZone, tabs, text } from './elements';
import { type Entry, getEntries } from './entries';
import { Listing } from './Listing';

/** The tabs of the library. */
const LIBRARY = [
  { tab: '1', label: 'searchFilterVoD', type: 'VOD', sizeType: 'default' },
  { tab: '2', label: 'searchFilterSeries', type: 'SERIES', sizeType: 'posters' },
  { tab: '3', label: 'searchFilterPlaylist', type: 'PLAYLIST', sizeType: 'playlist' },
] as const;
/**
 * Keyed by the `sizeType` of a library tab. Undefined makes `getCard` fall back on the thumbnail.
 */
const ARTWORK = { default: undefined, posters: 'posterUrl', playlist: 'smallCoverUrl' } as const;
/** Everything in a first-generation grid, with checkbox filters. */
const CATALOGUE_ID = '5';
/**
 * Weight-class grids are numbered from here by their position in `divisions`, so the third has id
 * 12. Reordering that array changes which grid an id opens, and lower ids stay free for the
 * library and the catalogue.
 */
const FIRST_DIVISION_ID = 10;
/** For benchmarks: "trial-2000" repeats the videos up to that many cards. */
const TRIAL = /^trial-(\d{1,5})$/;

/**
 * The inverse of the lookup at the end of `getGridPage`: the second division gives "11". Case is
 * ignored, and an unknown name gives undefined.
 */
export function getDivisionGridId(name: string): string | undefined {
  const index = divisions.findIndex(({ slug }) => slug.toLowerCase() === name.toLowerCase());
  return index < 0 ? undefined : String(FIRST_DIVISION_ID + index);
}

/**
 * Cycles through the entries: 3 entries and a length of 5 give 0, 1, 2, 0, 1. The index is
 * appended to each key because repeated cards would otherwise share one. With no entries, `index %
 * 0` is NaN, nothing is found and the result is empty.
 */
function repeat(entries: Entry[], length: number): Entry[] {
  return Array.from({ length }).flatMap((_, index) => {
    const entry = entries[index % entries.length];
    return entry ? [{ ...entry, key: `${entry.key}-${index}` }] : [];
  });
}

function getDivisionHeroes(catalog: CatalogView, slug: PhraseKey, listing: Listing) {
  const { caller } = catalog;
  const options = listing.getOptions('length');
  // Each pill carries the full set of facets to apply, so the empty object of "All" clears the
  // length filter.
  const pill = (caption: object, isSelected: boolean, facets: object) =>
    element('button', {
      ...caption,
      type: 'pill',
      isSelected,
      action: action('APPLY_VIEW_FILTER', { url: listing.getUrl(), facets }),
    });
  // "All" has no option of its own in the listing; it counts as selected when no length is active.
  const pills = [
    pill(
      { text: translate(caller.language, 'pageAll') },
      !options.some(({ isActive }) => isActive),
      {},
    ),
    ...options.map(({ isActive, value }) =>
      pill({ text: translate(caller.language, value as PhraseKey) }, isActive, { length: [value] }),
    ),
  ];
  const artStyle = 'logoWithDescription';
  const description = translate(caller.language, 'bestOfDivisionDescription');
  return {
    backdrop: element('hero', {
      artStyle,
      image: image(getSampleImageUrl(caller, 'hero', `backdrop_${slug}`), {}, { opacity: 60 }),
    }),
    header: column(
      [
        element('hero', {
          artStyle,
          isFlatListHeader: true,
          header: element('header', {
            text: translate(caller.language, slug),
            fontSizeMultiplier: 1.3,
          }),
          content: [text(description, { size: 1.2, textAlign: 'center' })],
        }),
        element('buttonList', { isScrollable: true, buttons: pills }, { gap: 8 }),
      ],
      { marginBottom: 16 },
    ),
  };
}

/** Undefined for an unknown grid. */
export function getGridPage(context: ServiceContext, catalog: CatalogView) {
  const id = context.req.query('gridViewConfigId') ?? '1';
  const formats = getFormats(context);
  const all = getEntries(catalog);
  const videos = all.filter(({ type }) => type === 'VOD');

  const toPage = (
    listing: Listing,
    pageTitle: string,
    others: CMSElement[],
    list: object,
    artwork?: CardLook['artwork'],
  ) => {
    const { entries, actions } = listing.getPage(readNumber(context, 'rpp', 20));
    // Only the first-generation catalogue grid passes a `list` without `gridVersion`, so its cards
    // alone become rows on phones.
    const isRowOnPhones = !('gridVersion' in list);
    const cards = entries.map(entry => getCard(entry, formats, { artwork, isRowOnPhones }));
    return {
      metadata: { pageTitle },
      fetchedPageSizes: [cards.length],
      elements: [
        inZone(
          'header',
          element('header', {
            text: pageTitle,
            action: action('route', { url: listing.getUrl() }),
          }),
        ),
        ...others,
        inZone('list', element('cardList', { type: 'grid', gap: 12, cards, actions, ...list })),
      ],
    };
  };

  const library = LIBRARY.find(({ tab }) => tab === id);
  // An id that doesn't match gives `Number(undefined)`, NaN, and "trial-0" gives 0. Both are falsy
  // and skip the branch below.
  const trialLength = Number(TRIAL.exec(id)?.[1]);
  if (library || trialLength) {
    // A trial grid has no library tab, so it takes the default size and, through `ARTWORK`,
    // thumbnails.
    const { sizeType = 'default', type } = library ?? {};
    const listing = new Listing(
      context,
      library ? all.filter(entry => entry.type === type) : repeat(videos, trialLength),
    );
    const strip = column(
      [tabs(LIBRARY.map(({ tab, label }) => ({ tab, label })))],
      {
        mobile: { paddingStart: 20, paddingEnd: 20 },
        tablet: { paddingStart: 50, paddingEnd: 50 },
      },
      { align: 'start' },
    );
    const controls = [
      inZone('gridNavigation', strip),
      listing.getInlineFilterList('genre'),
      listing.getSortList(),
    ];
    const list = { gridVersion: 2, breakpoints: { mobile: { sizeType }, tablet: { sizeType } } };
    return toPage(listing, formats.translate('menuLibrary'), controls, list, ARTWORK[sizeType]);
  }

  if (id === CATALOGUE_ID) {
    const listing = new Listing(context, all);
    const controls = [
      listing.getFilterList(['type', 'genre', 'division', 'length']),
      listing.getSortList(),
    ];
    return toPage(listing, formats.translate('menuLibrary'), controls, {});
  }

  // An id of "11" reads index 1. Ids below 10 give a negative index and text gives NaN; neither is
  // an element of the array, so they end as an unknown grid.
  const division = divisions[Number(id) - FIRST_DIVISION_ID];
  if (!division) return undefined;
  const listing = new Listing(
    context,
    videos.filter(({ facets }) => facets['division'] === division.slug),
  );
  const { backdrop, header } = getDivisionHeroes(catalog, division.slug, listing);
  const others = [inZone('hero', backdrop), listing.getInlineFilterList('length')];
  return toPage(listing, formats.translate(division.slug), others, { gridVersion: 2, header });
}
