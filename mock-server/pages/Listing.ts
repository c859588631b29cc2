import type { CMSElement } from '#/uikit/elements/types';
import { divisions } from '../content/fighters';
import { takePage } from '../http/paging';
import type { ServiceContext } from '../http/ServiceEnv';
import type { Language } from '../labels/languages';
import { type PhraseKey, translate } from '../labels/translate';
import { action, element, inZone, sheetTitle } from './elements';
import type { Entry } from './entries';

export type FacetName = 'type' | 'genre' | 'division' | 'length';

const TYPE_LABELS: Record<string, string> = {
  VOD: 'searchFilterVoD',
  SERIES: 'searchFilterSeries',
  PLAYLIST: 'searchFilterPlaylist',
  LIVE_EVENT: 'searchFilterLiveEvent',
};

/** Except for the types, a facet's values are the keys of their own translations. */
const FACETS: Record<FacetName, { title: PhraseKey; values: string[] }> = {
  type: { title: 'pageType', values: Object.keys(TYPE_LABELS) },
  genre: {
    title: 'pageGenre',
    values: ['genreFights', 'genreDocumentary', 'genreTalk', 'genreAcademy'],
  },
  division: { title: 'pageDivision', values: divisions.map(({ slug }) => slug) },
  length: { title: 'pageLength', values: ['pageShort', 'pageLong'] },
};

const ORDERS = [
  { word: 'sortRelevance', field: 'relevance', direction: 'DESC' },
  { word: 'sortNewest', field: 'publicationDate', direction: 'DESC' },
  { word: 'sortOldest', field: 'publicationDate', direction: 'ASC' },
  { word: 'sortTitle', field: 'title', direction: 'ASC' },
] as const;

/** Ignores case and accents. */
const fold = (value = '') => value.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Higher is better; 0 if any word of the query is missing. */
function getRelevance({ item, keywords }: Entry, words: string[]): number {
  const title = fold(item.title);
  const others = fold([item.description, ...keywords].join(' '));
  const scores = words.map(word => (title.includes(word) ? 2 : Number(others.includes(word))));
  return Math.min(2, ...scores);
}

/** Entries searched, filtered and sorted by a request's query, and the controls that change it. */
export class Listing {
  readonly query: string;
  readonly results: Entry[];
  private readonly language: Language;
  private readonly selected: Map<string, string[]>;
  /** What matches the search, before filtering. */
  private readonly matches: Entry[];

  constructor(
    private readonly context: ServiceContext,
    entries: Entry[],
  ) {
    this.language = context.get('caller').language;
    this.query = context.req.query('query') ?? '';
    this.selected = new Map(
      (context.req.queries('facet') ?? []).map(facet => {
        const [name = '', values = ''] = facet.split(':');
        return [name, values.split(',')];
      }),
    );
    const words = fold(this.query).split(/\s+/).filter(Boolean);
    this.matches = entries
      .map(entry => ({ entry, relevance: words.length ? getRelevance(entry, words) : 1 }))
      .filter(({ relevance }) => relevance > 0)
      .sort((left, right) => right.relevance - left.relevance)
      .map(({ entry }) => entry);
    this.results = this.sort(
      this.matches.filter(({ facets }) =>
        [...this.selected].every(([name, values]) => values.includes(facets[name] ?? '')),
      ),
    );
  }

  /** Whether there is something to filter or sort, or a filter to remove. */
  get hasControls(): boolean {
    return this.matches.length > 0 || this.selected.size > 0;
  }

  /** The request's URL at the first page, or at the page after the cursor. */
  getUrl(lastSeen?: string): string {
    const url = new URL(this.context.req.url);
    url.searchParams.delete('lastSeen');
    if (lastSeen) url.searchParams.set('lastSeen', lastSeen);
    return url.href;
  }

  /** The requested page, and the attribute with which a grid requests the next. */
  getPage(size: number): { entries: Entry[]; actions: object } {
    const { items, paging } = takePage(
      this.results,
      ({ key }) => key,
      size,
      this.context.req.query('lastSeen'),
    );
    const next = paging.lastSeen && {
      action: action('CARDLIST_PAGE_NEXT', { url: this.getUrl(paging.lastSeen) }),
    };
    return { entries: items, actions: next ? { next } : {} };
  }

  /** The values of a facet that would have results, and those that are selected. */
  getOptions(name: FacetName) {
    return FACETS[name].values
      .map(value => ({
        ...(name === 'type'
          ? { label: TYPE_LABELS[value] }
          : { text: translate(this.language, value as PhraseKey) }),
        value,
        filterKey: name,
        isActive: this.selected.get(name)?.includes(value) ?? false,
        isVisible: this.matches.some(({ facets }) => facets[name] === value),
      }))
      .filter(({ isActive, isVisible }) => isActive || isVisible);
  }

  getFilterList(names: FacetName[]): CMSElement {
    const url = this.getUrl();
    const filters = names
      .map(name => ({ name, options: this.getOptions(name) }))
      .filter(({ options }) => options.length)
      .map(({ name, options }, index) =>
        element('filter', {
          filterKey: name,
          isExpanded: index === 0 || this.selected.has(name),
          title: sheetTitle({ text: translate(this.language, FACETS[name].title) }),
          options,
        }),
      );
    const actions = {
      clear: { label: 'clear', action: action('CLEAR_FILTERS', { url }) },
      apply: {
        text: translate(this.language, 'pageApply'),
        action: action('APPLY_VIEW_FILTER', { url }),
      },
    };
    return inZone(
      'sidebar',
      element('filterList', { hasActiveFilters: this.selected.size > 0, filters, actions }),
    );
  }

  /** Its title names the selected value. */
  getInlineFilterList(name: FacetName): CMSElement {
    const options = this.getOptions(name);
    const selected = options.find(({ isActive }) => isActive);
    const list = element('filterList', {
      title: sheetTitle({
        text: translate(this.language, (selected?.value as PhraseKey) ?? FACETS[name].title),
      }),
      options: [{ text: translate(this.language, 'pageAll'), isVisible: true }, ...options],
      actions: { apply: { action: action('APPLY_VIEW_FILTER', { url: this.getUrl() }) } },
    });
    return { ...inZone('sidebar', list), $variant: 'inline' };
  }

  getSortList(): CMSElement {
    const { sort, sortDirection } = this.context.req.query();
    const options = ORDERS.map(({ word, field, direction }) => ({
      text: translate(this.language, word),
      field,
      direction,
      isActive: field === sort && direction === sortDirection,
    }));
    const title = sheetTitle({ label: 'sortBy' });
    return inZone(
      'sidebar',
      element('sortList', { title, options, action: action('APPLY_SORT', { url: this.getUrl() }) }),
    );
  }

  private sort(entries: Entry[]): Entry[] {
    const { sort, sortDirection } = this.context.req.query();
    const sign = sortDirection === 'DESC' ? -1 : 1;
    if (sort === 'publicationDate')
      return entries.sort((left, right) => sign * (left.date - right.date));
    if (sort !== 'title') return entries;
    const { compare } = new Intl.Collator(this.language, { numeric: true });
    return entries.sort(
      (left, right) => sign * compare(left.item.title ?? '', right.item.title ?? ''),
    );
  }
}
