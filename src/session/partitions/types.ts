import type { Paging } from '#/content/types';

export interface PartitionOption {
  /** What the user's choices hold. */
  value: string;
  displayName: string;
  selectionLogoUri?: string;
}

/** A group of options that the realm defines and from which a user picks. */
export interface Partition {
  name: string;
  /** Key of the user's choices, in a flow as in the authorisation token. */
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

/** Partition mapping key to option values. */
export type PartitionChoices = Record<string, string[]>;

export interface PartitionsUpdate {
  partitionDataToAdd: PartitionChoices;
  partitionDataToDelete: PartitionChoices;
}

export interface PartitionsUpdateRequest extends PartitionsUpdate {
  /** Given the fresh authorisation token that carries the new choices. */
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
