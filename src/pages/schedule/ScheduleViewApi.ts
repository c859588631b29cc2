import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import type { ContentId } from '#/content/types';
import type { Http } from '#/realm/http/Http';

export interface ScheduleParams {
  timezone?: string;
  groupsPerPage?: number;
  itemsPerGroup?: number;
  facet?: Record<string, string | string[]>;
  /** The start of the period, such as 2024-03-01T00:00:00. */
  from?: string;
  lastSeen?: ContentId;
  sort?: string;
  sortDirection?: string;
}

export interface ScheduleClient {
  timezone: string;
  fetchSchedule(params?: ScheduleParams): Promise<unknown>;
  fetchScheduleRow(rowId: ContentId, params?: ScheduleParams): Promise<unknown>;
}

const DEFAULT_PARAMS = { timezone: 'Z', groupsPerPage: 5, itemsPerGroup: 5 };

export class ScheduleViewApi implements ScheduleClient {
  constructor(
    private readonly http: Pick<Http, 'baseUrl' | 'get'>,
    /** For callers to put in their parameters; it isn't sent by default. */
    public timezone = DEFAULT_PARAMS.timezone,
  ) {}

  fetchSchedule(params?: ScheduleParams): Promise<unknown> {
    return this.get('', params);
  }

  fetchScheduleRow(rowId: ContentId, params?: ScheduleParams): Promise<unknown> {
    return this.get(`/${encodePathSegment(rowId)}`, params);
  }

  private async get(
    path: string,
    { facet = {}, ...params }: ScheduleParams = {},
  ): Promise<unknown> {
    const url = `${replaceApiVersion(this.http.baseUrl, 'v1')}/view/schedule${path}`;
    const facets = Object.entries(facet).map(([name, values]) => `${name}:${values}`);
    const queryParams = { ...DEFAULT_PARAMS, ...params, facet: facets };
    const { parsedData } = await this.http.get(url, { queryParams });
    return parsedData;
  }
}
