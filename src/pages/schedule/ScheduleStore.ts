import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { Observable } from '#/lib/Observable';
import type { FilterState } from '#/uikit/context/ComponentsContext';
import type { CMSElement } from '#/uikit/elements/types';
import { ActionType } from '#/uikit/elements/vocabulary';
import { findElement, getAttributes, getNextAction } from '../engine/elements';
import { getQueryValues } from '../handlers/pageUrls';
import {
  DateSliderStepType,
  getPeriodStart,
  toFromParam,
} from '../transformers/dateSliderTransformer';
import { appendPage } from '../view/appendPage';
import { sanitizePage } from '../view/sanitizePage';
import type { CMSView, ListAttributes, ViewPage } from '../view/types';
import type { ScheduleClient, ScheduleParams } from './ScheduleViewApi';

export interface ScheduleSnapshot {
  view: ViewPage;
  state: Pick<CMSView, 'isFetching' | 'isFetchingNext' | 'isUpdating' | 'error' | 'failedRequest'>;
  /** The start of the month shown. */
  date: Date;
}

interface NextPageData {
  /** A template with placeholders, or a URL with them filled in. */
  url?: string;
  id?: ContentId;
  lastSeen?: ContentId;
}

const IDLE = { isFetching: false, isFetchingNext: false, isUpdating: false, error: false };

const filledIn = (value: string | undefined) => (value?.includes('{{') ? undefined : value);

/** The row and cursor of a next page: in the action, in its URL, or else on the list itself. */
function readCursor({ url = '', id, lastSeen }: NextPageData, list: CMSElement) {
  const attributes = getAttributes<ListAttributes>(list);
  return {
    rowId: id ?? filledIn(/\/view\/schedule\/([^/?#]+)/.exec(url)?.[1]) ?? attributes.id,
    lastSeen:
      lastSeen ??
      filledIn(getQueryValues(url, 'lastSeen')[0]) ??
      attributes.paging?.lastSeen ??
      undefined,
  };
}

/** The state of one schedule screen. It lives outside the Redux store and ends with the screen. */
export class ScheduleStore {
  readonly snapshot: Observable<ScheduleSnapshot>;
  private choices: Pick<ScheduleParams, 'facet' | 'sort' | 'sortDirection'> = {};
  /** Counts reloads; a response that was requested before the latest one is dropped. */
  private generation = 0;
  private readonly pendingPages = new Set<NextPageData>();

  constructor(private readonly client: ScheduleClient) {
    const now = new Date();
    const date = new Date(Date.UTC(now.getFullYear(), now.getMonth()));
    this.snapshot = new Observable<ScheduleSnapshot>({
      view: {},
      state: { ...IDLE, isFetching: true },
      date,
    });
  }

  /** The handlers of the page's actions, by action type. */
  readonly actions = {
    FETCH_VIEW: ({ from }: { from?: string } = {}) => {
      const date = new Date(`${from?.slice(0, 10)}T00:00:00Z`);
      const isValid = !Number.isNaN(date.getTime());
      void this.reload(isValid ? getPeriodStart(date, DateSliderStepType.MONTH) : undefined);
    },
    GROUP_PAGE_NEXT: (data: NextPageData = {}) => void this.loadNextPage(data, false),
    GROUP_CARDLIST_PAGE_NEXT: (data: NextPageData = {}) => void this.loadNextPage(data, true),
    [ActionType.APPLY_FILTER]: ({ facets }: { facets?: FilterState } = {}) =>
      this.choose({ facet: facets }),
    [ActionType.CLEAR_FILTERS]: () => this.choose({ facet: undefined }),
    [ActionType.SORT]: ({ sort, sortDirection }: ScheduleParams = {}) =>
      this.choose({ sort, sortDirection }),
  };

  private choose(choices: ScheduleParams): void {
    this.choices = { ...this.choices, ...choices };
    void this.reload();
  }

  private update(change: Partial<ScheduleSnapshot>): void {
    this.snapshot.set({ ...this.snapshot.get(), ...change });
  }

  private getParams(): ScheduleParams {
    const from = toFromParam(this.snapshot.get().date);
    return { ...this.choices, from, timezone: this.client.timezone };
  }

  private async reload(date = this.snapshot.get().date): Promise<void> {
    this.generation += 1;
    const { generation } = this;
    const isUpdating = Boolean(this.snapshot.get().view.elements);
    this.pendingPages.clear();
    this.update({ date, state: { ...IDLE, isUpdating, isFetching: !isUpdating } });
    try {
      const view = sanitizePage(await this.client.fetchSchedule(this.getParams()));
      if (generation === this.generation) this.update({ view, state: IDLE });
    } catch {
      if (generation === this.generation) this.update({ state: { ...IDLE, error: true } });
    }
  }

  /** A list is identified by its action's data, which stays the same while other lists grow. */
  private findList(data: NextPageData): CMSElement | undefined {
    const { elements } = this.snapshot.get().view;
    return findElement(elements, element => getNextAction(element)?.data === data);
  }

  private async loadNextPage(data: NextPageData, isRow: boolean): Promise<void> {
    const { generation, client } = this;
    const list = this.findList(data);
    if (!list || this.pendingPages.has(data) || this.snapshot.get().state.isUpdating) return;
    this.pendingPages.add(data);
    this.update({ state: { ...IDLE, isFetchingNext: true } });

    const { rowId = '', lastSeen } = readCursor(data, list);
    const params = { ...this.getParams(), lastSeen };
    try {
      const page = sanitizePage(
        await (isRow ? client.fetchScheduleRow(rowId, params) : client.fetchSchedule(params)),
      );
      const current = this.findList(data);
      if (generation !== this.generation || !current) return;
      const { view, state } = this.snapshot.get();
      this.update({
        view: { ...view, elements: appendPage(view.elements ?? [], current, page.elements) },
        state: { ...state, isFetchingNext: this.pendingPages.size > 1 },
      });
    } catch {
      if (generation !== this.generation) return;
      const failedRequest = { type: ViewType.SCHEDULE, timezone: client.timezone, attributes: {} };
      this.update({ state: { ...IDLE, error: true, failedRequest } });
    } finally {
      this.pendingPages.delete(data);
    }
  }
}
