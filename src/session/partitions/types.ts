import type { Paging } from '#/content/types';

export interface PartitionOption {
  /** The value stored in the user's choices. */
  value: string;
  displayName: string;
  selectionLogoUri?: string;
}

/** A realm-defined group of options that a user picks from. */
export interface Partition {
  name: string;
  /** Key of the user's choices, in both flows and the authorisation token. */
  mappingKey: string;
  displayName: string;
  /** 0 makes the choice optional. */
  minOptions: number;
  /** Below 1 means no limit. */
  maxOptions: number;
  options: { items: PartitionOption[]; pagingResponse?: Paging };
}

export interface PartitionsResponse {
  items: Partition[];
  pagingResponse: Paging;
}

/** Option values by partition mapping key. */
export type PartitionChoices = Record<string, string[]>;

export interface PartitionsUpdate {
  partitionDataToAdd: PartitionChoices;
  partitionDataToDelete: PartitionChoices;
}

export interface PartitionsUpdateRequest extends PartitionsUpdate {
  /** Called with the new authorisation token, which carries the updated choices. */
  callback: (authorisationToken: string) => unknown;
}

export interface PartitionsState {
  data: Partition[];
  pagingResponse: Paging;
  isFetching: boolean;
  hasFetched: boolean;
  isFetchingOptions: boolean;
  isUpdating: boolean;
  fetchingError?: unknown;
  updatingError?: unknown;
}
